#pragma once

#include <vector>

#include "engine/Callback.h"
#include "engine/Scene.h"

class cUIButton;

/// The buttons at the lower edge while the shop is furnished: where else the player can go from here.
class DecoBar : public Layer {
 public:
  struct Ways {
    Callback<> toShop, toRelocating, out;
  };

  /// While he moves what stands there he is told how.
  DecoBar(bool isRelocating, const Ways& ways);
  void onEnter() override;

 private:
  struct Button;
  void loopCheckTouched();

  const Ways ways_;
  std::vector<std::pair<Ptr<cUIButton>, const Button*>> buttons_;
};
