#pragma once

#include <vector>

#include "src/ui/DoubleTap.h"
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
  std::vector<Ptr<cUIButton>> ticks_;
  DoubleTap taps_;
};
