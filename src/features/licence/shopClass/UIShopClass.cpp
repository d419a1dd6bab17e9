#include "src/features/licence/shopClass/UIShopClass.h"

#include <algorithm>
#include <array>

#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/ShopClasses.h"
#include "src/features/licence/shopClass/PopupShopClass.h"
#include "src/features/licence/shopClass/UIShopClassDP.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"

namespace {

const Screen shopClassScreen({.state = inFront::shopClasses,
                              .opensFrom = Screen::ownShop,
                              .coversShop = true,
                              .open = [](auto&) { onStartShopClass(false); }});

const ShopClassData* classAt(int level) { return ShopClassManager::getInstance()->getItemByLevel(level); }

}  // namespace

bool canOpenShopClass(int level) {
  constexpr int firstLevel = 4;
  return Screen::canOpen(inFront::shopClasses) && level >= firstLevel && classAt(level);
}

void onStartShopClass(bool hasLevelledUp, int newLevel) {
  const int level = newLevel ? newLevel : player().getM_level();
  if (!canOpenShopClass(level)) return;
  if (!Screen::show(UIShopClass::create(level, hasLevelledUp), inFront::shopClasses, ZupBaseLayer::Side::below))
    return;
  const PlayState& now = PlayState::current();
  if (!now.isStaffHintShown && !now.isInteriorMode && !now.isVisitingFriend)
    ZupUtility::getGameScene()->getGameUI()->showShopClassInfoUI();
}

UIShopClass::UIShopClass(int level, bool hasLevelledUp)
    : level_(level),
      hasLevelledUp_(hasLevelledUp),
      hasNewClass_(hasLevelledUp && classAt(level_) != classAt(level_ - 1)) {
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/shopclass_1.xml");
  addHeading("샵  등 급");
  addRoad();
}

void UIShopClass::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &UIShopClass::BackToGamePlay});
}

void UIShopClass::addRoad() {
  constexpr int sectionsInView = 1;
  road_ = new UICustomAlterScroll({480, 280});
  addChild(road_, 1);
  std::vector<UIShopClassDP*> boxes;
  for (const ShopClassData* row : ShopClassManager::getInstance()->getList()) {
    auto* box = new UIShopClassDP(*row, UIShopClassDP::shopClass);
    if (row->start <= level_ && level_ <= row->end) {
      playerClass_ = box;
      currentIndex_ = static_cast<int>(boxes.size());
    }
    boxes.push_back(box);
    if (row->skillok) boxes.push_back(new UIShopClassDP(*row, UIShopClassDP::service));
  }
  road_->initScroll(sectionsInView, static_cast<int>(boxes.size()));
  playerClass_->addMark(hasLevelledUp_ ? level_ - 1 : level_, newServiceClass() ? UIShopClassDP::serviceWidth : 0);
  float x = 0;
  for (UIShopClassDP* box : boxes) {
    box->setScale(1);  // the whole screen is already scaled
    box->setPosition({x, 0});
    x += box->getItemWidth();
    road_->addItem(box);
  }
  // The mark may start in the class before, and there may be a service between the two. The list opens where it
  // starts.
  const int sectionsBefore = hasNewClass_ + (newServiceClass() != nullptr);
  road_->showColumn(currentIndex_ - sectionsBefore);
}

const ShopClassData* UIShopClass::newServiceClass() const {
  const ShopClassData* completedClass = hasNewClass_ ? classAt(level_ - 1) : nullptr;
  return completedClass && completedClass->skillok ? completedClass : nullptr;
}

void UIShopClass::onArrived() {
  if (!hasLevelledUp_) return;
  road_->setEnable(false);
  if (const ShopClassData* serviceClass = newServiceClass())
    PopupShopClass::open(*serviceClass, [] { callIfOpen(&UIShopClass::walkToLevel); });
  else walkToLevel();
}

void UIShopClass::walkToLevel() {
  for (int i = 0; i < road_->itemCount(); ++i) static_cast<UIShopClassDP*>(road_->getItemIdx(i))->letFriendsTalk();
  playerClass_->walkMark(level_, {this, &UIShopClass::onMarkArrived});
}

void UIShopClass::onMarkArrived() {
  constexpr int arrivalSound = 183;
  playEffect(arrivalSound);
  road_->setEnable(true);
  if (newServiceClass()) road_->setAniMoveCurrentIndex(currentIndex_ - 1);
}

void UIShopClass::BackToGamePlay() {
  playEffect(ZupSoundManager::popup);
  returnToShop();
  constexpr std::array levelsWithReward{5, 7, 9, 11, 13};
  if (std::ranges::count(levelsWithReward, level_)) ZupSendData::callEventRewardList();
}
