#pragma once

#include "src/ui/UIBase.h"

/// An announcement of an event, shown once after each start of the game. The player can tick "don't show again
/// today".
class CPannelEventNotice : public UIBase {
 public:
  CPannelEventNotice();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Called when the player has tapped the box "don't show again today".
  void toggleHiddenToday();
  /// Opens the event's page, and closes the notice.
  void openPromotionPage();
  /// Called when the player has tapped the close button. Also asks the server for the daily bonus.
  void onClose();
  void close();

  Ptr<cUIButtonAction> tick_;   // the tick in the box; transparent while the box is empty
  bool isHiddenToday_ = false;  // whether the box is ticked
};
