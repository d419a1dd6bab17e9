#pragma once

#include "src/play/hud/HudButtons.h"
#include "src/play/hud/TopPanel.h"

/// Three panels at the top of the player's own shop, of which one is shown at a time. The first recommends hiring a
/// clerk. The second shows how many players have visited the shop today. The third shows the shop's class, a title
/// that depends on the player's level. When the third panel has gone up, a small button remains that shows it again.
class TopPanels : public Node {
 public:
  explicit TopPanels(HudButtons& buttons);

  /// Recommends hiring a clerk for a service that has none: 1 is hair, 2 make-up, 3 nails. Does nothing while another
  /// panel is shown.
  void showStaffHint(int service);
  void hideStaffHint();
  void showVisitors();
  void showShopClass();

 private:
  /// Closes the panel that recommends hiring a clerk.
  void onBtnPlayInfoClose();
  /// Called after a tap on the panel with the shop's class. Opens the screen with all classes.
  void onBtnShopClassOpen();
  /// Called after a tap on the small button. Shows the panel with the shop's class again.
  void onBtnShopClassInfoOpen();
  /// Called when the panel with the number of visitors has gone up by itself.
  void onVisitorsHidden();
  void showShopClassButton();
  void setShopClassButtonVisible(bool isShown);

  Ptr<TopPanel> staffHintPanel_;
  Ptr<TopPanel> visitorsPanel_;
  Ptr<TopPanel> shopClassPanel_;
  Ptr<cUIButton> shopClassButton_;
  Ptr<Label> staffHintText_;
  Ptr<Label> visitorCount_;
  Ptr<Label> className_;
  Ptr<Sprite> classIcon_;
};
