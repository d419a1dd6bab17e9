#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// The menu for sorting the friend list. It also has a button for removing friends. A tap beside the menu closes it.
class UIFriendSortMenu : public UIBase {
 public:
  /// `onChosen` is called with the chosen order (friendOrder.h), or with `removeFriends`.
  static void open(const Callback<int>& onChosen);
  static constexpr int removeFriends = -1;

  void onEnter() override;
  void onExit() override;
  void touchEnded(const Touch& touch) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIFriendSortMenu(const Callback<int>& onChosen);
  void onBtnSelect(ZupSpriteTouch* button);

  const Callback<int> onChosen_;
  std::vector<std::pair<Ptr<ZupSpriteTouch>, int>> orderButtons_;  // with the number that `onChosen` gets
};
