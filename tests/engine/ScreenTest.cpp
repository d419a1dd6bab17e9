#include "engine/Screen.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Pixels.h"
#include "engine/Scene.h"
#include "engine/Sprite.h"
#include "engine/TextEntry.h"
#include "engine/Texture.h"
#include "engine/Touches.h"
#include "engine/sdl/Keyboard.h"
#include "engine/sdl/Output.h"

// Included last, because it defines macros with very common names.
#include <SDL_syswm.h>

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
  application::runFrame();
}

void open(application::Display display, int width) {
  application::setDisplay(display);
  application::setDelegate([] { return std::make_unique<Delegate>(); });
  application::surfaceCreated(width, 640);
}

void openWindow(int width = 960) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  open(application::Display::window, width);
}

SDL_Event press(SDL_Keycode key, int held = KMOD_NONE) {
  SDL_Event event{SDL_KEYDOWN};
  event.key.keysym.sym = key;
  event.key.keysym.mod = static_cast<Uint16>(held);
  return event;
}

/// A key press as X11 reports it, before an input method has seen it.
SDL_Event raw(unsigned keycode) {
  static SDL_SysWMmsg messages[256];
  SDL_SysWMmsg& message = messages[keycode];
  message.subsystem = SDL_SYSWM_X11;
  message.msg.x11.event.type = KeyPress;
  message.msg.x11.event.xkey.keycode = keycode;
  SDL_Event event{SDL_SYSWMEVENT};
  event.syswm.msg = &message;
  return event;
}
constexpr unsigned rawBackspace = 22, rawEnter = 36;

/// Letters that the input method has finished.
SDL_Event input(const char* letters) {
  SDL_Event event{SDL_TEXTINPUT};
  std::strcpy(event.text.text, letters);
  return event;
}

/// Letters that the input method is still composing.
SDL_Event editing(const char* letters) {
  SDL_Event event{SDL_TEXTEDITING};
  std::strcpy(event.edit.text, letters);
  return event;
}

/// Plays a frame in which these events arrive. SDL 2 from patch number 50 on is built on SDL 3, which doesn't accept
/// letters in its event queue. There they are handed to the keyboard directly.
void type(std::vector<SDL_Event> events) {
  SDL_version sdl;
  SDL_GetVersion(&sdl);
  for (SDL_Event& event : events)
    if (sdl.patch < 50) SDL_PushEvent(&event);
    else keyboard::handle(event);
  application::runFrame();
}

