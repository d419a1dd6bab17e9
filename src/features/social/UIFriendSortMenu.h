#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// How the friend list is sorted, and the way to part from somebody. A tap beside it closes it.
class UIFriendSortMenu : public UIBase {
 public:
  /// `chosen` is told the friendOrder from now on, or `removal`.
  static void open(const Callback<int>& chosen);
  static constexpr int removal = -1;

  void onEnter() override;
  void onExit() override;
  void touchEnded(const Touch& touch) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIFriendSortMenu(const Callback<int>& chosen);
  void onBtnSelect(ZupSpriteTouch* button);

  const Callback<int> chosen_;
  std::vector<std::pair<Ptr<ZupSpriteTouch>, int>> ways_;
};
