#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Presents for so many friends, or so many invitations. Those that are reached wait there to be taken.
class UIFriendAddReward : public UIBase {
 public:
  static constexpr int sceneTag = inFront::friendRewards;

  enum Kind { friends = 1, invitations = 2 };
  static void open(Kind kind);

  /// One was taken: so much cash was in it.
  void setViewRewardPop(int cash);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIFriendAddReward(Kind kind);

  void showPresents();
  void onBtnBonus(ZupSpriteTouch* button);
  void onBtnClose();

  const Kind kind_;
  Ptr<Sprite> gauge_;
  Ptr<Node> words_;
  struct Present {
    Ptr<Sprite> picture;
    int step;  // the server's number for it
  };
  std::vector<Present> presents_;
};