/// Opens a text entry. The input method still sends a text from before, which must be ignored. Returns the answer.
std::string& ask(textEntry::Question question) {
  static std::string answer;
  answer = "";
  textEntry::open([](const std::string& text) { answer += text; }, std::move(question));
  type({input("left")});
  for (int frame = 0; frame < 2; ++frame) type({});
  return answer;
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

struct Button : Node {
  bool touchBegan(const Touch&) override { return ++taps; }
  int taps = 0;
};

Button* addButton(int priority) {
  auto* button = new Button;
  director::runningScene()->addChild(button);
  touches::add(button, priority, true);
  return button;
}

void tap(Uint32 before = 0, Uint32 landing = SDL_MOUSEBUTTONDOWN) {
  for (const Uint32 type : {landing, landing + 1}) {
    SDL_Event event{type};
    event.button.button = SDL_BUTTON_LEFT;
    event.common.timestamp = SDL_GetTicks() - before;
    SDL_PeepEvents(&event, 1, SDL_ADDEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT);
  }
}

/// Plays a frame after `seconds`. It receives a tap that was made `before` milliseconds earlier.
void tapAfter(double seconds, Uint32 before = 0, Uint32 landing = SDL_MOUSEBUTTONDOWN) {
  gameClock::advance(seconds);
  tap(before, landing);
  application::runFrame();
}

TEST(Screen, EachFrameHearsATap) {
  openWindow();
  for (const Uint32 landing : {SDL_MOUSEBUTTONDOWN, SDL_FINGERDOWN}) {
    Button* button = addButton(0);
    for (const int taps : {1, 2, 3}) {
      tapAfter(0, 0, landing);
      EXPECT_EQ(button->taps, taps);
    }
    tap(0, landing);
    tapAfter(0, 0, landing);
    EXPECT_EQ(button->taps, 4) << "only one tap may be handled in each frame";
    application::runFrame();
    EXPECT_EQ(button->taps, 5);
  }
  application::finish();
}

TEST(Screen, EachFingerIsHeardOnceWhereItIs) {
  openWindow();
  struct Map : Node {
    void touchesBegan(const std::vector<Touch>& all) override { touchesMoved(all); }
    void touchesMoved(const std::vector<Touch>& all) override {
      for (const Touch& touch : all) ways[touch.finger] = touch.point - touch.previous;
    }
    std::map<int, Point> ways;
  };
  auto* map = new Map;
  director::runningScene()->addChild(map);
  touches::addMultiTouch(map);
  SDL_Event press{SDL_MOUSEBUTTONDOWN};  // SDL 3 also reports the first finger as a mouse button
  press.button.button = SDL_BUTTON_LEFT;
  SDL_PushEvent(&press);
  for (const auto& [type, x] : {std::pair<Uint32, float>{SDL_FINGERDOWN, 0.5f}, {SDL_FINGERMOTION, 0.75f}})
    for (const int finger : {0, 1}) {
      SDL_Event event{type};
      event.tfinger.fingerId = finger;
      event.tfinger.x = finger ? x : 1 - x;
      SDL_PeepEvents(&event, 1, SDL_ADDEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT);
    }
  application::runFrame();
  ASSERT_EQ(map->ways.size(), 2);
  EXPECT_EQ(map->ways.begin()->second, Point(-120, 0));
  EXPECT_EQ(map->ways.rbegin()->second, Point(120, 0));
  application::finish();
}

TEST(Screen, FingersAreTimedByWhenTheyLandedHoweverLateTheyAreHeard) {
  gameClock::freeze(0);
  openWindow();
  Button* goods = addButton(0);
  const struct {
    const char* what;
    Uint32 firstBefore;
    double between;
    Uint32 secondBefore;
    bool isHeard;
  } cases[] = {
      {"taps on and on", 0, 0.7, 300, false},
      {"pauses", 300, 0.4, 0, true},
      {"taps again before anything has come", 600, 0.2, 250, false},
      {"pauses, on a phone that stamps by another clock", 0, 0.7, Uint32(-5000), true},
  };
  for (const auto& [what, firstBefore, between, secondBefore, isHeard] : cases) {
    SCOPED_TRACE(what);
    tapAfter(2, firstBefore);
    touches::mustBeRead(*goods);
    goods->taps = 0;
    tapAfter(between, secondBefore);
    EXPECT_EQ(goods->taps, isHeard);
  }

  Button* cross = addButton(-1);
  tapAfter(2, 600);
  cross->removeFromParent();
  goods->taps = 0;
  tapAfter(0.2, 250);
  EXPECT_EQ(goods->taps, 0);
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
  application::runFrame();
  EXPECT_EQ(painting->times, 1);
  happen(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(painting->times, 2);
  application::finish();
}

/// Clips its picture, like a friend's photo on a balloon. The clipped area reaches beyond the edge of the stage.
struct Photo : Node {
  Photo() { addChild(new Sprite(new Texture(Pixels(400, 400, {255, 0, 0})))); }
  void visit(Canvas& canvas, const Transform& parentToWindow) override {
    canvas.beginClip({-200, -200, 400, 400});
    Node::visit(canvas, parentToWindow);
    canvas.endClip();
  }
};

TEST(Screen, ShowsNothingBesideTheStage) {
  constexpr int width = 1200, row = 600, edge = 120;
  open(application::Display::offscreen, width);
  director::runningScene()->addChild(new Photo);
  director::draw();
  const auto* pixels = static_cast<const Uint32*>(output().surface->pixels);
  EXPECT_EQ(pixels[row * width + edge], 0xffff0000);
  EXPECT_EQ(pixels[row * width + edge - 1], 0xff000000);
  application::finish();
}

TEST(Screen, AWindowIsNoLargerThanItsScreen) {
  openWindow(2048);  // the screen has 1024 x 768 pixels
  int width = 0, height = 0;
  SDL_GetWindowSize(output().window, &width, &height);
  EXPECT_EQ(width, 1024);
  EXPECT_EQ(height, 320);
  application::finish();
}

#ifdef SDL_VIDEO_DRIVER_X11

TEST(Screen, IsLostWithoutEndingTheProcess) {
  openWindow();
  const XIOErrorHandler lose = XSetIOErrorHandler(nullptr);
  ASSERT_TRUE(application::runFrame());
  lose(nullptr);
  EXPECT_FALSE(application::runFrame());
  application::finish();
}

#endif

TEST(Screen, TheKeyboardFillsTheOpenTextEntry) {
  openWindow();
  const std::string& answer = ask({.text = "민"});
  for (const char* letters : {"ㅈ", "지", ""}) type({editing(letters)});
  type({input("지")});
  EXPECT_EQ(textEntry::current().text, "민지");
  type({press(SDLK_BACKSPACE)});
  EXPECT_EQ(textEntry::current().text, "민");
  type({input("호😀")});
  type({press(SDLK_BACKSPACE)});
  EXPECT_EQ(answer, "");
  type({press(SDLK_RETURN)});
  EXPECT_EQ(answer, "민호");

  for (const SDL_Keycode key : {SDLK_BACKSPACE, SDLK_RETURN}) type({press(key)});
  type({input("수지")});
  EXPECT_EQ(textEntry::current().text, "");
  application::finish();
}

TEST(Screen, WhoTouchesAnythingElseHasWrittenWhatHeSees) {
  openWindow();
  const std::string& answer = ask({.text = "민"});
  type({editing("호")});
  touches::began({{0, {}}});
  EXPECT_EQ(answer, "민호");
  application::finish();
}

TEST(Screen, KeysThatAnInputMethodKeepsAreCarriedOutOnce) {
  openWindow();
  const struct {
    const char* what;
    const char* composed;
    std::vector<SDL_Event> events;
    const char* text;
    const char* answer;
  } cases[] = {
      {"erases a syllable", "", {raw(rawBackspace), editing("")}, "민", ""},
      {"is let pass", "", {raw(rawBackspace), press(SDLK_BACKSPACE)}, "민", ""},
      {"takes a letter away that was being put together", "ㅎ", {raw(rawBackspace), editing("")}, "민지", ""},
      {"takes one apart", "호", {raw(rawBackspace), editing("ㅎ")}, "민지ㅎ", ""},
      {"ends", "", {raw(rawEnter), editing(""), editing("")}, "", "민지"},
      {"ends in a syllable", "호", {raw(rawEnter), editing(""), input("호"), editing("")}, "", "민지호"},
      {"ends before the syllable has come", "호", {press(SDLK_RETURN), editing(""), input("호")}, "", "민지호"},
  };
  for (const auto& [what, composed, events, text, expected] : cases) {
    SCOPED_TRACE(what);
    const std::string& answer = ask({.text = "민지"});
    type({editing(composed)});
    type(events);
    type({});
    EXPECT_EQ(textEntry::current().text, text);
    EXPECT_EQ(answer, expected);
  }
  application::finish();
}

TEST(Screen, LettersAreListenedForOnlyWhileSomethingIsAsked) {
  openWindow();
  type({});
  EXPECT_FALSE(SDL_IsTextInputActive());
  ask({});
  EXPECT_TRUE(SDL_IsTextInputActive());
  ask({.choices = {"예", "아니오"}});
  EXPECT_FALSE(SDL_IsTextInputActive());
  ask({});
  textEntry::close();
  type({});
  EXPECT_FALSE(SDL_IsTextInputActive());
  application::finish();
}

TEST(Screen, WhatIsPastedFitsIntoTheLine) {
  openWindow();
  ask({.text = "가", .maxCharacters = 5});
  SDL_SetClipboardText("나\r\n다\t😀라마");
  type({press(SDLK_v, KMOD_LCTRL)});
  EXPECT_EQ(textEntry::current().text, "가나다😀라");
  type({editing("ㅂ")});
  type({input("b")});
  EXPECT_EQ(textEntry::current().text, "가나다😀라");
  application::finish();
}

}  // namespace
