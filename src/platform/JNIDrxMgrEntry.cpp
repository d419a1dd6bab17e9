#include <tuple>

#include "engine/Director.h"
#include "engine/Java.h"
#include "engine/MainThread.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/zupSaveData.h"

// The native methods of the Java class com.zupzup.VANTORELLE.JNIDrxMgr. Java may call them on any thread. JNI
// requires that a "_" in a method's name is written as "_1" in C++, so JNI_1init is the method JNI_init.

#define CALLBACK(Result, method) \
  extern "C" JNIEXPORT Result JNICALL Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1##method

namespace {

std::string toCppValue(jstring text) { return java::toText(java::environment(), text); }
template <class T>
T toCppValue(T value) {
  return value;
}

/// Calls the function on the main thread at the start of the next frame. The arguments are converted at once, because
/// Java's texts are only valid until this call returns.
template <class Callback, class... JavaValues>
void callOnMainThread(Callback callback, JavaValues... arguments) {
  runOnMain([callback, values = std::make_tuple(toCppValue(arguments)...)] { std::apply(callback, values); });
}

/// The keys that identify the device to the platform server.
zupSaveData* keys() { return zupSaveData::sharedZupSaveData(); }

}  // namespace

// Called before the first frame, on the main thread
CALLBACK(void, init)(JNIEnv* env, jobject bridge) { JNIDrxMgr::init(env, bridge); }
// In spite of its name, reads the saved login, and returns whether somebody is still signed in.
CALLBACK(jboolean, setupPirko)(JNIEnv*, jobject) { return platform().LoadLoginData(); }

// Account
CALLBACK(void, exit)(JNIEnv*, jobject) { callOnMainThread(director::end); }
CALLBACK(void, pirkoAuthSuccess)(JNIEnv*, jobject) {}  // the game waits for pirkoAccountSuccess, which has the name
CALLBACK(void, pirkoAccountSuccess)
(JNIEnv*, jobject, jstring name, jstring memberNo, jstring picture, jstring friendListMarker) {
  callOnMainThread(JNIDrxMgr::pirkoAccountSuccess, name, memberNo, picture, friendListMarker);
}
CALLBACK(void, pirkoAccountFail)(JNIEnv*, jobject, jint) { callOnMainThread(JNIDrxMgr::pirkoAccountFail); }
CALLBACK(void, pirkoGotoPirkoLoginRet)
(JNIEnv*, jobject, jstring name, jstring memberNo, jstring picture, jstring friendListMarker) {
  callOnMainThread(JNIDrxMgr::pirkoGotoPirkoLoginRet, name, memberNo, picture, friendListMarker);
}
CALLBACK(void, pirkoGotoPirkoLoginFail)(JNIEnv*, jobject) { callOnMainThread(JNIDrxMgr::pirkoGotoPirkoLoginFail); }
CALLBACK(void, pirkoAccessTokenSet)(JNIEnv*, jobject, jstring accessToken, jstring refreshToken) {
  callOnMainThread(JNIDrxMgr::pirkoAccessTokenSet, accessToken, refreshToken);
}
CALLBACK(void, LogoutComplete)(JNIEnv*, jobject) { callOnMainThread(JNIDrxMgr::LogoutComplete); }
CALLBACK(void, UnregisterComplete)(JNIEnv*, jobject) { callOnMainThread(JNIDrxMgr::UnregisterComplete); }
CALLBACK(void, afterPrc)(JNIEnv*, jobject, jint page) { callOnMainThread(JNIDrxMgr::afterPrc, page); }
CALLBACK(jlong, getMemberNo)(JNIEnv*, jobject) { return platform().getMemberNo(); }
CALLBACK(jstring, getGameId)(JNIEnv* env, jobject) { return java::toJavaString(env, ZMPManager::m_gameId); }

