#include "src/features/social/UIFriendShop.h"

#include <algorithm>

#include "engine/Director.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/FurnitureKind.h"
#include "src/app/Text.h"
#include "src/app/isBuiltInFriend.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/ShopClasses.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/social/socialMessages.h"
#include "src/features/social/visitFriend.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/callIfOpen.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/shopClassPictures.h"
#include "src/ui/uiutil.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

AllCleanDataManager& cleaningService() { return *AllCleanDataManager::getInstance(); }

Friend findFriend(int64_t memberNo) { return cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(memberNo); }

/// The built-in friend isn't a real player, and can't read a guest book or receive a present.
bool isOnlyForRealPlayers(const std::string& buttonId) {
  return buttonId == "btnGuestBook" || buttonId == "btn_gift";
}

void openCashShop(int tab) {
  playEffect(ZupSoundManager::click);
  Screen::open(inFront::cashShop, {tab});
}

/// Whether a delivery of beauty products in this shop was sent back, because the owner hasn't taken it in time.
bool hasReturnedProducts() {
  return std::ranges::any_of(CFurnitureMng::sharedMng()->getM_furnitureObjectIDList(), [](const auto& piece) {
    return piece->getKind() == furniture::cabinet && piece->state == Furniture::returned;
  });
}

}  // namespace

UIFriendShop::UIFriendShop()
    : ownerMemberNo_(player().shownOwnerMemberNo), mustLeaveIfUnfriended_(findFriend(ownerMemberNo_) != nullptr) {
  load("UI_social/friend.xml");
  showHelperPhotos(true);
  updateEverySecond();
}

void UIFriendShop::createControl(const SpriteResource& element) {
  static const Buttons<UIFriendShop> buttons = {{"btn_gift", &UIFriendShop::onBtnGiftEvent},
                                                {"btn_home", &UIFriendShop::onBtnHome},
                                                {"btn_friend", &UIFriendShop::onBtnFriend},
                                                {"btnGuestBook", &UIFriendShop::onBtnGuestBook}};
  if (element.id == "img_info") addOwnerCard(element.id);
  else if (element.id == "question") addHelpButton(element.id);
  else if (element.id == "btn_clean") addCleanerButton(element.id);
  else if (element.id == "btn_profile_on")
    showPhotosButton_ = addButton(element.id, {this, &UIFriendShop::onBtnProfileOn});
  else if (element.id == "btn_profile_off")
    hidePhotosButton_ = addButton(element.id, {this, &UIFriendShop::onBtnProfileOff});
  else if (!isOnlyForRealPlayers(element.id) || !isBuiltInFriend(ownerMemberNo_)) addControl(element, buttons);
}

void UIFriendShop::addOwnerCard(const std::string& id) {
  constexpr Color white{255, 255, 255}, yellow{255, 248, 169}, sky{0, 219, 251}, mint{195, 255, 117};
  constexpr Point leftAnchor{0, 0.5f};
  constexpr float badgeHeight = 18;
  Node* card = addButton(id, {this, &UIFriendShop::onBtnOwner});
  if (!card) return;
  addMemberPhoto(*card, {12.5f, 12.5f}, ownerMemberNo_, UserPhotoSprite::width39);
  const Friend person = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(ownerMemberNo_);
  const bool hasName = person && !person->strNickName.empty();
  uiutil::fitText(uiutil::addText(*card, hasName ? person->strNickName : "이웃 샵", 12, white, {61, 50}, leftAnchor),
                  138);

  const int level = player().shownFriendLevel;
  const ShopClassData* shopClass = ShopClassManager::getInstance()->getItemByLevel(level);
  uiutil::addText(*card, "LV. " + IntToStr(level), 9, yellow, {61, 32}, leftAnchor);
  const std::string badge = shopClassPictures::badge(shopClass ? shopClass->step : 1);
  Sprite* picture = uiutil::addPicture(*card, badge, shopClassPictures::folder, {110, 33});
  picture->setScale(badgeHeight / std::max(picture->size().height, 1.f));
  uiutil::fitText(uiutil::addText(*card, shopClass ? shopClass->stepname : "", 9, sky, {122, 32}, leftAnchor), 77);
  friendshipLabel_ = uiutil::addText(*card, "", 9, mint, {77, 15}, leftAnchor);
}

void UIFriendShop::addCleanerButton(const std::string& id) {
  Node* button = addButton(id, {this, &UIFriendShop::onBtnBuyAutoTrash});
  if (button) cleaningTimeLabel_ = uiutil::addText(*button, "", 7, {255, 255, 255}, {29, 14});
}

void UIFriendShop::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &UIFriendShop::updateVisibility});
  timers::callEvery(1, {this, &UIFriendShop::updateEverySecond});
}

