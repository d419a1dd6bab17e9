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

std::string appEvents;

struct EventRecorder : ApplicationDelegate {
  bool runFirstScene() override { return director::runFirstScene(new Scene), true; }
  void onEnteredBackground() override { appEvents += "left "; }
  void onReturnedToForeground() override { appEvents += "back "; }
};

void sendWindowEvent(SDL_WindowEventID type) {
  SDL_Event event{SDL_WINDOWEVENT};
  event.window.event = static_cast<Uint8>(type);
  SDL_PushEvent(&event);
  application::runFrame();
}

void startGame(application::Display display, int width) {
  application::setDisplay(display);
  application::setDelegate([] { return std::make_unique<EventRecorder>(); });
  application::onSurfaceCreated(width, 640);
}

void openWindow(int width = 960) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  startGame(application::Display::window, width);
}

SDL_Event keyPress(SDL_Keycode key, int modifiers = KMOD_NONE) {
  SDL_Event event{SDL_KEYDOWN};
  event.key.keysym.sym = key;
  event.key.keysym.mod = static_cast<Uint16>(modifiers);
  return event;
}

/// A key press as X11 reports it, before an input method has seen it.
SDL_Event rawKeyPress(unsigned keycode) {
  static SDL_SysWMmsg messages[256];
  SDL_SysWMmsg& message = messages[keycode];
  message.subsystem = SDL_SYSWM_X11;
  message.msg.x11.event.type = KeyPress;
  message.msg.x11.event.xkey.keycode = keycode;
  SDL_Event event{SDL_SYSWMEVENT};
  event.syswm.msg = &message;
  return event;
}
constexpr unsigned backspaceCode = 22, enterCode = 36;

/// Letters that the input method has finished.
SDL_Event finishedLetters(const char* letters) {
  SDL_Event event{SDL_TEXTINPUT};
  std::strcpy(event.text.text, letters);
  return event;
}

/// Letters that the input method is still composing.
SDL_Event unfinishedLetters(const char* letters) {
  SDL_Event event{SDL_TEXTEDITING};
  std::strcpy(event.edit.text, letters);
  return event;
}

/// Plays a frame in which these events arrive. SDL 2 from patch number 50 on is built on SDL 3, which doesn't accept
/// letters in its event queue. There they are handed to the keyboard directly.
void playFrameWith(std::vector<SDL_Event> events) {
  SDL_version sdl;
  SDL_GetVersion(&sdl);
  for (SDL_Event& event : events)
    if (sdl.patch < 50) SDL_PushEvent(&event);
    else keyboard::handle(event);
  application::runFrame();
}

/// Opens a text entry. The input method still sends a text from before, which must be ignored. Returns the answer.
std::string& openTextEntry(textEntry::Question question) {
  static std::string answer;
  answer = "";
  textEntry::open([](const std::string& text) { answer += text; }, std::move(question));
  playFrameWith({finishedLetters("left")});
  for (int frame = 0; frame < 2; ++frame) playFrameWith({});
  return answer;
}

