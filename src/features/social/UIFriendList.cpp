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

/// Two rows of cards, which scroll sideways. The last visible column may be cut off at the edge, which tells the
/// player that there are more cards.
class FriendCardList : public cUICustomScroll {
 public:
  static constexpr int rows = 2, visibleColumns = 5;

  FriendCardList() : cUICustomScroll({394, rows * UIFriendListDP::height}) {
    initScroll(visibleColumns, /*itemTotal=*/0, rows);
  }

 protected:
  float viewEnd() const override { return size().width; }
};

namespace {

constexpr Color white{255, 255, 255}, pale{236, 214, 240}, butter{255, 232, 138};
constexpr int zOverTabs = 2;  // for the icons and names on the tabs

float lastScrollPosition = 0;  // how far the player had scrolled; the list opens there again
const ClearAtSignOut atSignOut([] { lastScrollPosition = 0; });

/// In the names of cFriendManager's members, "Fa" means friends in the game, "Mark" favourites, and "Req" people who
/// want to become friends.
cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

bool canBeRemoved(const tFriendInfo& person) {
  return person.nKind != tFriendInfo::recommended && !isBuiltInFriend(person.nUserID);
}

/// Returns the people whom the server recommends as new friends, and then the friends in the order that the player
/// has chosen.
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
  constexpr Point listPosition{86, 16.5f}, adviserPosition{145, 16};
  load("UI_social/pirko_friend_list_1.xml");
  list_->setPosition(listPosition);
  addChild(list_);
  addChild(emptyListHint_ = new Adviser(adviserPosition));
  emptyListHint_->setScale(0.9f);
  updateCards();
  list_->scrollTo(lastScrollPosition);
}

void UIFriendList::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id.starts_with("tab_icon")) createSprite(id, zOverTabs);
  else if (id.starts_with("tab_")) addTab(id);
  else if (id == "btn_profile") addOwnCard(id);
  else if (id == "dp_add") addFriendSearchCard(id);
  else if (id == "friend_edit") editButton_ = addButton(id, {this, &UIFriendList::onFriendEdit});
  else
    addControl<UIFriendList>(element,
                             {{"btn_bonus", &UIFriendList::onBtnBonus}, {"btn_close", &UIFriendList::onBtnClose}});
}

void UIFriendList::addTab(const std::string& id) {
  constexpr std::array names{"내 친구", "관심 친구", "친구 요청", "랭킹"};
  constexpr Point nameOffset{46, 13};
  const auto tab = static_cast<size_t>(id.back() - '0');  // the id ends with the number of the tab
  if (tab >= names.size()) return;
  tabs_->addTab(createSpriteTabButton(id), {this, &UIFriendList::onSelectTab});
  addText(names[tab], 10, white, getPositionControl(id) + nameOffset, {0.5f, 0.5f}, zOverTabs);
}

void UIFriendList::addOwnCard(const std::string& id) {
  constexpr Point photoPosition{3, 7.5f}, namePosition{36.5f, 13.5f}, levelPosition{0, 52}, newSignPosition{42, 54};
  Node* card = addButton(id, {this, &UIFriendList::onBtnProfile});
  if (!card) return;
  const auto addToCard = [card](const std::string& image, Point position) {
    Sprite* picture = uiutil::addPicture(*card, image, "UI_social/", {});
    picture->setAnchor({0, 0});
    picture->setPosition(position);
    return picture;
  };
  ownPhoto_ = addMemberPhoto(*card, photoPosition, platform().getMemberNo(), UserPhotoSprite::width67);
  addToCard("Friends/frame_own", {});
  addToCard("Friends/level", levelPosition);
  UIFriendListDP::addLevel(*card, player().getM_level(), levelPosition);
  guestBookNewsSign_ = addToCard("Image_UI_GuestBook/paper_new-hd", newSignPosition);
  uiutil::fitText(uiutil::addText(*card, Account::current().nickname, 9, white, namePosition), 63);
}

void UIFriendList::addFriendSearchCard(const std::string& id) {
  using namespace actions;
  constexpr Point captionPosition{36.5f, 13}, plusPosition{36.5f, 46};
  Node* card = addButton(id, {this, &UIFriendList::onBtnAddFriend});
  uiutil::addText(*card, "친구추가하기", 9, {43, 43, 43}, captionPosition);
  uiutil::addPicture(*card, "add_sign", "UI_social/Friends/", plusPosition)
      ->run(repeatForever(sequence({scaleTo(0.5f, 1.12f), scaleTo(0.5f, 1)})));
}

void UIFriendList::showPresentProgress() {
  constexpr Point textPosition{240, 8}, newSignPosition{431, 196};
  const auto peopleText = [](int count) { return std::pair(" " + IntToStr(count) + "명", butter); };
  removeChild(presentProgress_);
  addChild(presentProgress_ = new Node, zAboveScript);
  uiutil::addTextLine(*presentProgress_,
                      {{"친구 추가 보상을 받기 까지", pale},
                       peopleText(friendManager().RestAddFcnt()),
                       {", 피르코 친구 초대 보상을 받기 까지", pale},
                       peopleText(friendManager().RestInviteFcnt()),
                       {" 남았습니다.", pale}},
                      9, textPosition);
  // RestAddFcnt(), the number of friends that the player still needs, is 0 if a present is waiting. But it is also 0
  // after the last present was taken.
  const bool isPresentWaiting =
      friendManager().RestAddFcnt() == 0 && std::ranges::count(friendManager().m_bAddRewardTaken, false) > 0;
  if (isPresentWaiting)
    uiutil::addPicture(*presentProgress_, "paper_new-hd", "UI_social/Image_UI_GuestBook/", newSignPosition);
}

