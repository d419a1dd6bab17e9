#include "src/features/social/finding/UIFriendAdd.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/Collections.h"
#include "src/features/social/finding/UIFriendAddDP.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/features/social/finding/UIFriendFindDp.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, grey{133, 133, 133}, honey{255, 226, 130}, plum{110, 46, 132};

/// The arguments are the tab and, for the tab `collection`, the number of the collection.
const Screen searchScreen({.state = inFront::friendSearch,
                           .coversShop = true,
                           .open = [](const Screen::Arguments& arguments) {
                             Screen::show<UIFriendAdd>(arguments[0], arguments[1]);
                             playEffect(ZupSoundManager::click);
                           }});

constexpr unsigned tabBit(UIFriendAdd::Tab tab) { return 1u << tab; }

/// Returns on which tabs this element of the layout script is shown, with one bit for each tab.
unsigned tabsShowing(const std::string& id) {
  using enum UIFriendAdd::Tab;
  if (id == "sp_scene" || id == "sp_bonus_bubble") return tabBit(messenger) | tabBit(collection);
  if (id == "sp_count" || id == "btn_bonus") return tabBit(messenger);
  return tabBit(nickname);
}

}  // namespace

UIFriendAdd::UIFriendAdd(int tab, int collectionNumber)
    : tab_(tab),
      collection_(CollectDataManager::getInstance()->getItemByID(collectionNumber)),
      tabs_(new UITabControl) {
  load("UI_social/pirko_friend_find_1default.xml");
  tabs_->initTab(tab == nickname ? 1 : 0);  // the first tab is for the messenger or for a collection
  addTexts();
  resetDPList();
}

void UIFriendAdd::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const auto addPart = [&](Node* part) { tabElements_.emplace_back(part, tabsShowing(id)); };
  const bool isSearchTab = id == "tab_1" || id == "tab_bg1" || id == "tab_icon1";
  if (tab_ == collection && isSearchTab) return;
  if (id == "btn_close") addButton(id, {this, &UIFriendAdd::BackToGamePlay});
  else if (id == "btn_bonus") addPart(addButton(id, {this, &UIFriendAdd::onBtnBonus}, "    초대 선물 보기"));
  else if (id == "btn_find") addPart(addButton(id, {this, &UIFriendAdd::onBtnSendFind}, "친구찾기", 11, white));
  else if (id == "tab_0" || id == "tab_1") addTab(id);
  else if (id == "img_bg" || id.starts_with("tab_")) createSprite(id);
  else if (id != "sp_nobody") addPart(createSprite(id));
}

void UIFriendAdd::addTab(const std::string& id) {
  const char* caption = id == "tab_0" ? "피르코톡 친구" : "친구 찾기";
  const Point captionPosition = getPositionControl(id) + Point{60, 15};
  addText(caption, 10, grey, captionPosition, {0.5f, 0.5f}, 0);
  cUIButtonTab* tab = createSpriteTabButton(id);
  if (!tab) return;
  tabs_->addTab(tab, {this, &UIFriendAdd::onSelectTab});
  // The spaces leave room for the icon.
  tab->setLableString("     " + std::string(caption), 11, white);
}

void UIFriendAdd::addTexts() {
  addHeading("친 구 추 가");
  const auto add = [&](Label* label, unsigned tabs) {
    tabElements_.emplace_back(label, tabs);
    return label;
  };
  balloonText_ = new Label("", fontFile, 10, {116, 0}, fonts::Align::centre, plum);
  balloonText_->setPosition({78, 222});
  addChild(add(balloonText_, tabBit(messenger) | tabBit(collection)), zAboveScript);
  add(addText("오늘 남은 메시지", 9, white, {40, 64}, {0, 0.5f}), tabBit(messenger));
  messagesLeftLabel_ = add(addText("", 11, honey, {135, 64}, {1, 0.5f}), tabBit(messenger));
  if (tab_ == collection && collection_)
    addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection",
                                   .file = "icon_" + std::to_string(collection_->num) + ".png",
                                   .position = {78, 44},
                                   .scale = 1.6f}),
             zAboveScript);
  resetAddFriendCount();
}

// What the tabs show

void UIFriendAdd::resetDPList() {
  for (const auto& [part, tabs] : tabElements_)
    if (part) part->setVisible(tabs & 1u << tab_);
  // The last text is for a collection that the table doesn't contain.
  balloonText_->setText(tab_ != collection ? "친구를 초대하고\n선물도 받아 가세요!"
                        : collection_      ? collection_->notice
                                      : "친구를 선택해주세요. 쿠폰은 친구도 받고, 나도 받아요.");
  showTextField(tab_ == nickname);
  if (tab_ == nickname) return ClearMessage(howToSearch);
  ResetScrollView();
  setDPList();
}

void UIFriendAdd::ResetScrollView() {
  removeChild(list_);
  removeChild(emptyPicture_);
  emptyPicture_ = nullptr;
  const bool isSearch = tab_ == nickname;
  list_ = new cUITextScroll(isSearch ? Size{464, 187} : Size{319, 246});
  list_->initScroll(isSearch ? UIFriendFindDp::cardHeight : UIFriendAddDP::cardHeight, isSearch ? 1 : 2);
  list_->setPosition(isSearch ? Point{8, 61} : Point{156, 4});
  addChild(list_, 5);
}

