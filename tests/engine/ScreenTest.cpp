#include "engine/Screen.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <memory>
#include <string>

#include "engine/Application.h"
#include "engine/Director.h"
#include "engine/Scene.h"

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

TEST(Screen, OnlyWhoLeftComesBack) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  application::setDisplay(application::Display::window);
  application::setDelegate([] { return std::make_unique<Delegate>(); });
  application::surfaceCreated(960, 640);
  happen(SDL_WINDOWEVENT_MAXIMIZED);
  happen(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(story, "");
  happen(SDL_WINDOWEVENT_MINIMIZED);
  happen(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(story, "left back ");
  application::finish();
}

}  // namespace
