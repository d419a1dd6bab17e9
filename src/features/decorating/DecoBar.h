#pragma once

#include <vector>

#include "engine/Scene.h"

class cUIButton;

/// The buttons at the lower edge while the shop is furnished: where else the player can go from here.
class DecoBar : public Layer {
 public:
  /// While he moves what stands there he is told how.
  explicit DecoBar(bool isRelocating);
  void onEnter() override;

 private:
  struct Button;
  void loopCheckTouched();

  std::vector<std::pair<Ptr<cUIButton>, const Button*>> buttons_;
};