/// Shows the photos of helpers again, because the player may have hidden them here.
void UIFriendShop::onExit() { CCareMng::sharedMng()->setVisibleProfileBalloon(true); }

void UIFriendShop::updateVisibility() { setVisible(isFriendShopUncovered()); }

void UIFriendShop::updateEverySecond() {
  if (cleaningTimeLabel_) cleaningTimeLabel_->setText(cleaningService().buttonText());
  showFriendship();
  leaveIfPossible();
}

void UIFriendShop::showFriendship() {
  const Friend person = findFriend(ownerMemberNo_);
  if (!friendshipLabel_) return;
  // nViral is the number of friendship points.
  friendshipLabel_->setText(
      person ? MakeStr("%s  %d", ZupGameData::getViralFriendLevelName(person->nViral), person->nViral)
             : "새로운 이웃");
  uiutil::fitText(friendshipLabel_, 116);
}

/// Leads the player home if the home button was tapped, or if the owner isn't a friend any more. This is tried every
/// second, because the player can't leave while a message is open or something is being saved.
void UIFriendShop::leaveIfPossible() {
  // The built-in friend is always in the list. So if the list is empty, it hasn't arrived yet.
  const bool areFriendsKnown = !cFriendManager::GetInstance()->m_vFaFriendList.empty();
  isLeaving_ |= mustLeaveIfUnfriended_ && areFriendsKnown && !findFriend(ownerMemberNo_);
  if (isLeaving_ && PlayState::current().screenInFront == screenState) goHome();
}

void UIFriendShop::dropVisitReward(int hearts) {
  if (hearts > 0) {
    constexpr float textY = 70;  // above the cards of UIFriendQuick
    QuestBook::getInstance()->Change_Quest_Value(QuestKind::visitRewardTaken, 0, 1);
    EffectManager::addEffectVisitHeartMent({director::windowSize().width / 2, textY});
    EffectManager::dropReward(Reward::hearts, hearts, {200, 100});
  }
  const Friend person = findFriend(ownerMemberNo_);
  // nRelation is above 0 for friends on the messenger. Only their products can be saved, because a message to the
  // friend follows. savedDeliveryStatus is above 0 if the player has already saved a delivery for this friend.
  const bool canSaveProducts =
      person && !isBuiltInFriend(ownerMemberNo_) && person->nRelation > 0 && player().savedDeliveryStatus == 0;
  if (canSaveProducts && PlayState::current().screenInFront == screenState && hasReturnedProducts())
    socialMessages::askToSaveProducts(person->nUserID);
}

void UIFriendShop::showHelperPhotos(bool areShown) {
  CCareMng::sharedMng()->setVisibleProfileBalloon(areShown);
  if (showPhotosButton_) showPhotosButton_->setVisible(!areShown);
  if (hidePhotosButton_) hidePhotosButton_->setVisible(areShown);
}

void UIFriendShop::onBtnGiftEvent() {
  constexpr int presentsTab = 5;
  openCashShop(presentsTab);
}

/// Lets the cleaner sweep the shop. If the player has no cleaner now, opens the part of the cash shop that sells one.
void UIFriendShop::onBtnBuyAutoTrash() {
  constexpr int cleanersTab = 6;
  AllCleanDataManager& service = cleaningService();
  if (service.state == AllCleanDataManager::ended) return openCashShop(cleanersTab);
  // Nothing happens if it isn't known yet whether there is a cleaner, or if the cleaner was already here.
  if (service.state != AllCleanDataManager::running || service.cleaning != AllCleanDataManager::idle) return;
  playEffect(ZupSoundManager::click);
  service.cleaning = AllCleanDataManager::requested;  // CleaningController notices this and sends the cleaner
}

void UIFriendShop::onBtnHome() {
  playEffect(ZupSoundManager::click);
  isLeaving_ = true;
  leaveIfPossible();
}

void UIFriendShop::onBtnFriend() {
  playEffect(ZupSoundManager::click);
  callIfOpen(&HudFriends::showFriendList);
}

void UIFriendShop::onBtnProfileOn() {
  playEffect(ZupSoundManager::click);
  showHelperPhotos(true);
}

void UIFriendShop::onBtnProfileOff() {
  playEffect(ZupSoundManager::click);
  showHelperPhotos(false);
}

void UIFriendShop::onBtnGuestBook() {
  playEffect(ZupSoundManager::click);
  QDPopupGuestBook::open(cFriendManager::GetInstance()->visitedUserId());
}

void UIFriendShop::onBtnOwner() {
  if (isBuiltInFriend(ownerMemberNo_)) return;
  playEffect(ZupSoundManager::click);
  showProfile(ownerMemberNo_);
}
