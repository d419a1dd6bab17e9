#include "src/play/balloons/CIconFurnitureStand.h"

#include <algorithm>

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/effects/RewardRow.h"
#include "src/ui/uiutil.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

CFurnitureStand* standWithId(int id) {
  return dynamic_cast<CFurnitureStand*>(CFurnitureMng::sharedMng()->getFurniture(id));
}

int64_t earnedSoFar(const CFurnitureStand& stand) {
  // In spite of its name, getTimeForDB() returns the seconds until the sale ends.
  const int64_t saleSeconds = std::max<int64_t>(CFurnitureData::getRewardTimeForStand(stand.getType()), 1);
  const int64_t percentLeft = std::min<int64_t>(stand.getTimeForDB() * 100 / saleSeconds, 100);
  return CFurnitureData::getAward(stand.getType()) * (100 - percentLeft) / 100;
}

}  // namespace

CIconFurnitureStand::CIconFurnitureStand(const Furniture& stand) : standId_(stand.getM_objectID()) {
  load("UI_Resources/bubble_sell.xml");
  isSaleOver_ = isOpen_ = stand.getTimeForDB() <= 0;
}

void CIconFurnitureStand::createControl(const SpriteResource& element) {
  if (element.id == "img_gold") goldPicture_ = createSprite(element.id);
  if (element.id == "img_bubble") {
    bubbleButton_ = createSpriteButton(element.id);
    bubbleButton_->setCallback({this, &CIconFurnitureStand::hideIconFurnitureStand});
    timeLabel_ = uiutil::addText(*bubbleButton_, "", 10, {61, 61, 61}, {61, 36});
    goldLabel_ = uiutil::addText(*bubbleButton_, "", 10, {138, 32, 61}, {68, 21});
  }
  if (element.id == "img_reward") {
    rewardButton_ = createSpriteButton(element.id);
    rewardButton_->setCallback({this, &CIconFurnitureStand::onTouchRewardGold});
    rewardButton_->run(createHopping());
  }
}

bool CIconFurnitureStand::belongsTo(const Furniture& stand) const { return standId_ == stand.getM_objectID(); }

void CIconFurnitureStand::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &CIconFurnitureStand::update});
  timers::callEvery(1, {this, &CIconFurnitureStand::updateLeftTime});
  updateLeftTime();
  update();
}

void CIconFurnitureStand::update() {
  const CFurnitureStand* stand = standWithId(standId_);
  if (!stand || !isLayoutComplete()) return removeFromParent();
  setPosition(stand->picturePosition() + (isSaleOver_ ? Point{-38, 19} : Point{-60, 35}));
  setVisible(isOpen_ && !isPayoutRequested_ && !PlayState::current().isFurnishingShop);
  bubbleButton_->setVisible(!isSaleOver_);
  if (goldPicture_) goldPicture_->setVisible(!isSaleOver_);
  rewardButton_->setVisible(isSaleOver_);
}

void CIconFurnitureStand::updateLeftTime() {
  const CFurnitureStand* stand = standWithId(standId_);
  if (!stand || !isLayoutComplete()) return;
  if (!isSaleOver_ && stand->getTimeForDB() <= 0) {
    timers::stop({this, &CIconFurnitureStand::hideIconFurnitureStand});
    isSaleOver_ = isOpen_ = true;
  }
  const auto [hours, minutes, seconds] = stand->getFormattedLeftTime();
  timeLabel_->setText(MakeStr("남은 시간 %2d:%2d:%2d", hours, minutes, seconds));
  const int award = CFurnitureData::getAward(stand->getType());
  goldLabel_->setText(award > 0 ? std::to_string(earnedSoFar(*stand)) + " / " + std::to_string(award) : "");
}

void CIconFurnitureStand::changeVisiblility() {
  if (isOpen_) hideIconFurnitureStand();
  else showIconFurnitureStand();
}

void CIconFurnitureStand::showIconFurnitureStand() {
  isOpen_ = true;
  constexpr float secondsOpen = 5;
  timers::callAfter(secondsOpen, {this, &CIconFurnitureStand::hideIconFurnitureStand});
}

void CIconFurnitureStand::hideIconFurnitureStand() {
  isOpen_ = false;
  timers::stop({this, &CIconFurnitureStand::hideIconFurnitureStand});
}

/// Requests the gold that the stand has earned.
void CIconFurnitureStand::onTouchRewardGold() {
  const CFurnitureStand* stand = standWithId(standId_);
  if (!stand || isPayoutRequested_) return;
  isPayoutRequested_ = true;
  ZupSendDataItem::callResetCabinet(stand->getKeyForDB());
}

void CIconFurnitureStand::onPayoutRefused() { isPayoutRequested_ = false; }
