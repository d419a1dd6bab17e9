#pragma once

#include <map>
#include <string>

#include "src/ui/UIBase.h"

/// The terms, with two boxes to tick. Once both are, it goes away and says so.
class MenuSceneClause : public UIBase {
 public:
  explicit MenuSceneClause(const Callback<>& agreed);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void moveItem(ZupSpriteTouch* tick);

  const Callback<> agreed_;
  std::map<std::string, Ptr<cUIButton>> ticks_;  // by their elements
};
