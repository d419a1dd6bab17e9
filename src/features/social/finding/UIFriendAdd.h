#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;
class cUITextScroll;
class FriendCard;
class UITabControl;
struct CollectData;

/// Where friends come from: those of the messenger are added or invited, others are found by their nickname. Opened
/// over a collection's book it asks friends for what that gathers.
class UIFriendAdd : public UIBase {
 public:
  static constexpr int sceneTag = inFront::friendSearch;
  enum Tab { messenger, nickname, collection };

  /// `collectionNo` is for its tab only.
  static UIFriendAdd* create(int tab, int collectionNo) { return new UIFriendAdd(tab, collectionNo); }

  // What has become of the chosen friend
  /// He was written to.
  void hideAddBtn();
  /// The server wouldn't make him a friend: he can be tried again.
  void returnAddBtn();
  /// Invitations that are left for today have changed.
  void resetAddFriendCount();

  // What has become of a search
  void onBtnFind(bool found);
  /// Says how to search. 1: two characters at least; 2: nobody has that name.
  void ClearMessage(int reason);
  /// Nobody knows yet: what was said of the last one is gone.
  void onSearch();

  void BackToGamePlay() override;
  void onExit() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  UIFriendAdd(int tab, int collectionNo);

  void addTab(const std::string& id);
  void addTexts();
  void resetDPList();
  void ResetScrollView();
  void setDPList();
  void addRow(FriendCard* row);
  void showNobody(const std::string& why);
  void showField(bool isShown);

  void onSelectTab();
  void onSelectDP(cUICmdTarget* row);
  void onBtnBonus();
  void onBtnSendFind();

  int tab_;
  const CollectData* const collection_;
  Ptr<UITabControl> tabs_;
  std::vector<std::pair<Ptr<Node>, unsigned>> parts_;  // and the tabs that show them
  Ptr<Node> nobody_;                                   // in place of a list without rows
  Ptr<cUITextScroll> list_;
  Ptr<FriendCard> chosen_;
  Ptr<Label> balloon_, count_;
};
