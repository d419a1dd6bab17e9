#include "engine/sdl/Keyboard.h"

#include <SDL_syswm.h>

#include <utility>
#include <vector>

#include "engine/TextEntry.h"

namespace {

struct State {
  int questionNumber = 0;  // textEntry::questionNumber() of the question for which letters are accepted
  /// Whether the text input has been restarted for this question.
  bool isTextInputReady = false;
  /// The last key that the input method has received. It may use the key itself or pass it on to the game.
  SDL_Keycode keyAtInputMethod = SDLK_UNKNOWN;
  /// Keys that are handled later, after the letters before them are complete.
  std::vector<SDL_Keycode> postponedKeys;
  int framesWaited = 0;  // the frames for which `postponedKeys` have been waiting
};

State& state() {
  static auto& state = *new State;
  return state;
}

/// Whether new letters belong to the open question. Otherwise they may have been typed for the previous question.
bool acceptsLetters() { return state().isTextInputReady && state().questionNumber == textEntry::questionNumber(); }

/// `key` is one of those that toEditingKey() returns.
void applyKey(SDL_Keycode key) {
  if (key == SDLK_BACKSPACE) return textEntry::eraseLast();
  if (key == SDLK_RETURN) textEntry::finish();
  if (key != SDLK_v) return;
  char* const text = SDL_GetClipboardText();
  textEntry::paste(text);
  SDL_free(text);
}

/// Returns SDLK_RETURN, SDLK_BACKSPACE, or SDLK_v for Ctrl+V. For all other keys this returns SDLK_UNKNOWN, because
/// their letters arrive in events of their own.
SDL_Keycode toEditingKey(const SDL_Keysym& key) {
  if (key.sym == SDLK_KP_ENTER) return SDLK_RETURN;
  const bool isPaste = key.sym == SDLK_v && (key.mod & KMOD_CTRL);
  return isPaste || key.sym == SDLK_BACKSPACE || key.sym == SDLK_RETURN ? key.sym : SDLK_UNKNOWN;
}

void handleKey(SDL_Keycode key) {
  state().keyAtInputMethod = SDLK_UNKNOWN;
  if (textEntry::isComposing()) state().postponedKeys.push_back(key);
  else applyKey(key);
}

/// Handles the last key if the input method has received it but not passed it on. A Backspace has changed the letters
/// that the input method is composing, if there are any. Every other key still has to be handled by the game.
void handleSwallowedKey() {
  const SDL_Keycode key = std::exchange(state().keyAtInputMethod, SDLK_UNKNOWN);
  const bool isUsed = key == SDLK_BACKSPACE && textEntry::isComposing();
  if (key != SDLK_UNKNOWN && !isUsed) state().postponedKeys.push_back(key);
}

void composeText(const char* letters) {
  handleSwallowedKey();
  // handleSwallowedKey() postpones a Backspace if no letters were being composed. But if there are such letters now,
  // the input method has used the key itself, and the game must not handle it again.
  if (*letters) std::erase(state().postponedKeys, SDLK_BACKSPACE);
  if (acceptsLetters()) textEntry::composeText(letters);
}

void typeText(const char* letters) {
  handleSwallowedKey();
  if (acceptsLetters()) textEntry::typeText(letters);
}

#ifdef SDL_VIDEO_DRIVER_X11

/// Returns the event of X11, the desktop's window system, if a key was pressed. Otherwise returns null.
const XKeyEvent* rawKey(const SDL_Event& event) {
  const SDL_SysWMmsg& message = *event.syswm.msg;
  const bool isKey = message.subsystem == SDL_SYSWM_X11 && message.msg.x11.event.type == KeyPress;
  return isKey ? &message.msg.x11.event.xkey : nullptr;
}

/// Remembers that the input method has received a key. Called before the input method passes the key on or uses it.
void handleRawKey(const SDL_Event& event) {
  const XKeyEvent* key = rawKey(event);
  if (!key) return;
  handleSwallowedKey();
  constexpr unsigned backspace = 22, enter = 36, keypadEnter = 104;  // keycodes of X11: those of the kernel plus 8
  switch (key->keycode) {
    case backspace: state().keyAtInputMethod = SDLK_BACKSPACE; break;
    case enter:
    case keypadEnter: state().keyAtInputMethod = SDLK_RETURN; break;
    default: break;
  }
}

/// Corrects SDL's state of the Ctrl key. SDL passes this state to the input method, but doesn't know of a Ctrl that
/// the input method has kept for itself. Ctrl+V would then type a letter.
int correctCtrlState(void*, SDL_Event* event) {
  const XKeyEvent* key = event->type == SDL_SYSWMEVENT ? rawKey(*event) : nullptr;
  if (!key) return 0;
  const int otherModifiers = SDL_GetModState() & ~KMOD_CTRL;
  SDL_SetModState(static_cast<SDL_Keymod>(otherModifiers | (key->state & ControlMask ? KMOD_LCTRL : 0)));
  return 0;
}

#else

void handleRawKey(const SDL_Event&) {}
int correctCtrlState(void*, SDL_Event*) { return 0; }

#endif

/// Accepts letters only while a question is open, and restarts the text input for each question. During the restart,
/// the input method may still deliver letters for the old question. These are ignored.
void updateTextInput() {
  const bool isNewQuestion =
      std::exchange(state().questionNumber, textEntry::questionNumber()) != textEntry::questionNumber();
  if (isNewQuestion) {
    state().postponedKeys.clear();
    state().isTextInputReady = false;
    SDL_StopTextInput();
  } else if (textEntry::acceptsTyping()) {
    if (SDL_IsTextInputActive()) state().isTextInputReady = true;
    else SDL_StartTextInput();
  }
}

}  // namespace

void keyboard::prepare() {
  state() = {};
  SDL_StopTextInput();
  SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE);
  SDL_AddEventWatch(correctCtrlState, nullptr);
}

void keyboard::handle(const SDL_Event& event) {
  switch (event.type) {
    case SDL_SYSWMEVENT: return handleRawKey(event);
    case SDL_KEYDOWN: return handleKey(toEditingKey(event.key.keysym));
    case SDL_TEXTEDITING: return composeText(event.edit.text);
    case SDL_TEXTINPUT: return typeText(event.text.text);
    default: return;
  }
}

void keyboard::finishInput() {
  // Postponed keys don't wait longer than this, because some input methods never complete the letters.
  constexpr int maxFramesToWait = 10;
  handleSwallowedKey();
  if (state().postponedKeys.empty()) state().framesWaited = 0;
  else if (!textEntry::isComposing() || ++state().framesWaited > maxFramesToWait)
    for (const SDL_Keycode key : std::exchange(state().postponedKeys, {})) applyKey(key);
  updateTextInput();
}