TEST(GameWindow, ReturnsToTheForegroundOnlyAfterItWasMinimized) {
  openWindow();
  sendWindowEvent(SDL_WINDOWEVENT_MAXIMIZED);
  sendWindowEvent(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(appEvents, "");
  sendWindowEvent(SDL_WINDOWEVENT_MINIMIZED);
  sendWindowEvent(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(appEvents, "left back ");
  application::shutDown();
}

struct Button : Node {
  bool touchBegan(const Touch&) override { return ++taps; }
  int taps = 0;
};

Button* addButton(int priority) {
  auto* button = new Button;
  director::runningScene()->addChild(button);
  touches::addHandler(button, priority, true);
  return button;
}

void tap(Uint32 millisecondsAgo = 0, Uint32 pressEvent = SDL_MOUSEBUTTONDOWN) {
  for (const Uint32 type : {pressEvent, pressEvent + 1}) {
    SDL_Event event{type};
    event.button.button = SDL_BUTTON_LEFT;
    event.common.timestamp = SDL_GetTicks() - millisecondsAgo;
    SDL_PeepEvents(&event, 1, SDL_ADDEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT);
  }
}

/// Plays a frame after `seconds`. It receives a tap that was made `millisecondsAgo` before. `pressEvent` is the SDL
/// event for the beginning of the tap; the next number is the event for its end.
void tapAfter(double seconds, Uint32 millisecondsAgo = 0, Uint32 pressEvent = SDL_MOUSEBUTTONDOWN) {
  gameClock::advance(seconds);
  tap(millisecondsAgo, pressEvent);
  application::runFrame();
}

TEST(GameWindow, HandlesOneTapInEachFrame) {
  openWindow();
  for (const Uint32 pressEvent : {SDL_MOUSEBUTTONDOWN, SDL_FINGERDOWN}) {
    Button* button = addButton(0);
    for (const int taps : {1, 2, 3}) {
      tapAfter(0, 0, pressEvent);
      EXPECT_EQ(button->taps, taps);
    }
    tap(0, pressEvent);
    tapAfter(0, 0, pressEvent);
    EXPECT_EQ(button->taps, 4) << "only one tap may be handled in each frame";
    application::runFrame();
    EXPECT_EQ(button->taps, 5);
  }
  application::shutDown();
}

TEST(GameWindow, ReportsEachFingerOnceAtItsPosition) {
  openWindow();
  struct Map : Node {
    void touchesBegan(const std::vector<Touch>& all) override { touchesMoved(all); }
    void touchesMoved(const std::vector<Touch>& all) override {
      for (const Touch& touch : all) movements[touch.fingerId] = touch.point - touch.previousPoint;
    }
    std::map<int, Point> movements;
  };
  auto* map = new Map;
  director::runningScene()->addChild(map);
  touches::addMultiTouchHandler(map);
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
  ASSERT_EQ(map->movements.size(), 2);
  EXPECT_EQ(map->movements.begin()->second, Point(-120, 0));
  EXPECT_EQ(map->movements.rbegin()->second, Point(120, 0));
  application::shutDown();
}

TEST(GameWindow, UsesTheTimeOfATapEvenIfItIsHandledLate) {
  gameClock::freeze(0);
  openWindow();
  Button* newButton = addButton(0);
  const struct {
    const char* player;
    Uint32 firstMillisecondsAgo;
    double secondsBetween;
    Uint32 secondMillisecondsAgo;
    bool isAccepted;
  } cases[] = {
      {"taps repeatedly", 0, 0.7, 300, false},
      {"pauses", 300, 0.4, 0, true},
      {"taps again before the new button was visible", 600, 0.2, 250, false},
      {"pauses, on a phone whose events use another clock", 0, 0.7, Uint32(-5000), true},
  };
  for (const auto& [player, firstMillisecondsAgo, secondsBetween, secondMillisecondsAgo, isAccepted] : cases) {
    SCOPED_TRACE(player);
    tapAfter(2, firstMillisecondsAgo);
    touches::ignoreHastyTaps(*newButton);
    newButton->taps = 0;
    tapAfter(secondsBetween, secondMillisecondsAgo);
    EXPECT_EQ(newButton->taps, isAccepted);
  }

  Button* closeButton = addButton(-1);
  tapAfter(2, 600);
  closeButton->removeFromParent();
  newButton->taps = 0;
  tapAfter(0.2, 250);
  EXPECT_EQ(newButton->taps, 0);
  application::shutDown();
}

struct DrawCounter : Node {
  void draw(Canvas&, const Transform&) override { ++drawings; }
  int drawings = 0;
};

TEST(GameWindow, DrawsNothingWhileItIsMinimized) {
  openWindow();
  auto* counter = new DrawCounter;
  director::runningScene()->addChild(counter);
  sendWindowEvent(SDL_WINDOWEVENT_EXPOSED);
  EXPECT_EQ(counter->drawings, 1);
  sendWindowEvent(SDL_WINDOWEVENT_MINIMIZED);
  application::runFrame();
  EXPECT_EQ(counter->drawings, 1);
  sendWindowEvent(SDL_WINDOWEVENT_RESTORED);
  EXPECT_EQ(counter->drawings, 2);
  application::shutDown();
}

/// Clips its picture, like a friend's photo on a balloon. The clipped area reaches beyond the edge of the stage.
struct Photo : Node {
  Photo() { addChild(new Sprite(new Texture(Pixels(400, 400, {255, 0, 0})))); }
  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override {
    canvas.beginClip({-200, -200, 400, 400});
    Node::drawWithChildren(canvas, parentToWindow);
    canvas.endClip();
  }
};

TEST(GameWindow, ShowsNothingBesideTheStage) {
  constexpr int width = 1200, y = 600, stageLeft = 120;
  startGame(application::Display::offscreen, width);
  director::runningScene()->addChild(new Photo);
  director::draw();
  const auto* pixels = static_cast<const Uint32*>(sdlScreen().surface->pixels);
  EXPECT_EQ(pixels[y * width + stageLeft], 0xffff0000);
  EXPECT_EQ(pixels[y * width + stageLeft - 1], 0xff000000);
  application::shutDown();
}

TEST(GameWindow, IsNotLargerThanTheDisplay) {
  openWindow(2048);  // the screen has 1024 x 768 pixels
  int width = 0, height = 0;
  SDL_GetWindowSize(sdlScreen().window, &width, &height);
  EXPECT_EQ(width, 1024);
  EXPECT_EQ(height, 320);
  application::shutDown();
}

#ifdef SDL_VIDEO_DRIVER_X11

TEST(GameWindow, LostDisplayDoesNotEndTheProcess) {
  openWindow();
  const XIOErrorHandler loseDisplay = XSetIOErrorHandler(nullptr);
  ASSERT_TRUE(application::runFrame());
  loseDisplay(nullptr);
  EXPECT_FALSE(application::runFrame());
  application::shutDown();
}

#endif

TEST(GameWindow, KeyboardFillsTheOpenTextEntry) {
  openWindow();
  const std::string& answer = openTextEntry({.answerText = "민"});
  for (const char* letters : {"ㅈ", "지", ""}) playFrameWith({unfinishedLetters(letters)});
  playFrameWith({finishedLetters("지")});
  EXPECT_EQ(textEntry::currentQuestion().answerText, "민지");
  playFrameWith({keyPress(SDLK_BACKSPACE)});
  EXPECT_EQ(textEntry::currentQuestion().answerText, "민");
  playFrameWith({finishedLetters("호😀")});
  playFrameWith({keyPress(SDLK_BACKSPACE)});
  EXPECT_EQ(answer, "");
  playFrameWith({keyPress(SDLK_RETURN)});
  EXPECT_EQ(answer, "민호");

  for (const SDL_Keycode key : {SDLK_BACKSPACE, SDLK_RETURN}) playFrameWith({keyPress(key)});
  playFrameWith({finishedLetters("수지")});
  EXPECT_EQ(textEntry::currentQuestion().answerText, "");
  application::shutDown();
}

TEST(GameWindow, TouchFinishesTheTextEntryWithTheVisibleText) {
  openWindow();
  const std::string& answer = openTextEntry({.answerText = "민"});
  playFrameWith({unfinishedLetters("호")});
  touches::began({{0, {}}});
  EXPECT_EQ(answer, "민호");
  application::shutDown();
}

TEST(GameWindow, KeysHandledByAnInputMethodTakeEffectOnce) {
  openWindow();
  const struct {
    const char* key;
    const char* composed;
    std::vector<SDL_Event> events;
    const char* text;
    const char* answer;
  } cases[] = {
      {"backspace erases a syllable", "", {rawKeyPress(backspaceCode), unfinishedLetters("")}, "민", ""},
      {"backspace is also passed on by the input method",
       "",
       {rawKeyPress(backspaceCode), keyPress(SDLK_BACKSPACE)},
       "민",
       ""},
      {"backspace erases a composed letter", "ㅎ", {rawKeyPress(backspaceCode), unfinishedLetters("")}, "민지", ""},
      {"backspace erases a part of a composed syllable",
       "호",
       {rawKeyPress(backspaceCode), unfinishedLetters("ㅎ")},
       "민지ㅎ",
       ""},
      {"enter finishes", "", {rawKeyPress(enterCode), unfinishedLetters(""), unfinishedLetters("")}, "", "민지"},
      {"enter finishes a composed syllable",
       "호",
       {rawKeyPress(enterCode), unfinishedLetters(""), finishedLetters("호"), unfinishedLetters("")},
       "",
       "민지호"},
      {"enter arrives before the composed syllable",
       "호",
       {keyPress(SDLK_RETURN), unfinishedLetters(""), finishedLetters("호")},
       "",
       "민지호"},
  };
  for (const auto& [key, composed, events, text, expected] : cases) {
    SCOPED_TRACE(key);
    const std::string& answer = openTextEntry({.answerText = "민지"});
    playFrameWith({unfinishedLetters(composed)});
    playFrameWith(events);
    playFrameWith({});
    EXPECT_EQ(textEntry::currentQuestion().answerText, text);
    EXPECT_EQ(answer, expected);
  }
  application::shutDown();
}

TEST(GameWindow, AcceptsLettersOnlyWhileATextEntryIsOpen) {
  openWindow();
  playFrameWith({});
  EXPECT_FALSE(SDL_IsTextInputActive());
  openTextEntry({});
  EXPECT_TRUE(SDL_IsTextInputActive());
  openTextEntry({.choices = {"예", "아니오"}});
  EXPECT_FALSE(SDL_IsTextInputActive());
  openTextEntry({});
  textEntry::close();
  playFrameWith({});
  EXPECT_FALSE(SDL_IsTextInputActive());
  application::shutDown();
}

TEST(GameWindow, PastedTextIsCutToOneLineOfTheMaximumLength) {
  openWindow();
  openTextEntry({.answerText = "가", .maxCharacters = 5});
  SDL_SetClipboardText("나\r\n다\t😀라마");
  playFrameWith({keyPress(SDLK_v, KMOD_LCTRL)});
  EXPECT_EQ(textEntry::currentQuestion().answerText, "가나다😀라");
  playFrameWith({unfinishedLetters("ㅂ")});
  playFrameWith({finishedLetters("b")});
  EXPECT_EQ(textEntry::currentQuestion().answerText, "가나다😀라");
  application::shutDown();
}

}  // namespace
