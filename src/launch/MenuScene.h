#pragma once

#include <atomic>
#include <map>
#include <optional>
#include <string>

#include "engine/Label.h"
#include "engine/Scene.h"
#include "src/ui/LoadingGauge.h"

class MenuSceneClause;
class MenuSceneNotice;

/// The title: signs the player in, brings the resources up to date and starts play. The running scene's child with
/// tag 109.
///
/// It is always in one UI state. What a state shows and does is a row of the table in MenuScene.cpp; the platform,
/// the patcher and the title's own buttons ask for the next one with showUiforDRX().
class MenuScene : public Layer {
 public:
  static constexpr int sceneTag = 109;

  enum UIState {
    eMENU_UI_NONE = 1,
    eMENU_UI_LOGIN = 3,
    eMENU_UI_CLIENT_CHECK = 4,
    eMENU_UI_VERSION_CHECK = 5,
    eMENU_UI_DOWNLOAD = 6,
    eMENU_UI_PATCH_DONE = 7,
    eMENU_UI_GUEST_LOGIN = 9,
    eMENU_POPUP_SERVER_INSPECTION = 11,  // says the platform
    eMENU_POPUP_SERVICE_CHECK = 12,      // says the resource server
    eMENU_POPUP_NETWORK_ERROR = 13,
    eMENU_POPUP_NEW_CLIENT_VERSION = 14,
    eMENU_POPUP_NEW_CLIENT_VERSION_EXIST = 15,
    eMENU_POPUP_AUTH_ERROR = 16,
    eMENU_POPUP_PATCH_FAILED = 17,
    eMENU_POPUP_MEMBER_OUT = 19,
    eMENU_UI_AGREE = 21,
    eMENU_UI_CHECKCOUNT = 22,
    eMENU_UI_WAIT_TOKEN = 24,
  };

  static Scene* scene();

  /// Signs nobody in yet: scene() does.
  MenuScene();
  ~MenuScene() override;

  /// Enters the state with the next frame. Any thread.
  void showUiforDRX(int state);
  int pendingUIState() const { return pendingUIState_; }
  /// Enters the state at once.
  void ShowUI(int state);
  int getM_UIState() const { return UIState_; }
  void RemoveSpritePopup();

  // How far the login is
  void UpdateLoadingGauge(int percent);
  void initAniLoadingGauge() { gauge_->reset(); }
  void setAniLoadingGauge(int from, int to, float seconds, int all) { gauge_->count(from, to, seconds, all); }
  /// Shows how far the patcher is.
  void DrawDownLoadTotalInfo();

  /// The player has agreed to the terms.
  void viewLoginBtn();
  // Answers to the notice that the resources don't come
  void startRepatch();
  void passRepatchNotice();

  std::optional<int> noticeReward;  // the player followed a notice that pays: its kind

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;

 private:
  struct Screen;
  static const std::map<int, Screen>& screens();

  void init();
  void update();
  void showPopup(Node* popup);
  Sprite* addPicture(const std::string& name, Point position, Point anchor);

  // What entering a state does
  void showLoginButton();
  void checkClient();
  void checkVersion();
  void showPercentage();
  void finishPatch();
  void loginAsGuest();
  void showServiceCheck();
  void showTerms();

  // What buttons do
  void login();
  void openMaintenancePage();
  void openStorePage();
  void leaveForStore();
  void tryAgain();
  void tryAgainSoon();
  void stayWithThisClient();

  void giveUpOnGuestId();
  void retryAfter(float seconds);
  void retryDRXAuth();
  void retryLogin();
  void loopcheckRepatchTimer();
  void onGameStart();
  void setStartGameScene();

  int UIState_ = eMENU_UI_NONE;
  std::atomic<int> pendingUIState_ = eMENU_UI_NONE;
  bool patched_ = false;  // play begins with the resources that are there
  int patchSeconds_ = 0;

  Ptr<Sprite> spIntroBack_;
  Ptr<Sprite> spLoginBtn_;
  Ptr<Sprite> spMessage_;  // says what is going on
  Ptr<Sprite> spBubble_;
  Ptr<Label> percentLabel_;
  Ptr<Label> versionLabel_;
  Ptr<LoadingGauge> gauge_;
  Ptr<Node> popup_;
  Ptr<Node> networkPopup_;  // the resources take too long
  Ptr<MenuSceneNotice> notice_;
};

namespace ZupUtility {

/// Null while another scene runs.
MenuScene* getMenuScene();

}  // namespace ZupUtility
