#pragma once

#include "src/play/hud/HudButtons.h"
#include "src/play/hud/TopPanel.h"

/// The panels that take turns at the top of the player's own shop: which clerk is missing, how many visitors came
/// today, and the shop's class, a title that depends on the player's level. When the panel with the class has gone, a
/// small button remains that shows it again.
class TopPanels : public Node {
 public:
  explicit TopPanels(HudButtons& buttons);

  /// Hints that a service has no clerk: 1 is hair, 2 make-up, 3 nails. Does nothing while another panel is shown.
  void showStaffHint(int service);
  void hideStaffHint();
  void showVisitors();
  void showShopClass();

 private:
  void onBtnPlayInfoClose();
  /// Opens the screen with all classes, after a tap on the panel.
  void onBtnShopClassOpen();
  /// Shows the panel again, after a tap on the small button.
  void onBtnShopClassInfoOpen();
  void onVisitorsHidden();
  void showShopClassButton();
  void setShopClassButtonVisible(bool isShown);

  Ptr<TopPanel> staffHint_;
  Ptr<TopPanel> visitors_;
  Ptr<TopPanel> shopClass_;
  Ptr<cUIButton> shopClassButton_;
  Ptr<Label> staffHintText_;
  Ptr<Label> visitorCount_;
  Ptr<Label> className_;
  Ptr<Sprite> classIcon_;
};
