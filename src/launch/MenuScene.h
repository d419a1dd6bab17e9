#pragma once

#include <atomic>
#include <map>
#include <optional>
#include <string>

#include "engine/Label.h"
#include "engine/Scene.h"
#include "src/launch/PicturesAhead.h"
#include "src/platform/Title.h"
#include "src/ui/LoadingGauge.h"

class MenuSceneClause;
class MenuSceneNotice;

/// The title: signs the player in, brings the resources up to date and starts play. The running scene's child with
/// tag 109.
///
/// It is always in one UI state (Title.h). What a state shows and does is a row of the table in MenuScene.cpp; the
/// platform, the patcher and the title's own buttons ask for the next one with showUiforDRX().
class MenuScene : public Layer, public Title {
 public:
  static constexpr int sceneTag = 109;

  static Scene* scene();

  /// Signs nobody in yet: scene() does.
  MenuScene();
  ~MenuScene() override;

  void showUiforDRX(int state) override;
  int pendingUIState() const { return pendingUIState_; }
  void ShowUI(int state) override;
  int getM_UIState() const { return UIState_; }
  void RemoveSpritePopup();

  // How far the login is
  void UpdateLoadingGauge(int percent) override;
  void initAniLoadingGauge() override { gauge_->reset(); }
  void setAniLoadingGauge(int from, int to, float seconds, int all) { gauge_->count(from, to, seconds, all); }
  void DrawDownLoadTotalInfo() override;

  /// The player has agreed to the terms.
  void viewLoginBtn();
  // His answers to the notice that the resources don't come
  void startRepatch();
  void passRepatchNotice();

  std::optional<int> noticeReward;  // the player followed a notice that pays: its kind

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;

 private:
  struct Screen;
  static const std::map<int, Screen>& screens();

  // MenuScene.cpp
  void init();
  void update();
  void showPopup(Node* popup);
  Sprite* addPicture(const std::string& name, Point position, Point anchor);

  // MenuSceneLogin.cpp: terms, the messenger's account or a guest's, and other tries
  void showTerms();
  void showLoginButton();
  void login();
  void waitForMessenger();
  void giveUpOnMessenger();
  void loginAsGuest();
  void giveUpOnGuestId();
  void tryAgain();
  void tryAgainSoon();
  void retryAfter(float seconds);
  void retryDRXAuth();
  void stayWithThisClient();
  void retryLogin();

  // MenuSceneResources.cpp: what play needs, and what keeps the player from it
  void checkClient();
  void checkVersion();
  void showPercentage();
  void finishPatch();
  void readAhead();
  bool isWaitingForResources() const;
  void loopcheckRepatchTimer();
  void closeNetworkPopup();
  void showServiceCheck();
  void openMaintenancePage();
  void openStorePage();
  void leaveForStore();

  // MenuSceneStart.cpp: the day's notices, then play
  void onGameStart();
  void noticeFollowed(int reward) { noticeReward = reward; }
  void setStartGameScene();

  static constexpr int screenZ = 1000;
  static constexpr int messageZ = 2000;  // the last one alone hears touches

  int UIState_ = eMENU_UI_NONE;
  std::atomic<int> pendingUIState_ = eMENU_UI_NONE;
  bool patched_ = false;  // play begins with the resources that are there
  int patchSeconds_ = 0;

  Ptr<Sprite> spLoginBtn_;
  Ptr<Sprite> guestButton_;
  Ptr<Sprite> spMessage_;  // says what is going on
  Ptr<Sprite> spBubble_;
  Ptr<Label> percentLabel_;
  Ptr<Label> versionLabel_;
  Ptr<LoadingGauge> gauge_;
  Ptr<Node> popup_;
  Ptr<Node> networkPopup_;  // the resources take too long, or don't come
  Ptr<MenuSceneNotice> notice_;
  PicturesAhead nextPictures_;
};

namespace ZupUtility {

/// Null while another scene runs.
MenuScene* getMenuScene();

}  // namespace ZupUtility