void UIFriendList::onEnter() {
  // The bar takes the touches beside its buttons and cards, because they mustn't reach the shop behind it. Lower
  // numbers get a touch first. If `state` is the inFront::State in front, buttons have -state, and the list of cards
  // has 2 - state. So the bar comes last.
  constexpr int priorityAfterList = 3;
  ZupUtility::addTargetedDelegateSafely(this, priorityAfterList - ZupUtility::getGamePopupState(), /*swallows=*/true);
  timers::callEvery(timers::eachFrame, {this, &UIFriendList::update});
}

void UIFriendList::onExit() { touches::removeHandler(this); }

bool UIFriendList::touchBegan(const Touch& touch) { return containsWindowPoint(touch.point); }

void UIFriendList::update() {
  guestBookNewsSign_->setVisible(platform().m_guestBookNew);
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

void UIFriendList::updateCards() {
  constexpr std::array emptyTexts{"아직 친구가 없어요. 친구를 추가해 보세요!",
                                  "관심 친구로 등록하면 여기에서 바로 만날 수 있어요.", "새로운 친구 요청이 없어요.",
                                  ""};
  if (tab_ == requests) platform().m_addedFriendsNew = false;  // the player sees the new requests now
  const float scrollPosition = list_->scrollPosition();
  const auto people = peopleOnTab();
  // Rounded up, because resizeScroll() only counts full columns.
  list_->resizeScroll(static_cast<int>(people.size()) + FriendCardList::rows - 1);
  for (size_t i = 0; i < people.size(); ++i) {
    auto* card = new UIFriendListDP(people[i], isInRemovalMode_ && canBeRemoved(*people[i]));
    const size_t column = i / FriendCardList::rows, row = i % FriendCardList::rows;
    card->setPosition({float(column) * UIFriendListDP::width, row == 0 ? UIFriendListDP::height : 0});
    card->setCommand({this, &UIFriendList::onSelectDP});
    list_->addItem(card);
  }
  emptyListHint_->say(people.empty() ? emptyTexts[static_cast<size_t>(tab_)] : "");
  list_->scrollTo(scrollPosition);
  showPresentProgress();
}

void UIFriendList::showRequests() {
  tabs_->setTab(requests);
  onSelectTab();
}

void UIFriendList::onSelectTab() {
  if (tabs_->currentIndex() == tab_) return;
  playEffect(ZupSoundManager::click);
  if (tab_ == friends) lastScrollPosition = list_->scrollPosition();
  tab_ = tabs_->currentIndex();
  if (tab_ == ranking) {
    closeUntilReturnFrom(inFront::ranking);
    return ZupSendDataSocial::callTotalRanking();  // the ranking opens when the reply comes
  }
  setRemovalMode(false);  // also shows the people on the new tab
  list_->scrollTo(tab_ == friends ? lastScrollPosition : 0);
  if (tab_ != requests) return;
  emptyListHint_->say("");  // the reply will show whether there are any requests
  ZupSendDataSocial::callGetAddedFriends();
}

void UIFriendList::setRemovalMode(bool isRemoving) {
  isInRemovalMode_ = isRemoving;
  const char* normalPicture = tab_ == favourites ? "friend_mark_edit-hd" : "friend_edit-hd";
  editButton_->setTexture(
      ZupUtility::initTexture(isRemoving ? "friend_edit_end-hd" : normalPicture, "UI_social/NewImages/"));
  editButton_->setVisible(tab_ != requests);
  updateCards();
}

/// Called when the player taps the button for editing the list. It opens the menu for sorting and removing, or ends
/// the removal. The favourites can't be sorted, so on their tab it starts the removal at once.
void UIFriendList::onFriendEdit() {
  playEffect(ZupSoundManager::click);
  if (isInRemovalMode_ || tab_ == favourites) setRemovalMode(!isInRemovalMode_);
  else UIFriendSortMenu::open({this, &UIFriendList::onSortMenuChosen});
}

void UIFriendList::onSortMenuChosen(int choice) {
  if (choice == UIFriendSortMenu::removeFriends) return setRemovalMode(true);
  if (std::exchange(player().friendListOrder, choice) == choice) return;
  updateCards();
  list_->scrollTo(0);
}

void UIFriendList::onSelectDP(cUICmdTarget* card) {
  if (player().isSwitchingShop) return;
  const auto& chosen = static_cast<UIFriendListDP&>(*card);
  if (!chosen.removesOnTap()) return visitFriend(chosen.person());
  playEffect(ZupSoundManager::click);
  if (tab_ == favourites) ZupSendDataSocial::callDelFavoriteFriend(chosen.person().nUserID);
  else PopupFriendEdit::askToDelete(chosen.person());
}

void UIFriendList::closeUntilReturnFrom(int screen) {
  onBtnClose();
  screenHistory::callWhenClosed(screen, [] { callIfOpen(&HudFriends::showFriendList); });
}

void UIFriendList::onBtnAddFriend() {
  closeUntilReturnFrom(inFront::friendSearch);
  Screen::open(inFront::friendSearch);
}

void UIFriendList::onBtnBonus() {
  playEffect(ZupSoundManager::click);
  UIFriendAddReward::open(UIFriendAddReward::friends);
}

void UIFriendList::onBtnProfile() {
  playEffect(ZupSoundManager::click);
  ZupSendDataSocial::callGetUserProfile(platform().getMemberNo(), ZupSendDataSocial::forOwnCard);
}

void UIFriendList::resetMyProfilePic(Texture* picture) {
  if (ownPhoto_) ownPhoto_->show(picture);
}

void UIFriendList::onBtnClose() {
  playEffect(ZupSoundManager::openedOrClosed);
  callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
}

void UIFriendList::BackToGamePlay() {
  if (tab_ == friends) lastScrollPosition = list_->scrollPosition();
  UIBase::BackToGamePlay();
}
