#pragma once

/// What the player's account and the patcher need from the title screen. They tell it how far the login is. The title
/// screen shows this and starts the next step. ZMPManager::getMenuScene() returns the title screen, or null if it
/// isn't open.
class Title {
 public:
  enum UIState {
    eMENU_UI_NONE = 1,   // connects to the messenger again after an error
    eMENU_UI_LOGIN = 3,  // shows the login buttons
    /// The player is signed in. Downloads the client info: a file that says which version of the game is needed, and
    /// whether the servers are being maintained.
    eMENU_UI_CLIENT_CHECK = 4,
    eMENU_UI_VERSION_CHECK = 5,          // this version of the game is new enough; checks for newer resources
    eMENU_UI_DOWNLOAD = 6,               // downloads the newer resources and shows the progress
    eMENU_UI_PATCH_DONE = 7,             // all resources are on the device; play can begin
    eMENU_UI_GUEST_LOGIN = 9,            // signs in the guest of this device
    eMENU_POPUP_SERVER_INSPECTION = 11,  // maintenance; not used at present
    eMENU_POPUP_SERVICE_CHECK = 12,      // maintenance
    eMENU_POPUP_NETWORK_ERROR = 13,
    eMENU_POPUP_NEW_CLIENT_VERSION = 14,        // the player has to update the application
    eMENU_POPUP_NEW_CLIENT_VERSION_EXIST = 15,  // the player may update it; not used at present
    eMENU_POPUP_AUTH_ERROR = 16,                // the player couldn't be signed in; not used at present
    eMENU_POPUP_PATCH_FAILED = 17,              // the resources couldn't be updated
    eMENU_POPUP_MEMBER_OUT = 19,                // the account was deleted
    eMENU_UI_AGREE = 21,                        // shows the terms of use
    eMENU_UI_CHECKCOUNT = 22,                   // waits for the messenger to say who is signed in
    eMENU_UI_WAIT_TOKEN = 24,                   // waits for the messenger's access tokens
  };

  /// Enters the state (a UIState) in the next frame. Thread-safe.
  virtual void showUiforDRX(int state) = 0;
  /// Enters the state at once.
  virtual void ShowUI(int state) = 0;

  // Progress of the login
  /// Moves the progress bar to this percentage.
  virtual void UpdateLoadingGauge(int percent) = 0;
  /// Stops the progress bar if it moves by itself.
  virtual void initAniLoadingGauge() = 0;
  /// Shows the progress of the downloads.
  virtual void DrawDownLoadTotalInfo() = 0;

 protected:
  ~Title() = default;
};
