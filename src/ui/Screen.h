#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The screen to open once what was earned is saved. The numbers travel with the request.
enum class tActivityNextMenuType {
  none = 0,
  questMenu = 1,       // of a slot
  cashShop = 2,        // on a tab
  training = 3,        // two arguments of onStartTrainingScene
  styleBook = 4,       // for a clerk of a job
  decoShop = 5,        // on a tab
  employees = 6,       // 1 on the special ones
  licenses = 7,        // of a kind, on a licence
  beautyMagazine = 8,  // on a licence
  options = 9,
  mysteryShop = 10,
  collections = 11,  // on a page
  shopClass = 12,    // not 0 when asked for from the menu
  friendVisit = 13,
  beautyProducts = 14,  // four of onStartBeautyProducts
  friendAdd = 15
};

/// What the game knows of a screen besides its class. To define it beside the screen, outside any function, is
/// enough:
///
///   const Screen options({.state = inFront::options, .from = Screen::shop, .open = [](auto&) { onStartOption(); }});
///
/// Its class has that state as `sceneTag` and is made by `create()`, so that opening it is one line:
///
///   void onStartOption() { Screen::show<GameSceneOptionNew>(); }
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
  enum From { anything, shop, plainShop, anyShop };
  /// What of the HUD is to be seen with it.
  enum Hud { nothing, asBefore, everything };

  struct Row {
    int state;  // an inFront::State (data/PlayState.h), and the tag of the screen
    From from = anything;
    bool waitsForShop = false;  // not while another shop is being loaded
    int tutorialMenu = 0;       // not while the tutorial holds that button of the sub-menu
    bool coversShop = false;    // nothing of the shop is to be seen, so it isn't drawn
    bool holdsMenu = false;     // the HUD's menu, from which it was opened, waits until it closes
    Hud hud = nothing;
    tActivityNextMenuType afterSave = tActivityNextMenuType::none;  // it opens once what was earned is saved
    void (*open)(const Arguments& arguments) = nullptr;
  };

  explicit Screen(const Row& row);
  /// A plain one for a state that no screen has told about.
  static const Row& of(int state);

  static void open(int state, const Arguments& arguments = {});
  /// As if the player had closed it; nothing where it isn't open.
  static void close(int state);
  /// What was earned is saved: the screen that waited for it opens.
  static void openAfterSave(tActivityNextMenuType menu, const Arguments& arguments);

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
