#pragma once

#include "src/platform/ZMPManager.h"

/// The platform the game runs on: every call to the Java side goes through here.
class ZMPManagerAndroid : public ZMPManager {
 public:
  static ZMPManagerAndroid* getInstance();

  /// Empty without a Java side.
  std::string getClientVersion() const;
  std::string getModel() const;
  std::string getAndroidVersion() const;
  std::string getDeviceID() const;
  std::string getGCMRegistrationId() const;

  void openUrl(const std::string& address);
  void openEventUrl(const std::string& address, bool flag);
  void SetSmartUserID(const std::string& id);
  void inGameOK();
  void processKill();

  // What the player types comes back through the bridge's callbacks
  void OpenKeyBoardNickName();
  void OpenKeyBoardMyDiary();
  void CloseKeyBoard();
  /// The picked photo comes back to the profile that is open.
  void OpenPhotoAlbum();
  void gotoUnregister();

  void SendPostPirkoStory(const std::string& picture);
  void SendAlertPirkoStory();
  /// Continues a purchase of cash with the key that the game server gave for it.
  void reqBuyCashItemStep2(const std::string& key);
};
