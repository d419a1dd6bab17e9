#include "src/features/social/UIFriendList.h"

#include <algorithm>
#include <array>
#include <iterator>
#include <utility>

#include "engine/Actions.h"
#include "engine/Timers.h"
#include "src/app/ClearAtSignOut.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/isBuiltInFriend.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/PopupFriendEdit.h"
#include "src/features/social/UIFriendListDP.h"
#include "src/features/social/UIFriendSortMenu.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/features/social/friendMarks.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/features/social/visitFriend.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Adviser.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/screenHistory.h"
#include "src/ui/uiutil.h"

/// Two rows of cards. The last column may be seen in part, so that the player knows there are more.
class FriendCardList : public cUICustomScroll {
 public:
  static constexpr int rows = 2;

  FriendCardList() : cUICustomScroll({394, rows * UIFriendListDP::height}) { initScroll(5, 0, rows); }

 protected:
  float viewEnd() const override { return size().width; }
};

namespace {

constexpr Color white{255, 255, 255}, pale{236, 214, 240}, butter{255, 232, 138};

float lastScrollPosition = 0;  // where the player has left the list; it opens there again
const ClearAtSignOut atSignOut([] { lastScrollPosition = 0; });

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

bool canBeRemoved(const tFriendInfo& person) {
  return person.nKind != tFriendInfo::recommended && !isBuiltInFriend(person.nUserID);
}

/// Returns the recommended people who aren't friends yet, and then the friends in the order that the player has
/// chosen.
cFriendManager::List friendsAndRecommended() {
  constexpr size_t minFriendsToSort = 4;
  cFriendManager::List people;
  std::ranges::copy_if(friendManager().m_vRecommendFriendList, std::back_inserter(people),
                       [](const Friend& person) { return friendManager().GetFaFriendIndex(person->memberNo) < 0; });
  for (const Friend& person : friendManager().m_vFaFriendList) friendMarks::update(*person);
  if (friendManager().m_vFaFriendList.size() >= minFriendsToSort) friendManager().SortFaFriendListNew();
  std::ranges::copy(friendManager().m_vFaFriendList, std::back_inserter(people));
  return people;
}

}  // namespace

UIFriendList::UIFriendList() : tabs_(new UITabControl), list_(new FriendCardList) {
  constexpr Point listPlace{86, 16.5f}, adviserPlace{145, 16};
  load("UI_social/pirko_friend_list_1.xml");
  list_->setPosition(listPlace);
  addChild(list_);
  addChild(emptyHint_ = new Adviser(adviserPlace));
  emptyHint_->setScale(0.9f);
  showFriends();
  list_->scrollTo(lastScrollPosition);
}

void UIFriendList::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id.starts_with("tab_icon")) createSprite(id, 2);
  else if (id.starts_with("tab_")) addTab(id);
  else if (id == "btn_profile") addOwnCard(id);
  else if (id == "dp_add") addInvitation(id);
  else if (id == "friend_edit") editButton_ = addButton(id, {this, &UIFriendList::onFriendEdit});
  else
    addControl<UIFriendList>(element,
                             {{"btn_bonus", &UIFriendList::onBtnBonus}, {"btn_close", &UIFriendList::onBtnClose}});
}

void UIFriendList::addTab(const std::string& id) {
  constexpr std::array names{"내 친구", "관심 친구", "친구 요청", "랭킹"};
  constexpr Point middle{46, 13};
  const auto tab = static_cast<size_t>(id.back() - '0');
  if (tab >= names.size()) return;
  tabs_->addTab(createSpriteTabButton(id), {this, &UIFriendList::onSelectTab});
  addText(names[tab], 10, white, getPositionControl(id) + middle, {0.5f, 0.5f}, 2);
}

