#pragma once

#include <atomic>

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The title: signs the player in, brings the resources up to date and starts play. The running scene's child with
/// tag 109.
class MenuScene : public Layer {
 public:
  static constexpr int sceneTag = 109;

  enum UIState {
    eMENU_UI_LOGIN = 3,
    eMENU_UI_CLIENT_CHECK = 4,
    eMENU_UI_VERSION_CHECK = 5,
    eMENU_UI_DOWNLOAD = 6,
    eMENU_UI_PATCH_DONE = 7,
    eMENU_UI_GUEST_LOGIN = 9,
    eMENU_POPUP_SERVICE_CHECK = 12,
    eMENU_POPUP_NETWORK_ERROR = 13,
    eMENU_POPUP_NEW_CLIENT_VERSION = 14,
    eMENU_POPUP_PATCH_FAILED = 17,
    eMENU_POPUP_MEMBER_OUT = 19,
    eMENU_UI_AGREE = 21,
    eMENU_UI_CHECKCOUNT = 22,
    eMENU_UI_WAIT_TOKEN = 24,
  };

  static Scene* scene();

  /// Enters the state with the next frame. Any thread.
  void showUiforDRX(int state) { m_pendingUIState = state; }
  int pendingUIState() const { return m_pendingUIState; }
  /// Enters the state at once.
  void ShowUI(int /*state*/) { notBuilt("MenuScene::ShowUI"); }
  int getM_UIState() const { return m_UIState; }
  void RemoveSpritePopup() { notBuilt("MenuScene::RemoveSpritePopup"); }
  void UpdateLoadingGauge(int /*percent*/) { notBuilt("MenuScene::UpdateLoadingGauge"); }
  void initAniLoadingGauge() { notBuilt("MenuScene::initAniLoadingGauge"); }
  /// Shows how far the patcher is.
  void DrawDownLoadTotalInfo() { notBuilt("MenuScene::DrawDownLoadTotalInfo"); }

  // Answers to the notice that the resources don't come
  void startRepatch();
  void passRepatchNotice();

 private:
  void init();

  int m_UIState = 1;
  std::atomic<int> m_pendingUIState = 1;
};
