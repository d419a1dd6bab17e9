#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// A pop-up with presents for having many friends, or for inviting many people. Each present needs a certain number
/// of people. When the player has reached it, the present can be taken here.
class UIFriendAddReward : public UIBase {
 public:
  static constexpr int screenState = inFront::friendRewards;

  enum Kind { friends = 1, invitations = 2 };
  static void open(Kind kind);

  /// Called when the player has taken a present. `cash` is the amount that was in it.
  void setViewRewardPop(int cash);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIFriendAddReward(Kind kind);

  void showPresents();
  void onBtnBonus(ZupSpriteTouch* button);
  void onBtnClose();

  const Kind kind_;
  Ptr<Sprite> progressBar_;
  Ptr<Node> texts_;
  struct Present {
    Ptr<Sprite> button;
    int serverNumber;
  };
  std::vector<Present> presents_;
};
