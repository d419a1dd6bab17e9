#include "src/platform/ZMPManagerAndroid.h"

#include "engine/Java.h"
#include "src/app/NotBuilt.h"

namespace {

constexpr char bridge[] = "com/zupzup/VANTORELLE/JNIDrxMgr";

}  // namespace

ZMPManagerAndroid* ZMPManagerAndroid::getInstance() {
  static ZMPManagerAndroid manager;
  return &manager;
}

std::string ZMPManagerAndroid::getClientVersion() const {
  return java::callStatic<std::string>(bridge, "getClientVersion");
}

std::string ZMPManagerAndroid::getModel() const { return java::callStatic<std::string>(bridge, "getModel"); }

std::string ZMPManagerAndroid::getAndroidVersion() const {
  return java::callStatic<std::string>(bridge, "getAndroidVersion");
}

std::string ZMPManagerAndroid::getDeviceID() const { return java::callStatic<std::string>(bridge, "getDeviceID"); }

std::string ZMPManagerAndroid::getGCMRegistrationId() const {
  return java::callStatic<std::string>(bridge, "getGCMRegistrationId");
}

void ZMPManagerAndroid::openUrl(const std::string&) { notBuilt("ZMPManagerAndroid::openUrl"); }

void ZMPManagerAndroid::openEventUrl(const std::string&, bool) { notBuilt("ZMPManagerAndroid::openEventUrl"); }

void ZMPManagerAndroid::SetSmartUserID(const std::string&) { notBuilt("ZMPManagerAndroid::SetSmartUserID"); }

void ZMPManagerAndroid::inGameOK() { notBuilt("ZMPManagerAndroid::inGameOK"); }

void ZMPManagerAndroid::processKill() { notBuilt("ZMPManagerAndroid::processKill"); }

void ZMPManagerAndroid::OpenKeyBoardNickName() { notBuilt("ZMPManagerAndroid::OpenKeyBoardNickName"); }

void ZMPManagerAndroid::OpenKeyBoardMyDiary() { notBuilt("ZMPManagerAndroid::OpenKeyBoardMyDiary"); }

void ZMPManagerAndroid::CloseKeyBoard() { notBuilt("ZMPManagerAndroid::CloseKeyBoard"); }

void ZMPManagerAndroid::OpenPhotoAlbum() { notBuilt("ZMPManagerAndroid::OpenPhotoAlbum"); }

void ZMPManagerAndroid::gotoUnregister() { notBuilt("ZMPManagerAndroid::gotoUnregister"); }

void ZMPManagerAndroid::SendPostPirkoStory(const std::string&) { notBuilt("ZMPManagerAndroid::SendPostPirkoStory"); }

void ZMPManagerAndroid::SendAlertPirkoStory() { notBuilt("ZMPManagerAndroid::SendAlertPirkoStory"); }

void ZMPManagerAndroid::reqBuyCashItemStep2(const std::string&) {
  notBuilt("ZMPManagerAndroid::reqBuyCashItemStep2");
}