/// Fills the list with the people of the current tab. m_vNotFaFriendList has the people who are only friends on the
/// messenger, and m_vNotAddFriendList the players who can be asked for things of a collection.
void UIFriendAdd::setDPList() {
  cFriendManager& friendManager = *cFriendManager::GetInstance();
  friendManager.SortNotFaFriendList();
  if (tab_ == nickname) {
    for (const Friend& person : friendManager.m_vSearchFriendList) addCard(new UIFriendFindDp(person));
  } else if (tab_ == messenger) {
    for (const Friend& person : friendManager.m_vNotFaFriendList)
      if (person->nKind == tFriendInfo::messenger || person->nKind == tFriendInfo::messengerPlayer)
        addCard(new UIFriendAddDP(person, nullptr));
  } else {
    friendManager.SortNotAddFriendList();
    for (const Friend& person : friendManager.m_vNotAddFriendList)
      // Only friends on the messenger can be asked, because the request is a message there.
      if (person->nRelation != 0) addCard(new UIFriendAddDP(person, collection_));
    for (const Friend& person : friendManager.m_vNotFaFriendList)
      if (person->nKind == tFriendInfo::messenger) addCard(new UIFriendAddDP(person, collection_));
  }
  if (list_->itemCount() == 0 && tab_ != nickname) showEmptyList("피르코톡에 새 친구가 생기면 여기에 나타나요.");
}

void UIFriendAdd::addCard(FriendCard* card) {
  const int index = list_->itemCount(), columns = tab_ == nickname ? 1 : 2;
  card->setPosition({card->getItemWidth() * static_cast<float>(index % columns),
                     list_->size().height - card->getItemHeight() * static_cast<float>(index / columns + 1)});
  card->setCommand({this, &UIFriendAdd::onSelectDP});
  list_->addItem(card);
}

void UIFriendAdd::resetAddFriendCount() {
  constexpr int messagesPerDay = 30;
  messagesLeftLabel_->setText(MakeStr("%d개", std::max(messagesPerDay - player().getMsgTodayPirkoFriends(), 0)));
}

void UIFriendAdd::ClearMessage(int hint) {
  if (tab_ != nickname) return;
  showEmptyList(hint == tooShort   ? "최소 2글자 이상 입력해야 친구를 찾을 수 있어요."
                : hint == notFound ? "친구를 찾지 못했습니다.다시 한 번 찾아보세요."
                                   : "친구 닉네임을 입력해서 친구를 찾아보세요!");
}

void UIFriendAdd::showEmptyList(const std::string& text) {
  ResetScrollView();
  emptyPicture_ = createSprite("sp_nobody");
  if (!emptyPicture_) return;
  const Point textPosition{emptyPicture_->size().width / 2, -14};
  uiutil::addText(*emptyPicture_, text, 12, plum, textPosition);
  if (tab_ != nickname) emptyPicture_->setPosition(emptyPicture_->position() + Point{74, 0});
}

// What the player touches

void UIFriendAdd::onSelectTab() {
  if (tab_ == collection || tab_ == tabs_->currentIndex()) return;
  tab_ = tabs_->currentIndex();
  playEffect(ZupSoundManager::click);
  resetDPList();
}

void UIFriendAdd::onSelectDP(cUICmdTarget* card) {
  chosenCard_ = static_cast<FriendCard*>(card);
  chosenCard_->onBtnAddFriend({this, &UIFriendAdd::hideAddBtn});
}

void UIFriendAdd::onBtnBonus() {
  playEffect(ZupSoundManager::click);
  UIFriendAddReward::open(UIFriendAddReward::invitations);
}

void UIFriendAdd::onBtnSendFind() {
  playEffect(ZupSoundManager::textSent);
  platform().SendSearchNickname();
}

void UIFriendAdd::showTextField(bool isShown) {
  const bool isOpen = platform().getEditStep() == ZMPManager::editFriendSearch;
  if (isShown == isOpen) return;
  platform().setEditStep(isShown ? ZMPManager::editFriendSearch : ZMPManager::editNone);
  isShown ? platform().OpenKeyBoardFindFriend() : platform().CloseKeyBoard();
}

// Results of adding and searching

void UIFriendAdd::hideAddBtn() {
  if (chosenCard_) chosenCard_->setTextureBtn();  // turns the button grey
}

void UIFriendAdd::makeAddButtonUsable() {
  if (chosenCard_) chosenCard_->setButtonUsable(true);
}

/// The people whom the last search has found stay in the list, because they can still be added.
void UIFriendAdd::onSearchStarted() {
  if (emptyPicture_) ClearMessage(howToSearch);
}

void UIFriendAdd::onBtnFind(bool isFound) {
  if (tab_ != nickname) return;  // the player has chosen another tab meanwhile
  if (!isFound) return ClearMessage(notFound);
  ResetScrollView();
  setDPList();
}

void UIFriendAdd::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  returnToShop();
}

void UIFriendAdd::onExit() {
  showTextField(false);
  UIBase::onExit();
}