void UIFriendList::addOwnCard(const std::string& id) {
  constexpr int photoSize = 11;
  constexpr Point photo{3, 7.5f}, name{36.5f, 13.5f}, level{0, 52}, newSign{42, 54};
  Node* card = addButton(id, {this, &UIFriendList::onBtnProfile});
  if (!card) return;
  const auto add = [card](const std::string& image, Point at) {
    Sprite* picture = uiutil::addPicture(*card, image, "UI_social/", {});
    picture->setAnchor({0, 0});
    picture->setPosition(at);
    return picture;
  };
  photo_ = addMemberPhoto(*card, photo, platform().getMemberNo(), photoSize);
  add("Friends/frame_own", {});
  add("Friends/level", level);
  UIFriendListDP::addLevel(*card, player().getM_level(), level);
  newEntriesSign_ = add("Image_UI_GuestBook/paper_new-hd", newSign);
  uiutil::fitText(uiutil::addText(*card, Account::current().nickname, 9, white, name), 63);
}

void UIFriendList::addInvitation(const std::string& id) {
  using namespace actions;
  constexpr Point words{36.5f, 13}, plus{36.5f, 46};
  Node* card = addButton(id, {this, &UIFriendList::onBtnAddFriend});
  uiutil::addText(*card, "친구추가하기", 9, {43, 43, 43}, words);
  uiutil::addPicture(*card, "add_sign", "UI_social/Friends/", plus)
      ->run(forever(sequence({scaleTo(0.5f, 1.12f), scaleTo(0.5f, 1)})));
}

void UIFriendList::showHint() {
  constexpr Point middle{240, 8}, newSignPlace{431, 196};
  const auto count = [](int people) { return std::pair(" " + IntToStr(people) + "명", butter); };
  removeChild(hint_);
  addChild(hint_ = new Node, zAboveScript);
  uiutil::addLine(*hint_,
                  {{"친구 추가 보상을 받기 까지", pale},
                   count(friendManager().RestAddFcnt()),
                   {", 피르코 친구 초대 보상을 받기 까지", pale},
                   count(friendManager().RestInviteFcnt()),
                   {" 남았습니다.", pale}},
                  9, middle);
  const bool isPresentWaiting = friendManager().RestAddFcnt() == 0 && !friendManager().m_bAddRewardTaken.back();
  if (isPresentWaiting) uiutil::addPicture(*hint_, "paper_new-hd", "UI_social/Image_UI_GuestBook/", newSignPlace);
}

void UIFriendList::onEnter() {
  // Touches mustn't reach the shop behind the bar. The bar's own buttons and the list get them first.
  constexpr int afterList = 3;
  ZupUtility::addTargetedDelegateSafely(this, afterList - ZupUtility::getGamePopupState(), true);
  timers::every(0, {this, &UIFriendList::update});
}

void UIFriendList::onExit() { touches::remove(this); }

bool UIFriendList::touchBegan(const Touch& touch) { return containsWindowPoint(touch.point); }

void UIFriendList::update() {
  newEntriesSign_->setVisible(platform().m_guestBookNew);
  if (PlayState::current().isAnyShopInFront() && !player().isSwitchingShop) pollButtons();
}

cFriendManager::List UIFriendList::peopleOnTab() const {
  switch (tab_) {
    case friends: return friendsAndRecommended();
    case favourites: return friendManager().m_vMarkFriendList;
    case requests: return friendManager().m_vReqFriendList;
    default: return {};
  }
}

void UIFriendList::showFriends() {
  constexpr std::array emptyTexts{"아직 친구가 없어요. 친구를 추가해 보세요!",
                                  "관심 친구로 등록하면 여기에서 바로 만날 수 있어요.", "새로운 친구 요청이 없어요.",
                                  ""};
  if (tab_ == requests) platform().m_addedFriendsNew = false;
  const float scrollPosition = list_->scrollPosition();
  const auto shown = peopleOnTab();
  list_->resizeScroll(static_cast<int>(shown.size()) + FriendCardList::rows - 1);
  for (size_t i = 0; i < shown.size(); ++i) {
    auto* card = new UIFriendListDP(shown[i], isRemoving_ && canBeRemoved(*shown[i]));
    const size_t column = i / FriendCardList::rows, row = i % FriendCardList::rows;
    card->setPosition({float(column) * UIFriendListDP::width, row == 0 ? UIFriendListDP::height : 0});
    card->setCommand({this, &UIFriendList::onSelectDP});
    list_->addItem(card);
  }
  emptyHint_->say(shown.empty() ? emptyTexts[static_cast<size_t>(tab_)] : "");
  list_->scrollTo(scrollPosition);
  showHint();
}

