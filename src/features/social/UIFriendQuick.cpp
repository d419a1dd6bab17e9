#include "src/features/social/UIFriendQuick.h"

#include "engine/Timers.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/UIFriendQuickDP.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/cZupSprite.h"

UIFriendQuick::UIFriendQuick() {
  load("UI_social/friendshop.xml");
  showNeighbours();
}

void UIFriendQuick::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &UIFriendQuick::updateVisibility});
}

void UIFriendQuick::updateVisibility() { setVisible(isFriendShopUncovered()); }

void UIFriendQuick::createControl(const SpriteResource& element) {
  if (!element.id.starts_with("arrow_")) return;  // the other elements only say where the cards stand
  Sprite* arrow = arrows_[element.id == "arrow_left" ? left : right] = createSprite(element.id, 1);
  if (arrow) arrow->setVisible(false);
}

void UIFriendQuick::showNeighbours() {
  const cFriendManager& friendManager = *cFriendManager::GetInstance();
  const int ownerIndex = friendManager.GetFaFriendIndex(player().shownOwnerMemberNo);
  if (ownerIndex < 0) return;
  for (const Side side : {left, right}) {
    const int index = side == left ? ownerIndex - 1 : ownerIndex + 1;
    const bool hasNeighbour = index >= 0 && index < std::ssize(friendManager.m_vFaFriendList);
    removeChild(cards_[side]);
    cards_[side] = nullptr;
    if (arrows_[side]) arrows_[side]->setVisible(hasNeighbour);
    if (!hasNeighbour) continue;
    auto* card = new UIFriendQuickDP(friendManager.m_vFaFriendList[size_t(index)]);
    card->setPosition(getPositionControl(side == left ? "base_left" : "base_right"));
    addChild(cards_[side] = card);
    if (arrows_[side]) card->makeArrowTappable(*arrows_[side]);
  }
}
