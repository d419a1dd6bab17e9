#pragma once

#include <atomic>
#include <map>
#include <optional>
#include <string>

#include "engine/Label.h"
#include "engine/Scene.h"
#include "src/launch/PicturePreloader.h"
#include "src/platform/Title.h"
#include "src/ui/LoadingGauge.h"

class MenuSceneNotice;

/// The title: signs the player in, updates the resources and starts play.
///
/// It is always in one UI state (Title.h). The table in MenuScene.cpp defines what a state shows and does. The
/// platform, the patcher and the buttons of the title choose the next state with showUiforDRX().
class MenuScene : public Layer, public Title {
 public:
  static constexpr int layerTag = 109;

  static Scene* scene();

  /// Creates the title without signing the player in. scene() does both.
  MenuScene();
  ~MenuScene() override;

  void showUiforDRX(int state) override;
  int nextUIState() const { return nextUIState_; }
  void ShowUI(int state) override;
  int getM_UIState() const { return uiState_; }
  /// Removes the message of the current state.
  void RemoveSpritePopup();

  // The progress of the login
  void UpdateLoadingGauge(int percent) override;
  void initAniLoadingGauge() override { loadingGauge_->stopAnimation(); }
  /// Moves the progress bar by itself. `fullValue` is the value of a full bar.
  void setAniLoadingGauge(int from, int to, float seconds, int fullValue) {
    loadingGauge_->animate(from, to, seconds, fullValue);
  }
  void DrawDownLoadTotalInfo() override;

  /// Called when the player has agreed to the terms. Continues with the login.
  void viewLoginBtn();

  // The player's answers when the update of the resources takes too long or fails
  /// Deletes the downloaded tables, animations and notices, and closes the application.
  void startRepatch();
  /// Continues to wait, and repeats the downloads that have failed.
  void passRepatchNotice();

  /// The kind of reward that the player gets for opening the link of a notice. nullopt if there is no such reward.
  std::optional<int> noticeRewardKind;

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;

 private:
  struct StateView;
  static const std::map<int, StateView>& stateViews();

  // MenuScene.cpp
  void init();
  void update();
  void showStateMessage(Node* popup);
  Sprite* addPicture(const std::string& name, Point position, Point anchor);

  // MenuSceneLogin.cpp: the terms, the login with the messenger or as a guest, and further attempts
  void showTerms();
  void showLoginButton();
  void login();
  void waitForMessenger();
  void giveUpOnMessenger();
  void loginAsGuest();
  void giveUpOnGuestId();
  void retryEveryTwoSeconds();
  void retryEverySecond();
  void retryEvery(float seconds);
  /// Asks the messenger who is signed in, or continues as a guest.
  void retryDRXAuth();
  /// Called when the player doesn't want the new version of the game yet.
  void keepThisVersion();
  void retryLogin();

  // MenuSceneResources.cpp: updating the resources, and what can prevent play
  void requestClientInfo();
  void updateResources();
  void showPercentage();
  void prepareStartOfPlay();
  void preloadForPlay();
  bool isWaitingForResources() const;
  void loopcheckRepatchTimer();
  void closeNetworkPopup();
  void showMaintenance();
  void openMaintenancePage();
  void openStorePage();
  void openStoreAndQuit();

  // MenuSceneStart.cpp: shows today's notices, then starts play
  /// Called twice a second once the resources are ready, until play starts.
  void onGameStart();
  void onNoticeRewardEarned(int rewardKind) { noticeRewardKind = rewardKind; }
  void setStartGameScene();

  static constexpr int noticeZ = 1000;
  static constexpr int messageZ = 2000;  // in front of the notices

  int uiState_ = eMENU_UI_NONE;
  std::atomic<int> nextUIState_ = eMENU_UI_NONE;  // atomic, because any thread may call showUiforDRX()
  bool areResourcesUpdated_ = false;              // one update is enough until the application ends
  int resourceWaitSeconds_ = 0;

  Ptr<Sprite> loginButton_;
  Ptr<Sprite> guestButton_;
  Ptr<Sprite> statusPicture_;
  Ptr<Sprite> percentBubble_;
  Ptr<Label> percentLabel_;
  Ptr<Label> versionLabel_;
  Ptr<LoadingGauge> loadingGauge_;
  Ptr<Node> stateMessage_;
  Ptr<Node> networkPopup_;  // open while the resources take too long or can't be downloaded
  Ptr<MenuSceneNotice> notice_;
  PicturePreloader picturePreloader_;
};

namespace ZupUtility {

/// Null while another scene runs.
MenuScene* getMenuScene();

}  // namespace ZupUtility
