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
                              .open = [](auto&) { onStartShopClass(/*hasLevelledUp=*/false); }});

const ShopClassData* classAtLevel(int level) { return ShopClassManager::getInstance()->getItemByLevel(level); }

}  // namespace

bool canOpenShopClass(int level) {
  constexpr int minLevel = 4;
  return Screen::canOpen(inFront::shopClasses) && level >= minLevel && classAtLevel(level);
}

void onStartShopClass(bool hasLevelledUp, int newLevel) {
  const int level = newLevel ? newLevel : player().getM_level();
  if (!canOpenShopClass(level)) return;
  if (!Screen::show(UIShopClass::create(level, hasLevelledUp), inFront::shopClasses, ZupBaseLayer::Side::below))
    return;
  // A panel at the top shows the shop's class for some seconds. The hint about new staff uses the same place.
  const PlayState& playState = PlayState::current();
  if (!playState.isStaffHintShown && !playState.isFurnishingShop && !playState.isVisitingFriend)
    ZupUtility::getGameScene()->getGameUI()->showShopClassInfoUI();
}

UIShopClass::UIShopClass(int level, bool hasLevelledUp)
    : level_(level),
      hasLevelledUp_(hasLevelledUp),
      hasReachedNewClass_(hasLevelledUp && classAtLevel(level_) != classAtLevel(level_ - 1)) {
  playEffect(ZupSoundManager::openedOrClosed);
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
  std::vector<UIShopClassDP*> sections;
  for (const ShopClassData* row : ShopClassManager::getInstance()->getList()) {
    auto* section = new UIShopClassDP(*row, UIShopClassDP::shopClass);
    if (row->start <= level_ && level_ <= row->end) {
      playerSection_ = section;
      playerSectionIndex_ = static_cast<int>(sections.size());
    }
    sections.push_back(section);
    // Some classes are followed by a new service.
    if (row->skillok) sections.push_back(new UIShopClassDP(*row, UIShopClassDP::service));
  }
  road_->initScroll(sectionsInView, static_cast<int>(sections.size()));
  // After a new level, the mark still stands at the level before, and walks on later.
  playerSection_->addMark(hasLevelledUp_ ? level_ - 1 : level_,
                          classBeforeNewService() ? UIShopClassDP::serviceWidth : 0);
  float x = 0;
  for (UIShopClassDP* section : sections) {
    section->setScale(1);  // the whole screen is already scaled
    section->setPosition({x, 0});
    x += section->getItemWidth();
    road_->addItem(section);
  }
  // The list opens at the section where the player's mark starts. With a new class, that is the previous class, and a
  // new service may stand between both classes.
  const int sectionsBefore = hasReachedNewClass_ + (classBeforeNewService() != nullptr);
  road_->showColumn(playerSectionIndex_ - sectionsBefore);
}

const ShopClassData* UIShopClass::classBeforeNewService() const {
  const ShopClassData* completedClass = hasReachedNewClass_ ? classAtLevel(level_ - 1) : nullptr;
  return completedClass && completedClass->skillok ? completedClass : nullptr;
}

void UIShopClass::onArrived() {
  if (!hasLevelledUp_) return;
  road_->setEnable(false);
  if (const ShopClassData* serviceClass = classBeforeNewService())
    PopupShopClass::open(*serviceClass, [] { callIfOpen(&UIShopClass::walkToLevel); });
  else walkToLevel();
}

void UIShopClass::walkToLevel() {
  for (int i = 0; i < road_->itemCount(); ++i) static_cast<UIShopClassDP*>(road_->getItemIdx(i))->letFriendsTalk();
  playerSection_->walkMark(level_, {this, &UIShopClass::onMarkArrived});
}

void UIShopClass::onMarkArrived() {
  constexpr int arrivalSound = 183;
  playEffect(arrivalSound);
  road_->setEnable(true);
  if (classBeforeNewService()) road_->setAniMoveCurrentIndex(playerSectionIndex_ - 1);  // glides to the new service
}

void UIShopClass::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
  // On these levels, the game asks the player for a review. But first it asks the server whether the player has
  // already got the reward for a review.
  constexpr std::array levelsWithReview{5, 7, 9, 11, 13};
  if (std::ranges::count(levelsWithReview, level_)) ZupSendData::callEventRewardList();
}
