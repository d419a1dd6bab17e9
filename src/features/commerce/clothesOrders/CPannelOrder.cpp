#include "src/features/commerce/clothesOrders/CPannelOrder.h"

#include <algorithm>
#include <array>

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/clothesOrders/ZupSendDataOrders.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/uiutil.h"

namespace {

/// Opens the screen for ordering clothes. Does nothing unless the player is in a friend's shop.
void openInFriendShop() {
  const PlayState& playState = PlayState::current();
  if (!playState.isVisitingFriend || playState.screenInFront != inFront::friendShop) return;
  constexpr int allOrders = 0;
  ZupSendData::callOrderListR(allOrders);  // the orders from friends
  ZupSendData::callOrderListO();           // the player's own orders
  Screen::show<CPannelOrder>();
  // Asks the server which clothes the player can order from this friend.
  ZupSendData::callOrderable(std::to_string(player().userId()), player().shownOwnerUserId);
}

const Screen clothesOrderScreen({.state = inFront::clothesOrder, .coversShop = true, .open = [](auto&) {
                                   openInFriendShop();
                                 }});

constexpr std::array gOrderCategory{"전체", "상의", "하의", "원피스", "신발", "잡화"};

/// The number of orders that aren't finished, both those that the player has placed and those from friends.
int TotalOrderCount() {
  constexpr int lastOpenState = 3;  // orders with a higher state are finished
  const auto countOpen = [](const Rows& orders) {
    return std::ranges::count_if(
        orders, [](const Row& order) { return ZupUtility::valueForKeyInt("OrderState", order) <= lastOpenState; });
  };
  return static_cast<int>(countOpen(player().ownClothesOrders) + countOpen(player().receivedClothesOrders));
}

}  // namespace

CPannelOrder::CPannelOrder() : tabs_(new UITabControl) {
  playEffect(ZupSoundManager::openedOrClosed);
  constexpr Color white{255, 255, 255};
  load("UI_Resources/clothes_order.xml");
  addHeading("의 상 주 문");
  countLabel_ = addText("", 10, white, {373, 301});
  addText("여기는 머리 전문이에요.", 11, textColors::brown, {322, 128});
  addText("옷은 제가 입은 것뿐이에요!", 11, textColors::brown, {322, 108});
  tabs_->initTab(0);
}

void CPannelOrder::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &CPannelOrder::BackToGamePlay});
  else addTab(element);
}

void CPannelOrder::addTab(const SpriteResource& element) {
  const char* name = gOrderCategory.at(tabs_->size());
  tabs_->addTab(createSpriteTabButton(element.id, name, 11, {}), {this, &CPannelOrder::onTabTapped});
}

void CPannelOrder::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &CPannelOrder::showCount});  // the orders may arrive later
  showCount();
}

void CPannelOrder::showCount() {
  constexpr int maxOrders = 30;
  countLabel_->setText(MakeStr("의상 주문 횟수 :  %d / %d", TotalOrderCount(), maxOrders));
}

void CPannelOrder::onTabTapped() { playEffect(ZupSoundManager::click); }

void CPannelOrder::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  returnToShop();
}
