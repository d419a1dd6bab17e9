#pragma once

#include <map>
#include <string>

#include "src/ui/UIBase.h"

/// Shows the terms, with two boxes to tick. When both are ticked, it is removed and calls `onAgreed`.
class MenuSceneClause : public UIBase {
 public:
  explicit MenuSceneClause(const Callback<>& onAgreed);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Called when the player has tapped a box. Sets or removes its tick.
  void moveItem(ZupSpriteTouch* tick);

  const Callback<> onAgreed_;
  std::map<std::string, Ptr<cUIButton>> ticks_;  // by the ids of their elements
};
