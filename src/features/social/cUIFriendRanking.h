#pragma once

#include "src/data/PlayState.h"
#include "src/data/tFriendInfo.h"
#include "src/ui/UIBase.h"

class cUITextScroll;
class UITabControl;

/// The ranking of the player and the friends by level. One tab is for the friends on the messenger, the other for all
/// friends. The first three stand on a podium, the others in a list.
class cUIFriendRanking : public UIBase {
 public:
  static constexpr int screenState = inFront::ranking;

  static cUIFriendRanking* create() { return new cUIFriendRanking; }

  void BackToGamePlay() override;
  void onReturned() override { clickFriendRanking(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  enum Tab { messenger, game };

  cUIFriendRanking();

  void addTab(const std::string& id);
  void setMyInfo();
  /// Shows the ranking that belongs to the current tab.
  void clickFriendRanking();
  /// Adds one of the first three. `rank` is 0 for the best.
  void addToPodium(const tFriendInfo& person, size_t rank);
  void onBtnInvite();

  Ptr<UITabControl> tabs_;
  Ptr<Node> podium_;
  Ptr<cUITextScroll> list_;
  Ptr<Label> ownRankLabel_, ownNameLabel_, fewFriendsHint_;
  Ptr<Node> inviteButton_;
};
