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
Result callJava(const char* method, const Arguments&... arguments) {
  return java::callStatic<Result>("com/zupzup/VANTORELLE/JNIDrxMgr", method, arguments...);
}

/// Calls a Java method and ignores its result. Most of these methods return a bool without a meaning.
template <class... Arguments>
void notifyJava(const char* method, const Arguments&... arguments) {
  callJava<bool>(method, arguments...);
}

}  // namespace

ZMPManagerAndroid* ZMPManagerAndroid::getInstance() {
  static ZMPManagerAndroid manager;
  return &manager;
}

std::string ZMPManagerAndroid::getClientVersion() const { return callJava<std::string>("getClientVersion"); }
std::string ZMPManagerAndroid::getModel() const { return callJava<std::string>("getModel"); }
std::string ZMPManagerAndroid::getAndroidVersion() const { return callJava<std::string>("getAndroidVersion"); }
std::string ZMPManagerAndroid::getDeviceID() const { return callJava<std::string>("getDeviceID"); }
std::string ZMPManagerAndroid::getGCMRegistrationId() const { return callJava<std::string>("getGCMRegistrationId"); }
std::string ZMPManagerAndroid::get_3rdPartyId() const { return callJava<std::string>("getPirkoPartyId"); }

void ZMPManagerAndroid::openUrl(const std::string& address) { notifyJava("openUrl", address); }
void ZMPManagerAndroid::openCustomUrl(const std::string& address) { notifyJava("openCustomUrl", address); }
void ZMPManagerAndroid::openEventUrl(const std::string& address, bool isInGame) {
  // Unlike most methods of the Java class, this one and "sendMessage" aren't static, so they need its object.
  java::call<bool>(JNIDrxMgr::bridge(), "openEventUrl", address, isInGame);
}
void ZMPManagerAndroid::singleMediaScanner(const std::string& path) { notifyJava("singleMediaScanner", path); }
void ZMPManagerAndroid::OpenPhotoAlbum(const Callback<Texture*>& onPicked) {
  onPhotoPicked_ = onPicked;
  notifyJava("OpenPhotoAlbumJNI");
}

void ZMPManagerAndroid::SendPhotoAlbum(const std::string& path) {
  textures::remove(path);  // an earlier photo may have had the same name
  onPhotoPicked_(ZupUtility::initTextureJpg(path));
}

void ZMPManagerAndroid::inGameOK() { notifyJava("inGameOK"); }
void ZMPManagerAndroid::processKill() { notifyJava("closeApplication"); }
bool ZMPManagerAndroid::sendMessage(int message) {
  return java::call<bool>(JNIDrxMgr::bridge(), "sendMessage", message);
}

void ZMPManagerAndroid::checkPirkoAccount() { notifyJava("checkPirkoAccount"); }
void ZMPManagerAndroid::gotoPirkoLogin() { notifyJava("gotoPirkoLogin"); }
void ZMPManagerAndroid::getPirkofriend() { notifyJava("getPirkofriend"); }
void ZMPManagerAndroid::isLogout() { notifyJava("isLogout"); }          // signs the player out
void ZMPManagerAndroid::isUnregister() { notifyJava("isUnregister"); }  // lets the player delete the account
void ZMPManagerAndroid::gotoUnregister() { notifyJava("gotoUnregister"); }
void ZMPManagerAndroid::gotoGuestAlert() { notifyJava("gotoGuestAlert"); }
void ZMPManagerAndroid::showAgreeMent() { notifyJava("showAgreeMent"); }
void ZMPManagerAndroid::HideAgreeMent() { notifyJava("HideAgreeMent"); }
void ZMPManagerAndroid::SetSmartUserID() { notifyJava("SetSmartUserID", Account::current().userId); }