// Friends of the messenger
CALLBACK(void, pirkoFriendListInit)(JNIEnv*, jobject) { callOnMainThread(JNIDrxMgr::pirkoFriendListInit); }
CALLBACK(void, pirkoAddGeneralFriendList)
(JNIEnv*, jobject, jstring name, jstring memberNo, jstring picture, jstring isBlocked) {
  callOnMainThread(JNIDrxMgr::pirkoAddGeneralFriendList, name, memberNo, picture, isBlocked);
}
CALLBACK(void, pirkoAddGameFriendList)
(JNIEnv*, jobject, jstring name, jstring memberNo, jstring picture, jstring isBlocked) {
  callOnMainThread(JNIDrxMgr::pirkoAddGameFriendList, name, memberNo, picture, isBlocked);
}
CALLBACK(void, pirkoFriendListComplete)(JNIEnv*, jobject) { callOnMainThread(JNIDrxMgr::pirkoFriendListComplete); }
CALLBACK(void, friendInit)(JNIEnv*, jobject, jint event) { callOnMainThread(JNIDrxMgr::friendInit, event); }
CALLBACK(void, sendMessageComplete)(JNIEnv*, jobject, jstring purpose, jstring friendKind, jstring collectionNumber) {
  callOnMainThread(JNIDrxMgr::sendMessageComplete, purpose, friendKind, collectionNumber);
}
CALLBACK(void, sendMessageError)(JNIEnv*, jobject) { callOnMainThread(JNIDrxMgr::sendMessageError); }
CALLBACK(void, pirkoAccept)(JNIEnv*, jobject, jlong inviter) { callOnMainThread(JNIDrxMgr::pirkoAccept, inviter); }

// What the player has typed or picked
CALLBACK(void, retNickName)(JNIEnv*, jobject, jstring name) { callOnMainThread(JNIDrxMgr::retNickName, name); }
CALLBACK(void, retNickNameEx)(JNIEnv*, jobject, jint reason) { callOnMainThread(JNIDrxMgr::retNickNameEx, reason); }
CALLBACK(void, retRecommendName)(JNIEnv*, jobject, jstring name) {
  callOnMainThread(JNIDrxMgr::retRecommendName, name);
}
CALLBACK(void, retMyDiaryMent)(JNIEnv*, jobject, jstring text) { callOnMainThread(JNIDrxMgr::retMyDiaryMent, text); }
CALLBACK(void, searchNickName)(JNIEnv*, jobject, jstring name) { callOnMainThread(JNIDrxMgr::searchNickName, name); }
CALLBACK(void, retCouponNum)(JNIEnv*, jobject, jstring number) { callOnMainThread(JNIDrxMgr::retCouponNum, number); }
CALLBACK(void, retGuestBookMessage)(JNIEnv*, jobject, jstring text) {
  callOnMainThread(JNIDrxMgr::retGuestBookMessage, text);
}
CALLBACK(void, retSavePhoto)(JNIEnv*, jobject, jstring path) { callOnMainThread(JNIDrxMgr::retSavePhoto, path); }

// The device's keys. These functions don't wait for the main thread, because Java may need the result at once.
CALLBACK(void, saveMainKey)(JNIEnv*, jobject, jstring key) { keys()->saveMainKey(toCppValue(key)); }
CALLBACK(void, setNextKey)(JNIEnv*, jobject, jstring key) { keys()->setNextKey(toCppValue(key)); }
CALLBACK(void, removeKey)(JNIEnv*, jobject) { keys()->removeMainKeyInDevice(); }
CALLBACK(void, setStep)(JNIEnv*, jobject, jint step) { keys()->setStep(step); }
CALLBACK(jstring, getDeviceId)(JNIEnv* env, jobject) { return java::toJavaString(env, keys()->getDeviceId()); }
CALLBACK(jstring, getSignature)(JNIEnv* env, jobject) { return java::toJavaString(env, keys()->getSignature()); }
CALLBACK(jint, getStep)(JNIEnv*, jobject) { return keys()->getStep(); }
CALLBACK(jint, getIsMember)(JNIEnv*, jobject) { return keys()->getMemberValue(); }

// The store
CALLBACK(void, purchaseResult)
(JNIEnv*, jobject, jint result, jstring text1, jstring text2, jstring paymentKey, jstring text4, jstring text5) {
  // The game itself only uses the payment key. The game server checks the other texts.
  const ZMPManagerAndroid::StoreReply reply{toCppValue(text1), toCppValue(text2), toCppValue(paymentKey),
                                            toCppValue(text4), toCppValue(text5)};
  runOnMain([=] { platform().recvBuyItemAndroid(result, reply); });
}
