#include "src/ui/UITabControl.h"

#include <algorithm>

int UITabControl::addTab(cUIButtonTab* tab, const ZupSpriteTouch::TapCallback& onChosen) {
  if (!tab) return -1;
  tabs_.push_back({tab, onChosen});
  tab->setCallback({this, &UITabControl::onTabButton});
  tab->unselected();  // hides its picture
  if (currentIndex_ == -1) setTab(0);
  return size() - 1;
}

void UITabControl::initTab(int index) {
  if (!hasTab(index)) return;
  currentIndex_ = index;
  for (const Tab& tab : tabs_) tab.button->unselected();
  tabs_[index].button->setVisible(true);
}

void UITabControl::setTab(int index) {
  if (!hasTab(index)) return;
  initTab(index);
  tabs_[index].button->selected();  // like a tap: the next isSelected() calls the tab's function
}

void UITabControl::onTabButton(ZupSpriteTouch* tappedTab) {
  const auto tab = std::find_if(tabs_.begin(), tabs_.end(), [&](const Tab& t) { return t.button == tappedTab; });
  if (tab == tabs_.end()) return;
  initTab(static_cast<int>(tab - tabs_.begin()));
  tab->onChosen(tappedTab);
}

bool UITabControl::isSelected() {
  const auto tabs = tabs_;  // a copy, because the function of a tab may change them
  return std::any_of(tabs.begin(), tabs.end(), [](const Tab& tab) { return tab.button->isSelected(); });
}

void UITabControl::setEnable(bool enabled) {
  for (const Tab& tab : tabs_) tab.button->setEnable(enabled);
}

void UITabControl::removeTab(const cUIButtonTab* tab) {
  std::erase_if(tabs_, [&](const Tab& t) { return t.button == tab; });
}

void UITabControl::removeTab(int index) {
  if (hasTab(index)) tabs_.erase(tabs_.begin() + index);
}
