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

void openAtFriends() {
  const PlayState& now = PlayState::current();
  if (!now.isVisitingFriend || now.popupState != inFront::friendShop) return;
  ZupSendData::callOrderListR(0);
  ZupSendData::callOrderListO();
  Screen::show<CPannelOrder>();
  ZupSendData::callOrderable(std::to_string(player().userId()), player().shownUserId);
}

const Screen order({.state = inFront::clothesOrder, .coversShop = true, .open = [](auto&) { openAtFriends(); }});

struct Category {
  const char* name;
  const char* missing;
};
constexpr std::array<Category, 6> gOrderCategory{{{"전체", "의상이"},
                                                  {"상의", "상의가"},
                                                  {"하의", "하의가"},
                                                  {"원피스", "원피스가"},
                                                  {"신발", "신발이"},
                                                  {"잡화", "잡화가"}}};

/// Orders that are still being dealt with, given or received.
int TotalOrderCount() {
  constexpr int lastOpenState = 3;
  const auto countOpen = [](const Rows& orders) {
    return std::ranges::count_if(
        orders, [](const Row& order) { return ZupUtility::valueForKeyInt("OrderState", order) <= lastOpenState; });
  };
  return static_cast<int>(countOpen(player().orderListO) + countOpen(player().orderListR));
}

}  // namespace

CPannelOrder::CPannelOrder() : tabs_(new UITabControl) {
  playEffect(ZupSoundManager::popup);
  constexpr Color white{255, 255, 255};
  load("UI_Resources/clothes_order.xml");
  addHeading("의 상 주 문");
  count_ = addText("", 10, white, {373, 301});
  nothing_ = addText("", 11, ink::brown, {322, 128});
  addText("다음에 또 놀러 오세요!", 11, ink::brown, {322, 108});
  tabs_->initTab(0);
  ShowCategory();
}

void CPannelOrder::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &CPannelOrder::BackToGamePlay});
  else addCategory(element);
}

void CPannelOrder::addCategory(const SpriteResource& element) {
  const Category& category = gOrderCategory.at(tabs_->size());
  tabs_->addTab(createSpriteTabButton(element.id, category.name, 11, {}), {this, &CPannelOrder::onCategory});
}

void CPannelOrder::onEnter() {
  UIBase::onEnter();
  timers::every(0, {this, &CPannelOrder::showCount});  // the lists are on their way
  showCount();
}

void CPannelOrder::showCount() {
  constexpr int most = 30;
  count_->setText(MakeStr("의상 주문 횟수 : %s / %d", MakeStr(" %d", TotalOrderCount()), most));
}

void CPannelOrder::onCategory() {
  playEffect(ZupSoundManager::click);
  ShowCategory();
}

void CPannelOrder::ShowCategory() {
  nothing_->setText(MakeStr("지금은 주문할 수 있는 %s 없어요.", gOrderCategory.at(tabs_->current()).missing));
}

void CPannelOrder::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  returnToShop();
}
