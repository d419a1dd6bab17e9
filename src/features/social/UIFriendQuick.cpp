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
  timers::every(0, {this, &UIFriendQuick::updateVisibility});
}

void UIFriendQuick::updateVisibility() { setVisible(isFriendShopFree()); }

void UIFriendQuick::createControl(const SpriteResource& element) {
  if (!element.id.starts_with("arrow_")) return;  // the other elements only mark where the boxes stand
  Sprite* arrow = arrows_[element.id == "arrow_left" ? left : right] = createSprite(element.id, 1);
  if (arrow) arrow->setVisible(false);
}

void UIFriendQuick::showNeighbours() {
  const cFriendManager& all = *cFriendManager::GetInstance();
  const int owner = all.GetFaFriendIndex(player().shownMemberNo);
  if (owner < 0) return;
  for (const Side side : {left, right}) {
    const int index = side == left ? owner - 1 : owner + 1;
    const bool isThere = index >= 0 && index < std::ssize(all.m_vFaFriendList);
    removeChild(boxes_[side]);
    boxes_[side] = nullptr;
    if (arrows_[side]) arrows_[side]->setVisible(isThere);
    if (!isThere) continue;
    auto* box = new UIFriendQuickDP(all.m_vFaFriendList[size_t(index)]);
    box->setPosition(getPositionControl(side == left ? "base_left" : "base_right"));
    addChild(boxes_[side] = box);
    if (arrows_[side]) box->setArrow(*arrows_[side]);
  }
}
