#include "src/features/social/UIFriendSortMenu.h"

#include <algorithm>
#include <map>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/friendOrder.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/popups.h"

namespace {

using namespace friendOrder;

const std::map<std::string, int> ordersByElement{{"friend_sort_LVup", highestFirst},
                                                 {"friend_sort_LVdn", lowestFirst},
                                                 {"friend_sort_Heart", heartsFirst},
                                                 {"friend_sort_Care", careFirst},
                                                 {"friend_sort_Alba", jobsFirst},
                                                 {"friend_sort_Clean", rubbishFirst},
                                                 {"friend_sort_Delete", UIFriendSortMenu::removeFriends}};

}  // namespace

void UIFriendSortMenu::open(const Callback<int>& onChosen) {
  constexpr Point aboveButton{244, 193};
  auto* menu = new UIFriendSortMenu(onChosen);
  menu->setPosition(aboveButton * menu->scaleX());
  // inFront::question is also for small pop-ups that aren't questions. It is the state in front, and the menu's tag.
  popups::open(menu, inFront::question, stageOrder::screens + 1, inFront::question);
}

UIFriendSortMenu::UIFriendSortMenu(const Callback<int>& onChosen) : onChosen_(onChosen) {
  load("UI_social/friend_arrange.xml");
}

void UIFriendSortMenu::createControl(const SpriteResource& element) {
  const auto order = ordersByElement.find(element.id);
  if (order == ordersByElement.end()) return;
  // "Highest level first" and "lowest level first" share one place in the menu. Only the order that the list doesn't
  // have now is shown there.
  const int shownLevelOrder = player().friendListOrder == highestFirst ? lowestFirst : highestFirst;
  const bool isByLevel = order->second == highestFirst || order->second == lowestFirst;
  if (isByLevel && order->second != shownLevelOrder) return;
  orderButtons_.emplace_back(addButton(element.id, {this, &UIFriendSortMenu::onBtnSelect}), order->second);
}

void UIFriendSortMenu::onEnter() {
  ZupUtility::addTargetedDelegateSafely(this, /*priority=*/0, /*swallows=*/true);
  UIBase::onEnter();
}

void UIFriendSortMenu::onExit() { touches::removeHandler(this); }

void UIFriendSortMenu::touchEnded(const Touch& touch) {
  if (!containsWindowPoint(touch.point)) popups::close(this);
}

void UIFriendSortMenu::onBtnSelect(ZupSpriteTouch* button) {
  playEffect(ZupSoundManager::click);
  const int order =
      std::ranges::find(orderButtons_, button, [](const auto& entry) { return entry.first.get(); })->second;
  popups::close(this);
  onChosen_(order);
}
