#include "src/features/commerce/collections/UICollectItem.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Touches.h"
#include "src/app/Text.h"
#include "src/app/isBuiltInFriend.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/commerce/collections/CollectionGauge.h"
#include "src/features/commerce/collections/UICollectItemDP.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "/UI_Resources/Image_UI_Collection";

const Screen collectionScreen({.state = inFront::collections,
                               .opensFrom = Screen::ownShop,
                               .coversShop = true,
                               .open = [](const Screen::Arguments& arguments) {  // the number of a collection
                                 Screen::show<UICollectItem>(arguments[0]);
                               }});

int collectedAmount(const CollectData& collection) {
  const auto* owned = CollectInven::getInstance()->get(collection.num);
  return owned ? owned->amount : 0;
}

}  // namespace

UICollectItem* UICollectItem::create(int collectionNumber) {
  const CollectData* row = CollectDataManager::getInstance()->getItemByID(collectionNumber);
  return row ? new UICollectItem(*row) : nullptr;
}

UICollectItem::UICollectItem(const CollectData& collection) : collection_(collection) {
  playEffect(ZupSoundManager::openedOrClosed);
  const auto runningCollections = CollectDataManager::getInstance()->getListCollect();
  if (const auto current = std::ranges::find(runningCollections, &collection); current != runningCollections.end()) {
    if (current != runningCollections.begin()) previousCollection_ = current[-1];
    if (current + 1 != runningCollections.end()) nextCollection_ = current[1];
  }
  load("UI_Resources/collection_all.xml");
  addTexts();
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  gauge_ = new CollectionGauge("내 " + collection.item, "icon_" + std::to_string(collection.num) + ".png");
  gauge_->setPosition({4, 3});
  addChild(gauge_, 1);
  loadBox();
}

void UICollectItem::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const std::string number = std::to_string(collection_.num);
  if (id == "bg_content") addCollectionPicture(id, "bg_" + number + ".png");
  else if (id == "bg_title") addCollectionPicture(id, "collection_" + number + "_title_bg.png");
  else if (id == "btn_pirko") addAskFriendsButton(id);
  else if (id == "btn_arrowL") addArrow(id, previousCollection_, &UICollectItem::openPreviousCollection);
  else if (id == "btn_arrowR") addArrow(id, nextCollection_, &UICollectItem::openNextCollection);
  else addControl<UICollectItem>(element, {{"btn_close", &UICollectItem::BackToGamePlay}});
}

void UICollectItem::addCollectionPicture(const std::string& id, const std::string& file) {
  addChild(
      new CDownloadObjIcon({.folder = folder, .file = file, .position = getPositionControl(id), .anchor = {0, 0}}));
}

void UICollectItem::addAskFriendsButton(const std::string& id) {
  constexpr Point textPosition{60, 16.5f};
  Node* button = addButton(id, {this, &UICollectItem::onAskFriends});
  uiutil::fitText(uiutil::addText(*button, collection_.ui_button, 11, textColors::caption, textPosition), 72);
}

/// Adds an arrow that leads to another collection, if there is one.
void UICollectItem::addArrow(const std::string& id, const CollectData* target, void (UICollectItem::*onTapped)()) {
  using namespace actions;
  constexpr float moveSeconds = 0.35f, distance = 3;
  if (!target) return;
  const Point step{target == nextCollection_ ? distance : -distance, 0};
  if (Node* arrow = addButton(id, {this, onTapped}))
    arrow->run(repeatForever(sequence({moveBy(moveSeconds, step), moveBy(moveSeconds, step * -1)})));
}

void UICollectItem::addTexts() {
  constexpr Color butter{255, 248, 202}, rose{201, 42, 114};
  const bool hasArrows = previousCollection_ || nextCollection_;
  const Point titlePosition{hasArrows ? 145.f : 10.f, 303.5f}, anchor{hasArrows ? 0.5f : 0, 0.5f};
  uiutil::fitText(addText(collection_.title, 17, butter, titlePosition, anchor), 205);
  uiutil::fitText(addText(collection_.subject, 11, textColors::brown, {268, 265}), 195);
  const int lastDay = collection_.end % 10000;  // month and day as MMDD
  addText(MakeStr("%d월 %d일까지 교환할 수 있어요", lastDay / 100, lastDay % 100), 9, rose, {268, 248});
}

void UICollectItem::loadBox() {
  constexpr int columns = 3;
  constexpr Point firstCard{113, 119}, cardDistance{121, -114};
  for (const auto& card : rewardCards_) removeChild(card);
  rewardCards_.clear();
  const int count = collectedAmount(collection_);
  for (int rewardIndex = 0; rewardIndex < static_cast<int>(collection_.reward.size()); ++rewardIndex) {
    if (collection_.reward[rewardIndex] < 0 || collection_.rewardvalue[rewardIndex] < 0)
      continue;  // the table has no reward here
    auto* card = new UICollectItemDP(collection_, rewardIndex, count >= collection_.rewardvalue[rewardIndex]);
    card->setPosition(firstCard + Point{cardDistance.x * static_cast<float>(rewardIndex % columns),
                                        cardDistance.y * static_cast<float>(rewardIndex / columns)});
    addChild(card, 2);
    rewardCards_.push_back(card);
  }
  gauge_->setCount(count);
}

void UICollectItem::onArrived() { ZupSendDataSocial::callGetCollectItem(); }

void UICollectItem::BackToGamePlay() {
  playEffect(ZupSoundManager::bookClosed);
  returnToShop();
}

/// Opens the list of people whom the player can ask for things. These are the player's friends in the game, and those
/// friends on the messenger who play the game, too. Friends who are built into the game are left out, because the
/// player can't write to them.
void UICollectItem::onAskFriends() {
  playEffect(ZupSoundManager::openedOrClosed);
  cFriendManager& friends = *cFriendManager::GetInstance();
  friends.m_vNotAddFriendList.clear();  // the people whom the next screen lists
  std::ranges::copy_if(friends.m_vFaFriendList, std::back_inserter(friends.m_vNotAddFriendList),
                       [](const Friend& person) { return !isBuiltInFriend(person->memberNo); });
  std::ranges::copy_if(friends.m_vNotFaFriendList, std::back_inserter(friends.m_vNotAddFriendList),
                       [](const Friend& person) { return person->nKind == tFriendInfo::messengerPlayer; });
  popAddRequest();
}

void UICollectItem::popAddRequest() {
  constexpr int collectionTab = 2;  // UIFriendAdd::collection
  Screen::openWithReturn(inFront::friendSearch, {collectionTab, collection_.num});
}

void UICollectItem::openCollection(const CollectData& other, Side entrySide) {
  returnToShop();
  Screen::show(new UICollectItem(other), screenState, entrySide);
  // A new screen ignores quick taps at first. This one accepts them, because the player may tap an arrow several
  // times.
  touches::stopIgnoringHastyTaps();
}