void ZMPManagerAndroid::OpenKeyBoardNickName() { notifyJava("OpenKeyBoardNickName"); }
void ZMPManagerAndroid::OpenKeyBoardRecommend() { notifyJava("OpenKeyBoardRecommend"); }
void ZMPManagerAndroid::OpenKeyBoardMyDiary(const Callback<const std::string&>& onTyped) {
  onGreetingTyped_ = onTyped;
  notifyJava("OpenKeyBoardMyDiary", cFriendManager::GetInstance()->m_myProfile.greeting);
}
void ZMPManagerAndroid::OpenKeyBoardFindFriend() { notifyJava("OpenKeyBoardFindFriend"); }
void ZMPManagerAndroid::SendSearchNickname() { notifyJava("SendSearchNickname"); }
void ZMPManagerAndroid::OpenKeyBoardGuestBook() { notifyJava("OpenKeyBoardGuestBook"); }
void ZMPManagerAndroid::SendGuestBookMessage() { notifyJava("SendGuestBookMessage"); }
void ZMPManagerAndroid::OpenKeyBoardCoupon() { notifyJava("OpenKeyBoardCoupon"); }
void ZMPManagerAndroid::SendCoupon() { notifyJava("SendCouponNumJNI"); }
void ZMPManagerAndroid::CloseKeyBoard() { notifyJava("CloseKeyBoard"); }
void ZMPManagerAndroid::clearTextField() { notifyJava("clearTextField"); }
void ZMPManagerAndroid::hideTextField() { notifyJava("hideTextField"); }
void ZMPManagerAndroid::showTextField() { notifyJava("showTextField"); }
void ZMPManagerAndroid::pirkoSetNickName() { notifyJava("pirkoSetNickName"); }

void ZMPManagerAndroid::SendMessagePIRKO(const std::string& text) { notifyJava("SendMessagePIRKO", text); }
void ZMPManagerAndroid::SendPostPirkoStory(const std::string& picture) { notifyJava("SendPostPirkoStory", picture); }
void ZMPManagerAndroid::sendServerCouponNum(const std::string& number) {
  constexpr int couponEvent = 2;  // the server treats coupons as an event with this number
  ZupSendData::callEventReward(couponEvent, number);
}

void ZMPManagerAndroid::reqBuyCashItem(const std::string& product, void (*onEnded)(bool isPaid)) {
  onPurchaseEnded_ = onEnded;
  productId_ = product;
  paymentKey_.clear();
  keyRequestSession_ = Session::current().number;
  ZupSendData::callGetPaymentKey(product, static_cast<float>(player().purchase.priceInWon));
}

/// Replies to requests of an earlier Session are ignored, so only a request of the current one counts.
bool ZMPManagerAndroid::isPaymentKeyAwaited() const { return keyRequestSession_ == Session::current().number; }

void ZMPManagerAndroid::reqBuyCashItemStep2(const std::string& key) {
  keyRequestSession_.reset();
  if (key.empty() || !openPayments::add(Payment::withKey(key))) return endPurchase(false);
  paymentKey_ = key;
  notifyJava("buyCashItemInGoogleStore", productId_, key);
}

void ZMPManagerAndroid::recvBuyItemAndroid(int result, const StoreReply& reply) {
  constexpr size_t keyIndex = 2;
  const std::string& key = reply[keyIndex].empty() ? paymentKey_ : reply[keyIndex];
  const std::optional<Payment> payment = openPayments::find(key);
  if (!payment) return logLine("the store has replied to an unknown or completed purchase");
  const bool isPaid = result == bought;
  // A cancelled or failed payment stays open, because the store may later report that it was paid after all. A paid
  // one is reported to the game server, and this report is first saved on the device. If there is no room for it, the
  // payment also stays open. The store then replies again later.
  if (isPaid && ZupSendData::sendPurchaseReport(*payment, reply)) openPayments::remove(key);
  const bool isAwaited = payment->key == paymentKey_ && payment->buyerUserId == player().userId();
  if (isAwaited) endPurchase(isPaid);
}

void ZMPManagerAndroid::endPurchase(bool isPaid) {
  paymentKey_.clear();
  player().purchase = {};
  if (auto* onEnded = std::exchange(onPurchaseEnded_, nullptr)) onEnded(isPaid);
}
