#pragma once

#include "src/ui/UIBase.h"

/// The title can't go on: the servers are being looked after, or the resources don't come. It stands on the title's
/// own layer and takes every touch.
class QDPopupServerErr : public UIBase {
 public:
  enum Kind { inspection = 0, unstableNetwork = 1, fullStorage = 2 };

  explicit QDPopupServerErr(Kind kind);

  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void onFirst();
  void onSecond();

  const Kind kind_;
};
