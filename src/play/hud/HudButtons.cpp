#include "src/play/hud/HudButtons.h"

void HudButtons::poll(bool isShopInFront) {
  for (const auto& button : buttons_) {
    if (!isShopInFront || !button->isVisibleWithParents()) button->setUnselected();
    else if (button->isSelected()) return;  // it was tapped, and its callback has been called
  }
}
