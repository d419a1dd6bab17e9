#include <algorithm>

#include "src/data/PlayState.h"
#include "src/ui/PopupManager.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

/// The second of two, each frame drawn once.
double measure::message() {
  FullShop shop;
  shop.open(0);
  double longest = 0;
  for (int turn = 0; turn < 2; ++turn) {
    shop.stage.run(1);
    director::draw();
    longest = 0;
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::orderSent);
    if (PlayState::current().popupState != inFront::message) return different;
    for (int i = 0; i < framesPerSecond / 2; ++i)
      longest = std::max(longest, workFor([&] {
                           shop.frame();
                           director::draw();
                         }));
    PopupManager::sharedManager()->popPopup();
  }
  constexpr double milliseconds = 1000;
  return longest * milliseconds;
}
