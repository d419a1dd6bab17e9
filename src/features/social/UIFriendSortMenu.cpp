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

const std::map<std::string, int> ways{{"friend_sort_LVup", highestFirst},
                                      {"friend_sort_LVdn", lowestFirst},
                                      {"friend_sort_Heart", heartsFirst},
                                      {"friend_sort_Care", careFirst},
                                      {"friend_sort_Alba", jobsFirst},
                                      {"friend_sort_Clean", rubbishFirst},
                                      {"friend_sort_Delete", UIFriendSortMenu::removal}};

}  // namespace

void UIFriendSortMenu::open(const Callback<int>& chosen) {
  constexpr Point overItsKey{244, 193};
  auto* menu = new UIFriendSortMenu(chosen);
  menu->setPosition(overItsKey * menu->scaleX());
  popups::open(menu, inFront::question, stageOrder::screens + 1, inFront::question);
}

UIFriendSortMenu::UIFriendSortMenu(const Callback<int>& chosen) : chosen_(chosen) {
  load("UI_social/friend_arrange.xml");
}

void UIFriendSortMenu::createControl(const SpriteResource& element) {
  const auto way = ways.find(element.id);
  if (way == ways.end()) return;
  // Both orders by level have the same place in the menu. It shows the one that isn't used now.
  const int otherOrder = player().friendSortMode == highestFirst ? lowestFirst : highestFirst;
  const bool isOfLevels = way->second == highestFirst || way->second == lowestFirst;
  if (isOfLevels && way->second != otherOrder) return;
  ways_.emplace_back(addButton(element.id, {this, &UIFriendSortMenu::onBtnSelect}), way->second);
}

void UIFriendSortMenu::onEnter() {
  ZupUtility::addTargetedDelegateSafely(this, 0, true);
  UIBase::onEnter();
}

void UIFriendSortMenu::onExit() { touches::remove(this); }

void UIFriendSortMenu::touchEnded(const Touch& touch) {
  if (!isAt(touch.point)) popups::close(this);
}

void UIFriendSortMenu::onBtnSelect(ZupSpriteTouch* button) {
  playEffect(ZupSoundManager::click);
  const int way = std::ranges::find(ways_, button, [](const auto& way) { return way.first.get(); })->second;
  popups::close(this);
  chosen_(way);
}
