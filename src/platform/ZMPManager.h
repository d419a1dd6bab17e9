#pragma once

#include <cstdint>
#include <string>

#include "src/app/NotBuilt.h"
#include "src/platform/MobileZupCallBack.h"

class MenuScene;

/// The player's account on the messenger, and the steps that sign him in. Reached through
/// ZMPManagerAndroid::getInstance(), which adds the calls to the Java side.
class ZMPManager {
 public:
  /// Each step leads to the next by itself or when the Java side answers.
  enum eLOGIN_STEP {
    eLOGIN_STEP_NONE = 0,
    eLOGIN_STEP_GET_FRIENDLIST = 2,
    eLOGIN_STEP_GET_ACHIEVELIST = 3,
    eLOGIN_STEP_GET_PROMOTION = 4,
    eLOGIN_STEP_COMPLETE = 5,
    eLOGIN_STEP_SHOW_LOGIN = 7,
    eLOGIN_STEP_WAIT_TOKEN = 8,
  };
  /// What the player is typing.
  enum eEDIT_STEP { editNone, editNickname, editFriendSearch, editDiary, editGuestBook, editCoupon, editRecommender };

  // Signing in and out
  void init(MenuScene* scene);
  void checkAccount();
  void login();
  void guestlogin();
  void logout();
  void unreigster();
  void setLoginStep(eLOGIN_STEP step);
  eLOGIN_STEP getLoginStep() const { return m_loginStep; }
  /// Whether the account still stands.
  bool checkMemberNo() const;

  // What the platform server says
  void setLaunchingState(int /*state*/) { notBuilt("ZMPManager::setLaunchingState"); }
  void setLaunchingServerInfo(const std::string& /*text*/) { notBuilt("ZMPManager::setLaunchingServerInfo"); }
  MobileZupCallBack* callBack() { return &m_callBack; }

  // Pages that the messenger no longer has
  void showFriendPage(int64_t /*memberNo*/) {}

  // The saved login
  bool LoadLoginData();
  void saveFirstPlay();
  void ClearFirstPlay();
  bool getFirstPlay() const { return m_firstPlay; }
  std::string GetSocialGuestID() const;
  void SetSocialGuestID(const std::string& id);

  // Who he is
  int64_t getMemberNo() const { return m_memberNo; }
  void setMemberNo(int64_t memberNo) { m_memberNo = memberNo; }
  /// An empty name changes nothing.
  void setNickName(const std::string& name);
  void setPicPath(const std::string& path) { m_picPath = path; }
  void setMyDiaryMent(const std::string& text);
  /// Where a member's photo is; empty when nobody knows.
  std::string getUserPhotoFilePath(int64_t memberNo) const;
  void reqUserProfile(int64_t memberNo);

  void setEditStep(eEDIT_STEP step) { m_editStep = step; }
  eEDIT_STEP getEditStep() const { return m_editStep; }

  int64_t m_memberNo = 0;
  std::string m_userId;  // how the game server knows the account
  std::string m_nickName;
  std::string m_recommendName;
  std::string m_pirkoName;
  std::string m_diaryMent;
  std::string m_picPath;
  std::string m_pirPicPath;
  bool m_guestPlay = false;
  bool m_nickNameEntered = false;

  // What messages and posts are about, between their screen and their answer
  int m_msgSource = 0;  // the next collection request tells the server
  int m_msgKind = 0;    // 3 or 4 when the message asked a friend back who had been away
  int m_msgStage = 0;   // 1 doubles the pay of the next part-time job, 2 has done so
  int m_msgItemId = 0;
  int m_msgItemKind = 0;
  bool m_pirStoryFlag = false;  // no more posts today
  int m_pirStoryCount = 0;
  bool m_guestBookNew = false;
  int m_guestBookSendId = 0;
  bool m_guestBookSecretIndex = false;
  bool m_cafeJoinPending = false;
  bool m_addedFriendsNew = false;

 protected:
  MobileZupCallBack m_callBack;
  eLOGIN_STEP m_loginStep = eLOGIN_STEP_NONE;
  eEDIT_STEP m_editStep = editNone;
  bool m_firstPlay = false;
};
