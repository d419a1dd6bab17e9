#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// How the friend list is sorted, and the way to part from somebody. A tap beside it closes it.
class UIFriendSortMenu : public UIBase {
 public:
  static void open();

  void onEnter() override;
  void onExit() override;
  void touchEnded(const Touch& touch) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  UIFriendSortMenu();
  void onBtnSelect(ZupSpriteTouch* button);

  std::vector<std::pair<Ptr<ZupSpriteTouch>, int>> ways_;
};
