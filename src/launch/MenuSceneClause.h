#pragma once

#include <map>
#include <string>

#include "src/ui/UIBase.h"

/// Shows the terms, with two boxes to tick. When both are ticked, it is removed and calls `agreed`.
class MenuSceneClause : public UIBase {
 public:
  explicit MenuSceneClause(const Callback<>& agreed);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void moveItem(ZupSpriteTouch* tick);

  const Callback<> agreed_;
  std::map<std::string, Ptr<cUIButton>> ticks_;  // by the ids of their elements
};
