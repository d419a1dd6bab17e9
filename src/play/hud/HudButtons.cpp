#include "src/play/hud/HudButtons.h"

void HudButtons::ask(bool isShopInFront, float seconds) {
  constexpr float secondTap = 0.5f;
  shopSeconds_ = isShopInFront ? shopSeconds_ + seconds : 0;
  for (const auto& [button, isBelowCross] : buttons_) {
    const bool isDeaf = isBelowCross && shopSeconds_ < secondTap;
    if (!isShopInFront || isDeaf || !button->isShown()) button->setUnselected();
    else if (button->isSelected()) return;
  }
}
