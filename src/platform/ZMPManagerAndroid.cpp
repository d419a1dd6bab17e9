#include "src/platform/ZMPManagerAndroid.h"

#include <utility>

#include "engine/Java.h"
#include "engine/Log.h"
#include "engine/Texture.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Session.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/platform/openPayments.h"

namespace {

template <class Result = void, class... Arguments>
Result ask(const char* method, const Arguments&... arguments) {
  return java::callStatic<Result>("com/zupzup/VANTORELLE/JNIDrxMgr", method, arguments...);
}

/// For the many Java methods that return a bool without a meaning.
template <class... Arguments>
void tell(const char* method, const Arguments&... arguments) {
  ask<bool>(method, arguments...);
}

}  // namespace

ZMPManagerAndroid* ZMPManagerAndroid::getInstance() {
  static ZMPManagerAndroid manager;
  return &manager;
}

std::string ZMPManagerAndroid::getClientVersion() const { return ask<std::string>("getClientVersion"); }
std::string ZMPManagerAndroid::getModel() const { return ask<std::string>("getModel"); }
std::string ZMPManagerAndroid::getAndroidVersion() const { return ask<std::string>("getAndroidVersion"); }
std::string ZMPManagerAndroid::getDeviceID() const { return ask<std::string>("getDeviceID"); }
std::string ZMPManagerAndroid::getGCMRegistrationId() const { return ask<std::string>("getGCMRegistrationId"); }
std::string ZMPManagerAndroid::get_3rdPartyId() const { return ask<std::string>("getPirkoPartyId"); }

void ZMPManagerAndroid::openUrl(const std::string& address) { tell("openUrl", address); }
void ZMPManagerAndroid::openCustomUrl(const std::string& address) { tell("openCustomUrl", address); }
void ZMPManagerAndroid::openEventUrl(const std::string& address, bool flag) {
  java::call<bool>(JNIDrxMgr::bridge(), "openEventUrl", address, flag);
}
void ZMPManagerAndroid::singleMediaScanner(const std::string& path) { tell("singleMediaScanner", path); }
void ZMPManagerAndroid::OpenPhotoAlbum(const Callback<Texture*>& picked) {
  photoPicked_ = picked;
  tell("OpenPhotoAlbumJNI");
}

void ZMPManagerAndroid::SendPhotoAlbum(const std::string& path) {
  textures::remove(path);  // an earlier photo may have had the same name
  photoPicked_(ZupUtility::initTextureJpg(path));
}

void ZMPManagerAndroid::inGameOK() { tell("inGameOK"); }
void ZMPManagerAndroid::processKill() { tell("closeApplication"); }
bool ZMPManagerAndroid::sendMessage(int message) {
  return java::call<bool>(JNIDrxMgr::bridge(), "sendMessage", message);
}

void ZMPManagerAndroid::checkPirkoAccount() { tell("checkPirkoAccount"); }
void ZMPManagerAndroid::gotoPirkoLogin() { tell("gotoPirkoLogin"); }
void ZMPManagerAndroid::getPirkofriend() { tell("getPirkofriend"); }
void ZMPManagerAndroid::isLogout() { tell("isLogout"); }
void ZMPManagerAndroid::isUnregister() { tell("isUnregister"); }
void ZMPManagerAndroid::gotoUnregister() { tell("gotoUnregister"); }
void ZMPManagerAndroid::gotoGuestAlert() { tell("gotoGuestAlert"); }
void ZMPManagerAndroid::showAgreeMent() { tell("showAgreeMent"); }
void ZMPManagerAndroid::HideAgreeMent() { tell("HideAgreeMent"); }
void ZMPManagerAndroid::SetSmartUserID() { tell("SetSmartUserID", Account::current().userId); }

void ZMPManagerAndroid::OpenKeyBoardNickName() { tell("OpenKeyBoardNickName"); }
void ZMPManagerAndroid::OpenKeyBoardRecommend() { tell("OpenKeyBoardRecommend"); }
void ZMPManagerAndroid::OpenKeyBoardMyDiary(const Callback<const std::string&>& typed) {
  greetingTyped_ = typed;
  tell("OpenKeyBoardMyDiary", cFriendManager::GetInstance()->m_myProfile.greeting);
}
void ZMPManagerAndroid::OpenKeyBoardFindFriend() { tell("OpenKeyBoardFindFriend"); }
void ZMPManagerAndroid::SendSearchNickname() { tell("SendSearchNickname"); }
void ZMPManagerAndroid::OpenKeyBoardGuestBook() { tell("OpenKeyBoardGuestBook"); }
void ZMPManagerAndroid::SendGuestBookMessage() { tell("SendGuestBookMessage"); }
void ZMPManagerAndroid::OpenKeyBoardCoupon() { tell("OpenKeyBoardCoupon"); }
void ZMPManagerAndroid::SendCoupon() { tell("SendCouponNumJNI"); }
void ZMPManagerAndroid::CloseKeyBoard() { tell("CloseKeyBoard"); }
void ZMPManagerAndroid::clearTextField() { tell("clearTextField"); }
void ZMPManagerAndroid::hideTextField() { tell("hideTextField"); }
void ZMPManagerAndroid::showTextField() { tell("showTextField"); }
void ZMPManagerAndroid::pirkoSetNickName() { tell("pirkoSetNickName"); }

void ZMPManagerAndroid::SendMessagePIRKO(const std::string& text) { tell("SendMessagePIRKO", text); }
void ZMPManagerAndroid::SendPostPirkoStory(const std::string& picture) { tell("SendPostPirkoStory", picture); }
void ZMPManagerAndroid::sendServerCouponNum(const std::string& number) {
  constexpr int couponEvent = 2;
  ZupSendData::callEventReward(couponEvent, number);
}

void ZMPManagerAndroid::reqBuyCashItem(const std::string& product, void (*whenOver)(bool isPaid)) {
  purchaseOver_ = whenOver;
  productId_ = product;
  paymentKey_.clear();
  keyAwaitedIn_ = Session::current().number;
  ZupSendData::callGetPaymentKey(product, static_cast<float>(player().purchase.amount));
}

bool ZMPManagerAndroid::isPaymentKeyAwaited() const { return keyAwaitedIn_ == Session::current().number; }

void ZMPManagerAndroid::reqBuyCashItemStep2(const std::string& key) {
  keyAwaitedIn_.reset();
  if (key.empty() || !openPayments::add(Payment::withKey(key))) return endPurchase(false);
  paymentKey_ = key;
  tell("buyCashItemInGoogleStore", productId_, key);
}

void ZMPManagerAndroid::recvBuyItemAndroid(int result, const StoreAnswer& answer) {
  constexpr size_t keyPlace = 2;
  const std::string& key = answer[keyPlace].empty() ? paymentKey_ : answer[keyPlace];
  const std::optional<Payment> payment = openPayments::find(key);
  if (!payment) return logLine("the store answers what it was not asked, or once more");
  const bool isPaid = result == bought;
  // A payment that was cancelled or has failed stays open, because the store may find out later that it was paid
  // after all. It also stays open if the device had no room to save the report: then the store will reply again.
  if (isPaid && ZupSendData::callPurchaseDone(*payment, answer)) openPayments::remove(key);
  const bool isAwaited = payment->key == paymentKey_ && payment->buyer == player().userId();
  if (isAwaited) endPurchase(isPaid);
}

void ZMPManagerAndroid::endPurchase(bool isPaid) {
  paymentKey_.clear();
  player().purchase = {};
  if (auto* over = std::exchange(purchaseOver_, nullptr)) over(isPaid);
}
