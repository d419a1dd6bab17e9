#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UISortedScreen.h"

class cUICustomScroll;

/// The staff screen. It lists the clerks who belong to the player and those who can be bought. Each has a card
/// (UIEmployeesDP), which updates itself.
class UIEmployees : public UISortedScreen {
 public:
  static constexpr int screenState = inFront::staff;

  /// If `onlySpecial` is true, the list at first shows only special clerks, who stay for some days.
  static UIEmployees* create(bool onlySpecial) { return new UIEmployees(onlySpecial); }

  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;
  void rebuildList() override { setDPList(); }
  bool isSortLocked() const override;

 private:
  explicit UIEmployees(bool onlySpecial);
  void setDPList();
  void showStaffCount();
  void addWingsButton();
  void openWingsShop();

  Ptr<cUICustomScroll> list_;
  Ptr<Label> staffCountLabel_;
};
