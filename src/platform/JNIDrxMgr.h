#pragma once

#include <jni.h>

#include <cstdint>
#include <string>

#include "src/platform/ZMPManagerAndroid.h"

/// Handles the calls from Java, with one function for each. JNIDrxMgrEntry.cpp receives the calls, and runs these
/// functions on the main thread at the start of the next frame. A text that is null in Java is empty here.
class JNIDrxMgr {
 public:
  /// Keeps the Java object whose non-static methods the game calls.
  static void init(JNIEnv* env, jobject bridge);
  static jobject bridge();

  // Account. `picture` is the address of the player's photo. `friendsMarker` is empty if the messenger has no list of
  // friends for the player.
  /// The messenger knows who is signed in.
  static void pirkoAccountSuccess(const std::string& name, const std::string& memberNo, const std::string& picture,
                                  const std::string& friendsMarker);
  /// Nobody is signed in on the messenger.
  static void pirkoAccountFail();
  /// The player has signed in on the messenger's login page.
  static void pirkoGotoPirkoLoginRet(const std::string& name, const std::string& memberNo, const std::string& picture,
                                     const std::string& friendsMarker);
  static void pirkoGotoPirkoLoginFail();
  static void pirkoAccessTokenSet(const std::string& access, const std::string& refresh);
  static void LogoutComplete();
  static void UnregisterComplete();
  /// `page` says which page has closed: 0 and 2 are pages of the messenger.
  static void afterPrc(int page);

  // Friends of the messenger
  static void pirkoFriendListInit();
  static void pirkoAddGeneralFriendList(const std::string& name, const std::string& memberNo,
                                        const std::string& picture, const std::string& isBlocked);
  static void pirkoAddGameFriendList(const std::string& name, const std::string& memberNo, const std::string& picture,
                                     const std::string& isBlocked);
  static void pirkoFriendListComplete();
  /// 0 means that the list of friends is complete, 1 that it has to be cleared.
  static void friendInit(int event);
  /// A message to a friend was sent. `code` says what it was about, for example "1" for an invitation. If the player
  /// has asked the friend for something, `kind` and `id` say for what.
  static void sendMessageComplete(const std::string& code, const std::string& kind, const std::string& id);
  static void sendMessageError();
  /// The player has accepted the invitation of this member.
  static void pirkoAccept(int64_t inviter);

  // What the player has typed or picked
  static void retNickName(const std::string& name);
  /// The nickname was refused. `reason` is 2 if it isn't a valid name, for example because of its length. Any other
  /// number means that somebody else has the name.
  static void retNickNameEx(int reason);
  static void retRecommendName(const std::string& name);
  /// The greeting that other players see.
  static void retMyDiaryMent(const std::string& text);
  static void searchNickName(const std::string& name);
  static void retCouponNum(const std::string& number);
  static void retGuestBookMessage(const std::string& text);
  /// The photo that the player has chosen. The path is empty if there is none.
  static void retSavePhoto(const std::string& path);
};
