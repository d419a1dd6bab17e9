#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UISortedScreen.h"

class Adviser;
class cUICmdTarget;
class cUICustomScroll;
class cUITextScroll;
class UITabControl;
struct TrainingData;

/// The jobs screen, for part-time jobs that friends do in each other's shops. In their own shop, players register
/// jobs, answer friends who ask for them, and see the requests that they have sent. In a friend's shop, they ask for
/// a job.
class UITraining : public UISortedScreen {
 public:
  static constexpr int screenState = inFront::partTimeJobs;
  /// Whose jobs are listed. `ownShopForRegistering` is like `ownShop`, but the list opens at the first job that can
  /// be registered.
  enum Where { ownShop = 1, friendsShop = 2, ownShopForRegistering = 3 };

  /// `friendId` is the user id of the friend who is visited.
  static UITraining* create(int where, int friendId) { return new UITraining(where, friendId); }

  /// Call this when the requested list has arrived or changed. The first time, the list scrolls to the first friend
  /// who waits for an answer, or to the first job that can be registered. After that, its scroll position stays the
  /// same.
  void setDPList();
  /// Call this when other data that the list shows has changed. Does nothing if the list hasn't arrived yet.
  void resetDPList();
  /// Asks whether the player wants to do the chosen job. If the game has first offered to send the friend a message,
  /// this is called when the message's screen closes.
  void onPopupTrainingLevelUp();

  void BackToGamePlay() override;
  /// While this is false, UISortedScreen waits for the player's data, and then fills the list. This screen requests
  /// and fills its list itself, so there is nothing to wait for.
  bool hasContent() const override { return true; }

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;
  void rebuildList() override { showList(); }

 private:
  UITraining(int where, int friendId);
  bool isOwnShop() const { return where_ != friendsShop; }
  bool isSentRequestsTab() const;

  void addTab(const std::string& id, const char* caption, float x);
  void showList();
  void scrollToImportantJob();
  void showJobs();
  void showRequests();
  void showNotice();
  void setTexts(const std::string& notice, const char* count, const char* hintIfEmpty);

  void onTabChosen();
  void onBtnExpand();
  void onSelectDPBox(cUICmdTarget* card);
  static void askToRegisterJob(const TrainingData& job);
  /// If the friend hasn't played for some days, offers to send a message, which doubles the pay. Returns whether the
  /// message was offered.
  static bool offerMessageToFriend();

  const int where_;
  const int friendId_;
  int chosenJobNumber_ = 0;
  bool hasListArrived_ = false;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> jobList_;
  Ptr<cUITextScroll> sentRequestList_;
  Ptr<Label> noticeLabel_, requestCountLabel_;
  Ptr<Adviser> emptyListHint_;
};
