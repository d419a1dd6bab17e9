#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Registers a screen, so that all code can open it by its state, without including its class:
/// Screen::open(inFront::options). Define one object for each screen in its .cpp file, outside any function:
///
///   const Screen options({.state = inFront::options, .open = [](auto&) { Screen::show<GameSceneOptionNew>(); }});
///
/// For show<T>(), the class needs a constant `screenState` with the same state, and a function `create()`. Only one
/// screen is open at a time. openWithReturn() removes it, and brings it back when the new one closes.
class Screen {
 public:
  /// Up to four numbers that tell the screen what to show. Their meaning depends on the screen.
  using Arguments = std::array<int, 4>;

  /// Where the screen can be opened: always (`anywhere`), only while the player's own shop is in front (`ownShop`),
  /// or also in a friend's shop (`anyShop`). With `ownShop`, the notice that a licence can be raised may be open,
  /// too, because the shop can be used behind it.
  enum OpensFrom { anywhere, ownShop, anyShop };
  /// Which parts of the HUD are visible while the screen is open. `asBefore`: those that were visible before.
  enum Hud { nothing, asBefore, everything };

  struct Definition {
    int state;  // an inFront::State (data/PlayState.h), and the tag of the screen
    OpensFrom opensFrom = anywhere;
    bool needsLoadedShop = false;  // can't open while another shop is being loaded
    /// The button of the main menu that opens the screen, as a number for QuestBook::HoldSubMenuForTutorial(). While
    /// the tutorial locks this button, the screen can't open. 0 if the tutorial never locks it.
    int tutorialMenu = 0;
    bool coversShop = false;  // hides the whole shop, which isn't drawn then
    Hud hud = nothing;
    void (*open)(const Arguments& arguments) = nullptr;
  };

  explicit Screen(const Definition& definition);
  /// Returns default values if no screen has registered this state.
  static const Definition& definitionOf(int state);

  // In all these functions, `state` is the screen's inFront::State.
  /// Opens a screen. If the player can spend something there, everything he has earned is saved first
  /// (ScreenOpener.h).
  static void open(int state, const Arguments& arguments = {});
  /// Opens a screen from another one, which usually comes back when the new screen closes (screenHistory.h).
  static void openWithReturn(int state, const Arguments& arguments = {});
  /// Closes a screen as if the player had closed it. Does nothing if it isn't open.
  static void close(int state);
  /// Opens a screen without saving first. Only for the implementation of ScreenOpener.h.
  static void openWithoutSaving(int state, const Arguments& arguments);

  static bool canOpen(int state);
  /// Slides the screen in and puts its state in front. Returns false if `screen` is null, or if the play scene
  /// isn't running.
  static bool show(ZupBaseLayer* screen, int state, ZupBaseLayer::Side from = ZupBaseLayer::Side::right);
  /// Shows a pop-up in front of the screens. Returns false if `popup` is null.
  static bool showPopup(ZupBaseLayer* popup, int state);
  /// Creates a screen and shows it, if it may open now. If create() returns null, the shop stays in front.
  template <class T, class... Values>
  static bool show(Values... values) {
    return canOpen(T::screenState) && show(T::create(values...), T::screenState);
  }
};
