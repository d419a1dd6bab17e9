#include "src/features/social/UIFriendSortMenu.h"

#include <algorithm>
#include <map>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/popups.h"

namespace {

constexpr int highestFirst = 0, lowestFirst = 100;

/// cFriendManager sorts by these numbers.
const std::map<std::string, int> ways{{"friend_sort_LVup", highestFirst},
                                      {"friend_sort_LVdn", lowestFirst},
                                      {"friend_sort_Heart", 1},
                                      {"friend_sort_Care", 2},
                                      {"friend_sort_Alba", 3},
                                      {"friend_sort_Clean", 4},
                                      {"friend_sort_Delete", UIFriendSortMenu::removal}};

}  // namespace

void UIFriendSortMenu::open(const Callback<int>& chosen) {
  constexpr Point overItsKey{244, 193};
  auto* menu = new UIFriendSortMenu(chosen);
  menu->setPosition(overItsKey * menu->scaleX());
  popups::open(menu, inFront::question, 7, inFront::question);
}

UIFriendSortMenu::UIFriendSortMenu(const Callback<int>& chosen) : chosen_(chosen) {
  load("UI_social/friend_arrange.xml");
}

void UIFriendSortMenu::createControl(const SpriteResource& element) {
  const auto way = ways.find(element.id);
  if (way == ways.end()) return;
  // One place is for either order of levels.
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
  if (!Rect{0, 0, size().width, size().height}.contains(fromWindow(touch.point))) popups::close(this);
}

void UIFriendSortMenu::onBtnSelect(ZupSpriteTouch* button) {
  playEffect(ZupSoundManager::click);
  const int way = std::ranges::find(ways_, button, [](const auto& way) { return way.first.get(); })->second;
  popups::close(this);
  chosen_(way);
}
