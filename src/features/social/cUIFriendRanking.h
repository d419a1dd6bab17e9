#pragma once

#include "src/data/PlayState.h"
#include "src/data/tFriendInfo.h"
#include "src/ui/UIBase.h"

class cUITextScroll;
class UITabControl;

/// Ranks the player and the friends in the game by level. One tab only shows those who are also friends on the
/// messenger. The best three stand on a podium, and the others are in a list.
class cUIFriendRanking : public UIBase {
 public:
  static constexpr int screenState = inFront::ranking;

  static cUIFriendRanking* create() { return new cUIFriendRanking; }

  void BackToGamePlay() override;
  void onReturned() override { clickFriendRanking(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  enum Tab { messengerFriends, allFriends };

  cUIFriendRanking();

  void addTab(const std::string& id);
  void setMyInfo();
  /// Shows the ranking that belongs to the current tab.
  void clickFriendRanking();
  /// Adds one of the best three. `podiumIndex` is 0 for the best.
  void addToPodium(const tFriendInfo& person, size_t podiumIndex);
  void onBtnInvite();

  Ptr<UITabControl> tabs_;
  Ptr<Node> podium_;
  Ptr<cUITextScroll> list_;
  Ptr<Label> ownRankLabel_, ownNameLabel_, fewFriendsHint_;
  Ptr<Node> inviteButton_;
};
