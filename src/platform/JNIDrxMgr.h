#pragma once

#include <jni.h>

#include <cstdint>
#include <string>

#include "src/platform/ZMPManagerAndroid.h"

/// Handles calls from Java. JNIDrxMgrEntry.cpp receives them, and runs these functions on the main thread at the
/// start of the next frame. A text that is null in Java is empty here.
class JNIDrxMgr {
 public:
  /// Stores the Java object `bridge`. The game calls its methods that aren't static.
  static void init(JNIEnv* env, jobject bridge);
  static jobject bridge();

  // Account. `picture` is the address of the player's photo. `friendListMarker` is empty if the messenger has no list
  // of friends for the player; otherwise its content doesn't matter.
  /// The messenger knows who is signed in.
  static void pirkoAccountSuccess(const std::string& name, const std::string& memberNo, const std::string& picture,
                                  const std::string& friendListMarker);
  /// Nobody is signed in on the messenger.
  static void pirkoAccountFail();
  /// The player has signed in on the messenger's login page.
  static void pirkoGotoPirkoLoginRet(const std::string& name, const std::string& memberNo, const std::string& picture,
                                     const std::string& friendListMarker);
  /// The player has left the messenger's login page without signing in.
  static void pirkoGotoPirkoLoginFail();
  /// The messenger has sent the tokens with which the player can be signed in again at the next start.
  static void pirkoAccessTokenSet(const std::string& accessToken, const std::string& refreshToken);
  static void LogoutComplete();
  /// The player has deleted the account.
  static void UnregisterComplete();
  /// A web page that was opened from the game has closed. Loads the friends and the player's profile again. But after
  /// the pages 0 and 2, on which the player could sign in, asks the messenger who is signed in.
  static void afterPrc(int page);

  // Friends of the messenger
  /// Clears the list of friends, because a new one follows.
  static void pirkoFriendListInit();
  /// Adds a friend who doesn't play the game. `isBlocked` is "true" if the messenger doesn't deliver messages to this
  /// friend.
  static void pirkoAddGeneralFriendList(const std::string& name, const std::string& memberNo,
                                        const std::string& picture, const std::string& isBlocked);
  /// Adds a friend who plays the game. For `isBlocked`, see pirkoAddGeneralFriendList().
  static void pirkoAddGameFriendList(const std::string& name, const std::string& memberNo, const std::string& picture,
                                     const std::string& isBlocked);
  /// The messenger has sent all friends. During the login, this starts the next step.
  static void pirkoFriendListComplete();
  /// Another way to report events of the list of friends: 0 if the list is complete, 1 if it has to be cleared.
  static void friendInit(int event);
  /// A message to a friend was sent. `purpose` says what it was about: "1" for an invitation, "2" for things of a
  /// collection, "3" for beauty products, "4" for help, "5" for a part-time job. `friendKind` is a tFriendInfo::Kind.
  /// `collectionNumber` is "0" if the message wasn't about a collection.
  static void sendMessageComplete(const std::string& purpose, const std::string& friendKind,
                                  const std::string& collectionNumber);
  static void sendMessageError();
  /// The player has accepted the invitation of this member of the messenger.
  static void pirkoAccept(int64_t inviter);

  // What the player has typed or picked. An empty text means that the player has typed nothing.
  static void retNickName(const std::string& name);
  /// The nickname was refused. `reason` is 2 if it isn't a valid name, for example because of its length. Any other
  /// number means that somebody else has the name.
  static void retNickNameEx(int reason);
  /// The name of the friend who recommended the game.
  static void retRecommendName(const std::string& name);
  /// The greeting that other players see.
  static void retMyDiaryMent(const std::string& text);
  static void searchNickName(const std::string& name);
  static void retCouponNum(const std::string& number);
  static void retGuestBookMessage(const std::string& text);
  /// The photo that the player has chosen. The path is empty if there is none.
  static void retSavePhoto(const std::string& path);
};
