#pragma once

#include "src/ui/UIBase.h"

/// An announcement from the server, shown once per start. The player can hide it for the rest of the day.
class CPannelEventNotice : public UIBase {
 public:
  CPannelEventNotice();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void toggleHiddenToday();
  void openPromotionPage();
  void onClose();
  void close();

  Ptr<cUIButtonAction> tick_;
  bool isHiddenToday_ = false;
};
