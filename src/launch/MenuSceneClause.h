#pragma once

#include <map>
#include <string>

#include "src/ui/UIBase.h"

/// Shows the terms of use, with two boxes to tick. When the player has ticked both, this object removes itself from
/// the title screen and calls `onAgreed`.
class MenuSceneClause : public UIBase {
 public:
  explicit MenuSceneClause(const Callback<>& onAgreed);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void moveItem(ZupSpriteTouch* tick);

  const Callback<> onAgreed_;
  std::map<std::string, Ptr<cUIButton>> ticks_;  // the key is the id of the tick in the layout script
};
