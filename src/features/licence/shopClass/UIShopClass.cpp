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
#include "src/play/hud/GameSceneUI.h"
#include "src/play/tellScreen.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"

namespace {

const Screen shopClasses({.state = inFront::shopClasses, .from = Screen::shop, .coversShop = true, .open = [](auto&) {
                            onStartShopClass(false);
                          }});

const ShopClassData* classAt(int level) { return ShopClassManager::getInstance()->getItemByLevel(level); }

}  // namespace

bool opensShopClass(int level) {
  constexpr int firstLevel = 4;
  return Screen::canOpen(inFront::shopClasses) && level >= firstLevel && classAt(level);
}

void onStartShopClass(bool hasRisen, int newLevel) {
  const int level = newLevel ? newLevel : player().getM_level();
  if (!opensShopClass(level)) return;
  if (!Screen::show(UIShopClass::create(level, hasRisen), inFront::shopClasses, ZupBaseLayer::Side::below)) return;
  const PlayState& now = PlayState::current();
  if (!now.isPlayInfoShown && !now.isInteriorMode && !now.isVisitingFriend)
    ZupUtility::getGameScene()->getGameUI()->showShopClassInfoUI();
}

UIShopClass::UIShopClass(int level, bool hasRisen)
    : level_(level), hasRisen_(hasRisen), hasLeftClass_(hasRisen && classAt(level_) != classAt(level_ - 1)) {
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/shopclass_1.xml");
  addHeading("샵  등 급");
  addRoad();
}

void UIShopClass::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &UIShopClass::BackToGamePlay});
}

void UIShopClass::addRoad() {
  constexpr int inView = 1;
  road_ = new UICustomAlterScroll({480, 280});
  addChild(road_, 1);
  std::vector<UIShopClassDP*> boxes;
  for (const ShopClassData* row : ShopClassManager::getInstance()->getList()) {
    auto* box = new UIShopClassDP(*row, UIShopClassDP::shops);
    if (row->start <= level_ && level_ <= row->end) {
      home_ = box;
      current_ = static_cast<int>(boxes.size());
    }
    boxes.push_back(box);
    if (row->skillok) boxes.push_back(new UIShopClassDP(*row, UIShopClassDP::service));
  }
  road_->initScroll(inView, static_cast<int>(boxes.size()));
  home_->addMark(hasRisen_ ? level_ - 1 : level_, newService() ? UIShopClassDP::serviceWidth : 0);
  float x = 0;
  for (UIShopClassDP* box : boxes) {
    box->setScale(1);  // the whole screen is already scaled
    box->setPosition({x, 0});
    x += box->getItemWidth();
    road_->addItem(box);
  }
  // The mark may start in the class before, and there may be a service between the two. The list opens where it
  // starts.
  const int behind = hasLeftClass_ + (newService() != nullptr);
  road_->showColumn(current_ - behind);
}

const ShopClassData* UIShopClass::newService() const {
  const ShopClassData* left = hasLeftClass_ ? classAt(level_ - 1) : nullptr;
  return left && left->skillok ? left : nullptr;
}

void UIShopClass::onArrived() {
  if (!hasRisen_) return;
  road_->setEnable(false);
  if (const ShopClassData* opened = newService())
    PopupShopClass::open(*opened, [] { tellScreen(&UIShopClass::walk); });
  else walk();
}

void UIShopClass::walk() {
  for (int i = 0; i < road_->itemCount(); ++i) static_cast<UIShopClassDP*>(road_->getItemIdx(i))->letFriendsTalk();
  home_->walkMark(level_, {this, &UIShopClass::celebrate});
}

void UIShopClass::celebrate() {
  constexpr int hasArrived = 183;
  playEffect(hasArrived);
  road_->setEnable(true);
  if (newService()) road_->setAniMoveCurrentIndex(current_ - 1);
}

void UIShopClass::BackToGamePlay() {
  playEffect(ZupSoundManager::popup);
  returnToShop();
  constexpr std::array levelsWithReward{5, 7, 9, 11, 13};
  if (std::ranges::count(levelsWithReward, level_)) ZupSendData::callEventRewardList();
}
