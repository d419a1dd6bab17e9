#pragma once

#include "src/data/PlayState.h"
#include "src/data/tFriendInfo.h"
#include "src/ui/UIBase.h"

class cUITextScroll;
class UITabControl;

/// Ranks the player and the friends by level. One tab shows the friends from the messenger, the other one all friends
/// who play the game. The best three stand on a podium, and the others are in a list.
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
  /// Adds the texts about the player.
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
