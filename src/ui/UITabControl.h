#pragma once

#include <vector>

#include "src/ui/cUIButton.h"

/// Tabs of which one is selected. The screen makes the buttons and adds them here with what to call; the first is
/// selected then, and its call comes with the next frame:
///
///   tabs_->addTab(createSpriteTabButton("tab_hair"), {this, &UIStyles::showHair});
///   tabs_->addTab(createSpriteTabButton("tab_nails"), {this, &UIStyles::showNails});
///
/// Tabs that no script lays out are asked with isSelected(), once a frame.
class UITabControl : public Ref {
 public:
  /// Answers the tab's index, -1 without a tab.
  int addTab(cUIButtonTab* tab, const ZupSpriteTouch::Tapped& chosen);
  /// Selects without telling anybody.
  void initTab(int index);
  /// Selects; the next isSelected() tells whoever added the tab.
  void setTab(int index);
  bool isSelected();
  void setEnable(bool enabled);
  int size() const { return static_cast<int>(tabs_.size()); }
  int current() const { return current_; }
  void removeTab(const cUIButtonTab* tab);
  void removeTab(int index);

 private:
  struct Tab {
    Ptr<cUIButtonTab> button;
    ZupSpriteTouch::Tapped chosen;
  };

  void onTabButton(ZupSpriteTouch* sender);
  bool has(int index) const { return index >= 0 && index < size(); }

  std::vector<Tab> tabs_;
  int current_ = -1;
  bool tells_ = false;
};
