#pragma once

#include "src/ui/UIBase.h"

/// What the server announces, once a start. The player can have it rest for the day.
class CPannelEventNotice : public UIBase {
 public:
  CPannelEventNotice();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void onCheck();
  void onGo();
  void onClose();
  void close();

  Ptr<cUIButtonAction> check_;
  bool isHiddenToday_ = false;
};