void UIFriendList::showRequests() {
  tabs_->setTab(requests);
  onSelectTab();
}

void UIFriendList::onSelectTab() {
  if (tabs_->current() == tab_) return;
  playEffect(ZupSoundManager::click);
  if (tab_ == friends) lastScrollPosition = list_->scrollPosition();
  tab_ = tabs_->current();
  if (tab_ == ranking) {
    leaveFor(inFront::ranking);
    return ZupSendDataSocial::callTotalRanking();
  }
  setRemoving(false);
  list_->scrollTo(tab_ == friends ? lastScrollPosition : 0);
  if (tab_ != requests) return;
  emptyHint_->say("");  // the reply will show whether there are any requests
  ZupSendDataSocial::callGetAddedFriends();
}

void UIFriendList::setRemoving(bool isRemoving) {
  isRemoving_ = isRemoving;
  const char* idle = tab_ == favourites ? "friend_mark_edit-hd" : "friend_edit-hd";
  editButton_->setTexture(ZupUtility::initTexture(isRemoving ? "friend_edit_end-hd" : idle, "UI_social/NewImages/"));
  editButton_->setVisible(tab_ != requests);
  showFriends();
}

void UIFriendList::onFriendEdit() {
  playEffect(ZupSoundManager::click);
  if (isRemoving_ || tab_ == favourites) setRemoving(!isRemoving_);
  else UIFriendSortMenu::open({this, &UIFriendList::sortBy});
}

void UIFriendList::sortBy(int mode) {
  if (mode == UIFriendSortMenu::removal) return setRemoving(true);
  if (std::exchange(player().friendSortMode, mode) == mode) return;
  showFriends();
  list_->scrollTo(0);
}

void UIFriendList::onSelectDP(cUICmdTarget* card) {
  if (player().isSwitchingShop) return;
  const auto& chosen = static_cast<UIFriendListDP&>(*card);
  if (!chosen.hasCross()) return visitFriend(chosen.person());
  playEffect(ZupSoundManager::click);
  if (tab_ == favourites) ZupSendDataSocial::callDelFavoriteFriend(chosen.person().nUserID);
  else PopupFriendEdit::open(chosen.person());
}

void UIFriendList::leaveFor(int screen) {
  onBtnClose();
  screenHistory::callWhenClosed(screen, [] { callIfOpen(&HudFriends::showFriendList); });
}

void UIFriendList::onBtnAddFriend() {
  leaveFor(inFront::friendSearch);
  Screen::open(inFront::friendSearch);
}

void UIFriendList::onBtnBonus() {
  playEffect(ZupSoundManager::click);
  UIFriendAddReward::open(UIFriendAddReward::friends);
}

void UIFriendList::onBtnProfile() {
  constexpr int forFriendList = 2;
  playEffect(ZupSoundManager::click);
  ZupSendDataSocial::callGetUserProfile(platform().getMemberNo(), forFriendList);
}

void UIFriendList::resetMyProfilePic(Texture* picture) {
  if (photo_) photo_->show(picture);
}

void UIFriendList::onBtnClose() {
  playEffect(ZupSoundManager::popup);
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
}

void UIFriendList::BackToGamePlay() {
  if (tab_ == friends) lastScrollPosition = list_->scrollPosition();
  UIBase::BackToGamePlay();
}
