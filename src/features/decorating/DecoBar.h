#pragma once

#include <vector>

#include "engine/Callback.h"
#include "engine/Scene.h"

class cUIButton;

/// The buttons at the lower edge of the screen while the shop is being furnished. They lead to the furniture shop, to
/// the mode for moving furniture, and back to play.
class DecoBar : public Layer {
 public:
  struct Callbacks {
    Callback<> openShop, startRelocating, leave;
  };

  /// If `isRelocating` is true, the player is moving furniture, and the bar explains how to do it.
  DecoBar(bool isRelocating, const Callbacks& callbacks);
  void onEnter() override;

 private:
  struct ButtonRow;
  void loopCheckTouched();

  const Callbacks callbacks_;
  std::vector<std::pair<Ptr<cUIButton>, const ButtonRow*>> buttons_;
};
