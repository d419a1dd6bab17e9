#pragma once

#include "src/play/hud/HudButtons.h"
#include "src/play/hud/TopPanel.h"

/// What takes turns at the top of the player's shop: which clerk it lacks, how many visited it today, and its class.
/// The last leaves a small button behind that brings it back.
class TopPanels : public Node {
 public:
  explicit TopPanels(HudButtons& buttons);

  /// A service without a clerk: 1 hair, 2 make-up, 3 nails. It waits until no other panel is there.
  void showStaffHint(int service);
  void hideStaffHint();
  void showVisitors();
  void showShopClass();

 private:
  void onBtnPlayInfoClose();
  void onBtnShopClassOpen();
  void onBtnShopClassInfoOpen();
  void visitorsAreGone();
  void shopClassIsGone();
  void showSmallButton(bool isShown);

  Ptr<TopPanel> staffHint_;
  Ptr<TopPanel> visitors_;
  Ptr<TopPanel> shopClass_;
  Ptr<cUIButton> smallButton_;
  Ptr<Label> service_;
  Ptr<Label> visitorCount_;
  Ptr<Label> className_;
  Ptr<Sprite> classIcon_;
};
