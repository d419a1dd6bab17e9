#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UISortedScreen.h"

class cUICustomScroll;

/// The staff: who works here, and who could. Each has a card of his own (UIEmployeesDP.h) that follows what becomes
/// of him.
class UIEmployees : public UISortedScreen {
 public:
  static constexpr int sceneTag = inFront::staff;

  /// Those who stay for some days, or everybody.
  static UIEmployees* create(bool onlySpecial) { return new UIEmployees(onlySpecial); }

  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;
  void sorted() override { setDPList(); }
  bool isSortHeld() const override;

 private:
  explicit UIEmployees(bool onlySpecial);
  void setDPList();
  void showCount();
  void addWings();
  void openWings();

  Ptr<cUICustomScroll> list_;
  Ptr<Label> count_;
};
