#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// What the game knows of a screen besides its class. To define it beside the screen, outside any function, is
/// enough:
///
///   const Screen options({.state = inFront::options, .open = [](auto&) { Screen::show<GameSceneOptionNew>(); }});
///
/// Its class has that state as `sceneTag` and is made by `create()`.
///
/// Whoever wants the screen asks for it by its state, from whichever floor of the game:
///
///   Screen::open(inFront::options);
///
/// One is open at a time. A screen that leads to another makes room for it first (wayBack.h), and while one is open,
/// whatever comes late, such as the answer to a save, opens none over it.
class Screen {
 public:
  /// Up to four numbers that say what it is to show. Each screen knows what its own mean.
  using Arguments = std::array<int, 4>;

  /// What has to be in front when it opens. Over the open shop there may be the notice that a licence can be raised.
  enum From { anything, shop, anyShop };
  /// What of the HUD is to be seen with it.
  enum Hud { nothing, asBefore, everything };

  struct Row {
    int state;  // an inFront::State (data/PlayState.h), and the tag of the screen
    From from = anything;
    bool waitsForShop = false;  // not while another shop is being loaded
    int tutorialMenu = 0;       // not while the tutorial holds that button of the sub-menu
    bool coversShop = false;    // nothing of the shop is to be seen, so it isn't drawn
    Hud hud = nothing;
    void (*open)(const Arguments& arguments) = nullptr;
  };

  explicit Screen(const Row& row);
  /// A plain one for a state that no screen has told about.
  static const Row& of(int state);

  /// Where the player may spend what he has just earned, that is saved first.
  static void open(int state, const Arguments& to = {});
  /// The same from another screen, which comes back when that one closes (wayBack.h).
  static void lead(int state, const Arguments& to = {});
  /// As if the player had closed it; nothing where it isn't open.
  static void close(int state);
  /// For SavedFirst.h.
  static void openNow(int state, const Arguments& to);

  /// Whether it may open now.
  static bool opensNow(int state);
  /// Slides a screen in and puts its state in front; false without a screen.
  static bool show(ZupBaseLayer* screen, int state, ZupBaseLayer::Side from = ZupBaseLayer::Side::right);
  /// The same for a popup, which springs up over the screens.
  static bool popUp(ZupBaseLayer* popup, int state);
  /// Makes the screen of a class and shows it, if this is the moment for it. A class whose create() answers null
  /// leaves the shop in front.
  template <class T, class... Values>
  static bool show(Values... values) {
    return opensNow(T::sceneTag) && show(T::create(values...), T::sceneTag);
  }
};
