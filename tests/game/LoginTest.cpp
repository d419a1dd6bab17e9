#include <gtest/gtest.h>

#include <thread>

#include "engine/Files.h"
#include "engine/Settings.h"
#include "src/app/paths.h"
#include "src/data/Account.h"
#include "src/data/cFriendManager.h"
#include "src/launch/MenuScene.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/ui/faces/UserPhotoManager.h"
#include "tests/Stage.h"

extern "C" void Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1pirkoAccountFail(JNIEnv*, jobject, jint);

namespace {

using Bridge = JNIDrxMgr;
using Platform = ZMPManager;

class Login : public testing::Test {
 protected:
  Login() {
    stage.scene().addChild(menu, 0, MenuScene::layerTag);
    platform->init(menu);
  }

  Stage stage;
  MenuScene* menu = new MenuScene;
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
};

TEST_F(Login, EveryReplyOfTheMessengerLeadsToTheNextStep) {
  using enum MenuScene::UIState;
  using enum Platform::eLOGIN_STEP;
  const auto login = [](const char* friends) { Bridge::pirkoGotoPirkoLoginRet("단비", "4001", "", friends); };
  const struct {
    const char* what;
    std::function<void()> receiveReply;
    Platform::eLOGIN_STEP step;
    int ui;
  } cases[] = {
      {"nobody is signed in", Bridge::pirkoAccountFail, eLOGIN_STEP_SHOW_LOGIN, eMENU_UI_LOGIN},
      {"the login was cancelled", Bridge::pirkoGotoPirkoLoginFail, eLOGIN_STEP_SHOW_LOGIN, eMENU_UI_LOGIN},
      {"signed in, but the tokens are missing", [&] { login("x"); }, eLOGIN_STEP_WAIT_TOKEN, eMENU_UI_WAIT_TOKEN},
      {"half the tokens", [] { Bridge::pirkoAccessTokenSet("access", ""); }, eLOGIN_STEP_GET_FRIENDLIST,
       eMENU_UI_WAIT_TOKEN},
      {"the friends are known", Bridge::pirkoFriendListComplete, eLOGIN_STEP_COMPLETE, eMENU_UI_CLIENT_CHECK},
      {"tokens for later", [] { Bridge::pirkoAccessTokenSet("a", "r"); }, eLOGIN_STEP_COMPLETE,
       eMENU_UI_CLIENT_CHECK},
      {"signed in with tokens", [&] { login("x"); }, eLOGIN_STEP_GET_FRIENDLIST, eMENU_UI_CLIENT_CHECK},
      {"nobody is signed in any more", Bridge::pirkoAccountFail, eLOGIN_STEP_SHOW_LOGIN, eMENU_UI_LOGIN},
      {"signed in without friends", [&] { login(""); }, eLOGIN_STEP_COMPLETE, eMENU_UI_CLIENT_CHECK},
  };
  for (const auto& [what, receiveReply, step, ui] : cases) {
    receiveReply();
    EXPECT_EQ(platform->getLoginStep(), step) << what;
    EXPECT_EQ(menu->nextUIState(), ui) << what;
  }
  EXPECT_EQ(platform->getMemberNo(), 4001);
  EXPECT_EQ(Account::current().nickname, "단비");
}

TEST_F(Login, GuestNeedsNoMessenger) {
  platform->m_guestPlay = true;
  platform->guestlogin();
  EXPECT_EQ(menu->nextUIState(), MenuScene::eMENU_UI_GUEST_LOGIN);
  Bridge::pirkoAccountFail();
  EXPECT_EQ(menu->nextUIState(), MenuScene::eMENU_UI_CLIENT_CHECK);
}

TEST_F(Login, RemembersTheAccountThatSignedInLast) {
  platform->SetSocialGuestID("9001");
  for (const bool isGuest : {true, false, true}) {
    if (isGuest) menu->ShowUI(MenuScene::eMENU_UI_GUEST_LOGIN);
    else Bridge::pirkoGotoPirkoLoginRet("단비", "4001", "", "");
    menu->ShowUI(MenuScene::eMENU_UI_CLIENT_CHECK);
    EXPECT_TRUE(platform->getFirstPlay());
    EXPECT_EQ(settings::getBool("GUEST_PLAY"), isGuest);
    EXPECT_EQ(platform->getMemberNo(), isGuest ? 9001 : 4001);
  }
}

TEST_F(Login, PlayerAlwaysHasANickname) {
  const struct {
    const char *before, *answered, *after;
  } cases[] = {{"", "단비", "단비"}, {"별이", "단비", "별이"}, {"", "", "master"}};
  for (const auto& [before, answered, after] : cases) {
    Account::current().nickname = before;
    Bridge::pirkoAccountSuccess(answered, "4001", "", "friends");
    EXPECT_EQ(Account::current().nickname, after);
  }
}

TEST_F(Login, StepsDuringPlayDoNotChangeTheTitle) {
  platform->setMenuScene(nullptr);
  Bridge::pirkoFriendListComplete();
  EXPECT_EQ(platform->getLoginStep(), Platform::eLOGIN_STEP_COMPLETE);
  EXPECT_EQ(menu->nextUIState(), MenuScene::eMENU_UI_NONE);
}

TEST_F(Login, LateFriendListDoesNotSignThePlayerInAgain) {
  Bridge::pirkoGotoPirkoLoginRet("단비", "4001", "", "friends");
  Bridge::pirkoAccessTokenSet("a", "r");
  platform->rememberLogout();
  platform->setLoginStep(Platform::eLOGIN_STEP_SHOW_LOGIN);
  Bridge::pirkoFriendListComplete();
  EXPECT_EQ(platform->getLoginStep(), Platform::eLOGIN_STEP_SHOW_LOGIN);
}

TEST_F(Login, CheckDuringPlayEndsWithAnyReply) {
  platform->setMenuScene(nullptr);
  const auto succeed = [](const char* friends) {
    Bridge::pirkoAccountSuccess("단비", "4001", "", friends);
    Bridge::pirkoFriendListComplete();
  };
  const std::function<void()> answers[] = {[&] { succeed(""); }, [&] { succeed("friends"); },
                                           Bridge::pirkoAccountFail};
  for (const auto& answer : answers) {
    platform->initialize();
    EXPECT_FALSE(platform->isLoggedIn());
    answer();
    EXPECT_TRUE(platform->isLoggedIn())
        << "the check must be over, otherwise nothing would be updated after the next break";
  }
}

TEST_F(Login, IsRestoredWithACompleteTokenOrForAGuest) {
  const struct {
    size_t tokenLength;
    bool isGuest;
    bool isKnown;
  } cases[] = {{16, false, false}, {17, false, true}, {0, true, true}};
  for (const auto& [tokenLength, isGuest, isKnown] : cases) {
    platform->m_accessToken = std::string(tokenLength, 't');
    platform->m_guestPlay = isGuest;
    platform->saveFirstPlay();
    EXPECT_EQ(platform->LoadLoginData(), isKnown) << tokenLength;
    EXPECT_EQ(settings::getBool("FIRST_PLAY"), isKnown) << tokenLength;
  }
  platform->m_accessToken = std::string(17, 't');
  platform->saveFirstPlay();
  Bridge::LogoutComplete();
  EXPECT_FALSE(platform->LoadLoginData());
  EXPECT_EQ(settings::getText("ACCESS_TOKEN"), "");
}

TEST_F(Login, NextPlayerInheritsNothingAfterASignOut) {
  Bridge::pirkoGotoPirkoLoginRet("단비", "4001", "http://danbi", "friends");
  Bridge::pirkoAddGameFriendList("민지헤어", "2001", "", "");
  platform->m_diaryMent = "어서 오세요!";
  platform->m_pirStoryFlag = true;
  Bridge::LogoutComplete();
  Bridge::pirkoAccountSuccess("별이", "4002", "", "friends");
  EXPECT_EQ(Account::current().nickname, "별이");
  EXPECT_EQ(platform->getUserPhotoFilePath(4002), "");
  EXPECT_EQ(platform->m_diaryMent, "");
  EXPECT_FALSE(platform->m_pirStoryFlag) << "the new player hasn't posted anything today";
  EXPECT_FALSE(cFriendManager::GetInstance()->GetFriendInfoByMemberNo(2001));
}

TEST_F(Login, NextPlayerInheritsNothingEvenWithoutASignOut) {
  platform->SetSocialGuestID("9001");
  Bridge::pirkoGotoPirkoLoginRet("단비", "4001", "http://danbi", "friends");
  Bridge::pirkoAddGameFriendList("민지헤어", "2001", "", "");
  menu->ShowUI(MenuScene::eMENU_UI_GUEST_LOGIN);
  EXPECT_EQ(Account::current().nickname, "");
  EXPECT_EQ(platform->getUserPhotoFilePath(9001), "");
  EXPECT_FALSE(cFriendManager::GetInstance()->GetFriendInfoByMemberNo(2001));
}

TEST_F(Login, PhotoIsForgottenAtSignOut) {
  const std::string photo = std::string(userPhotoFolder) + "myPic.jpg";
  for (const char* memberNo : {"4001", "4002", "4001"}) {
    Bridge::pirkoAccountSuccess("", memberNo, "", "friends");
    EXPECT_EQ(UserPhotoManager::getInstance()->getUserPhotoPath(std::atoll(memberNo)), "");
    files::write(photo, memberNo);
    platform->setPicPath(photo);
    EXPECT_EQ(UserPhotoManager::getInstance()->getUserPhotoPath(std::atoll(memberNo)), photo);
    Bridge::LogoutComplete();
  }
}

TEST_F(Login, MessengerFriendsWithAndWithoutTheGameAreKeptApart) {
  Bridge::pirkoFriendListInit();
  Bridge::pirkoAddGeneralFriendList("윤서", "2001", "", "TRUE");
  Bridge::pirkoAddGameFriendList("민지헤어", "2001", "http://photo", "true");
  const auto* friends = cFriendManager::GetInstance();
  const Friend invited = friends->GetFriendInfoByMemberNo(-2001);
  const Friend player = friends->GetFriendInfoByMemberNo(2001);
  ASSERT_TRUE(invited && player);
  EXPECT_FALSE(invited->bMsgBlocked);
  EXPECT_TRUE(player->bMsgBlocked);
  EXPECT_EQ(platform->getUserPhotoFilePath(2001), "http://photo");
}

TEST_F(Login, RepliesFromOtherThreadsWaitForTheNextFrame) {
  std::thread([] { Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1pirkoAccountFail(nullptr, nullptr, 0); }).join();
  EXPECT_EQ(platform->getLoginStep(), Platform::eLOGIN_STEP_NONE);
  stage.frame();
  EXPECT_EQ(platform->getLoginStep(), Platform::eLOGIN_STEP_SHOW_LOGIN);
}

}  // namespace
