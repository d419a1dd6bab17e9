#include "engine/Screen.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>

#include "engine/Application.h"
#include "engine/Director.h"
#include "engine/Scene.h"
#include "engine/TextEntry.h"

namespace {

std::string story;

struct Delegate : ApplicationDelegate {
  bool finishedLaunching() override { return director::run(new Scene), true; }
  void enteredBackground() override { story += "left "; }
  void willEnterForeground() override { story += "back "; }
};

void happen(SDL_WindowEventID what) {
  SDL_Event event{SDL_WINDOWEVENT};
  event.window.event = static_cast<Uint8>(what);
  SDL_PushEvent(&event);
  application::frame();
}

void openWindow() {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  application::setDisplay(application::Display::window);
  application::setDelegate([] { return std::make_unique<Delegate>(); });
  application::surfaceCreated(960, 640);
}

void press(SDL_Keycode key) {
  SDL_Event event{SDL_KEYDOWN};
  event.key.keysym.sym = key;
  SDL_PushEvent(&event);
  application::frame();
}

/// Letters the input method is done with, or still working on.
void write(SDL_EventType what, const char* letters) {
  SDL_Event event{what};
  std::strcpy(what == SDL_TEXTINPUT ? event.text.text : event.edit.text, letters);
  SDL_PushEvent(&event);
  application::frame();
}

TEST(Screen, OnlyWhoLeftComesBack) {
  openWindow();
  happen(SDL_WINDOWEVENT_MAXIMIZED);
  happen(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(story, "");
  happen(SDL_WINDOWEVENT_MINIMIZED);
  happen(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(story, "left back ");
  application::finish();
}

struct Painting : Node {
  void draw(Canvas&, const Transform&) override { ++times; }
  int times = 0;
};

TEST(Screen, AMinimizedWindowDrawsNothing) {
  openWindow();
  auto* painting = new Painting;
  director::runningScene()->addChild(painting);
  happen(SDL_WINDOWEVENT_EXPOSED);
  EXPECT_EQ(painting->times, 1);
  happen(SDL_WINDOWEVENT_MINIMIZED);
  application::frame();
  EXPECT_EQ(painting->times, 1);
  happen(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(painting->times, 2);
  application::finish();
}

TEST(Screen, TheKeyboardFillsTheOpenTextEntry) {
  openWindow();
  std::string answer;
  textEntry::open([&](const std::string& text) { answer = text; }, {.text = "민"});
  for (const char* letters : {"ㅈ", "지", ""}) write(SDL_TEXTEDITING, letters);
  write(SDL_TEXTINPUT, "지");
  EXPECT_EQ(textEntry::current().text, "민지");
  press(SDLK_BACKSPACE);
  EXPECT_EQ(textEntry::current().text, "민");
  write(SDL_TEXTINPUT, "호😀");
  press(SDLK_BACKSPACE);
  EXPECT_EQ(answer, "");
  press(SDLK_RETURN);
  EXPECT_EQ(answer, "민호");

  for (const SDL_Keycode key : {SDLK_BACKSPACE, SDLK_RETURN}) press(key);
  write(SDL_TEXTINPUT, "수지");
  EXPECT_EQ(textEntry::current().text, "");
  application::finish();
}

}  // namespace
