#pragma once

#include <vector>

#include "src/ui/cUIButton.h"

/// A row of tabs, one of which is selected. The screen creates the buttons and adds each of them together with the
/// function that it calls. The first tab is selected at once, and its function is called in the next frame:
///
///   tabs_->addTab(createSpriteTabButton(id), {this, &UIFriendList::onSelectTab});
///
/// The screen has to call isSelected() once a frame if the tabs don't come from a layout script.
class UITabControl : public Ref {
 public:
  /// Returns the index of the tab, or -1 if `tab` is null.
  int addTab(cUIButtonTab* tab, const ZupSpriteTouch::TapCallback& onChosen);
  /// Selects a tab without calling its function.
  void initTab(int index);
  /// Selects a tab. Its function is called in the next frame.
  void setTab(int index);
  /// Returns whether a tab was tapped since the last call. If so, it selects the tab and calls its function.
  bool isSelected();
  void setEnable(bool enabled);
  int size() const { return static_cast<int>(tabs_.size()); }
  int currentIndex() const { return currentIndex_; }
  /// Select a tab after this call: currentIndex() stays the same, and may then belong to another tab or to none.
  void removeTab(const cUIButtonTab* tab);
  void removeTab(int index);

 private:
  struct Tab {
    Ptr<cUIButtonTab> button;
    ZupSpriteTouch::TapCallback onChosen;
  };

  void onTabButton(ZupSpriteTouch* tappedTab);
  bool hasTab(int index) const { return index >= 0 && index < size(); }

  std::vector<Tab> tabs_;
  int currentIndex_ = -1;  // -1 before the first tab was added
};
