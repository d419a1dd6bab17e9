#pragma once

#include <string>

#include "engine/Ref.h"
#include "src/app/NotBuilt.h"

/// The mode in which the shop is furnished.
class GameSceneDeco : public Ref {
 public:
  /// Null while the shop isn't being furnished.
  static GameSceneDeco* current() { return current_; }

  enum Reason { none = 0, buyOrSell = 1, goldShort = 2, cashShort = 3, extension = 7 };
  Reason popupReason = none;
  int chosenKind = 0;
  int chosenItem = 0;

  void exitDecoMode() { notBuilt("GameSceneDeco::exitDecoMode"); }
  int getM_popupCategoryLocation() const {
    notBuilt("GameSceneDeco::getM_popupCategoryLocation");
    return 0;
  }
  /// The answer to its popup: carries out what was asked for, or not.
  void processTouchPopupBuySell(bool /*cancel*/) { notBuilt("GameSceneDeco::processTouchPopupBuySell"); }
  void renewDBInfoForFurnitureFuncByPos(int /*x*/, int /*y*/, int /*key*/, const std::string& /*time*/) {
    notBuilt("GameSceneDeco::renewDBInfoForFurnitureFuncByPos");
  }

 private:
  inline static Ptr<GameSceneDeco> current_;
};
