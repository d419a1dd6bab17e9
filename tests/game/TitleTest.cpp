#include <gtest/gtest.h>

#include <future>

#include "engine/Clock.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/features/progress/MenuSceneNoticeInGame.h"
#include "src/launch/MenuScene.h"
#include "src/launch/MenuSceneClause.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/launch/QDPopupServerErr.h"
#include "src/launch/TitleMessage.h"
#include "src/net/QJSsl.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/play/GameScene.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/refusal.h"
#include "tests/game/Tables.h"
#include "tests/net/Packed.h"
#include "tests/net/Posts.h"
#include "tests/net/sendReply.h"

namespace {

using State = MenuScene::UIState;

constexpr Point singleButton{240, 100};  // the positions of a message's buttons
constexpr Point leftButton{190, 100};
constexpr Point rightButton{290, 100};
constexpr Point loginButton{240, 45};
constexpr Point guestButton{400, 45};
constexpr Point statusText{250, 20};  // below the login button

class Title : public testing::Test {
 protected:
  MenuScene* showTitle() {
    director::changeSceneTo(MenuScene::scene());
    stage.run(0.04);
    return stage.find<MenuScene>();
  }
  void passSeconds(int count) {
    for (int i = 0; i < count * 4; ++i) {
      gameClock::advance(0.25);
      director::advance(0.25f);
    }
  }
  void enterState(int state) {
    title->showUiforDRX(state);
    stage.frame();
  }

  Posts posts;
  Stage stage;
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  MenuScene* title = nullptr;
};

TEST_F(Title, MessageButtonsRetryOrEndTheGame) {
  title = showTitle();
  const struct {
    State state;
    Point button;
    bool staysOpen;
    int secondsUntilRetry;  // 0 for never
  } cases[] = {
      {State::eMENU_POPUP_SERVER_INSPECTION, singleButton, true, 0},
      {State::eMENU_POPUP_NETWORK_ERROR, singleButton, false, 2},
      {State::eMENU_POPUP_AUTH_ERROR, singleButton, false, 2},
      {State::eMENU_POPUP_PATCH_FAILED, singleButton, false, 1},
      {State::eMENU_POPUP_MEMBER_OUT, singleButton, false, 1},
      {State::eMENU_POPUP_NEW_CLIENT_VERSION_EXIST, leftButton, true, 0},
      {State::eMENU_POPUP_NEW_CLIENT_VERSION_EXIST, rightButton, false, 0},
      {State::eMENU_POPUP_NEW_CLIENT_VERSION, singleButton, true, 0},
  };
  for (const auto& [state, button, staysOpen, secondsUntilRetry] : cases) {
    SCOPED_TRACE(state);
    enterState(state);
    stage.tap({20, 300});
    EXPECT_TRUE(stage.find<TitleMessage>()) << "a touch beside the message must not close it";
    platform->setDRXState(ZMPManager::sessionNone);
    stage.tap(button);
    EXPECT_EQ(stage.find<TitleMessage>() != nullptr, staysOpen);
    stage.run(0.2);
    for (int second = 1; second <= 3; ++second) {
      passSeconds(1);
      const bool hasRetried = platform->getDRXState() == ZMPManager::sessionChecking;
      EXPECT_EQ(hasRetried, secondsUntilRetry && second >= secondsUntilRetry) << second;
    }
  }
  EXPECT_TRUE(director::hasEnded()) << "the game must end if the client is too old";
}

TEST_F(Title, TermsWorkIfTheirScriptRepeatsAButton) {
  constexpr char name[] = "UI_Resources/TermsUi.xml";
  std::string script = *files::read(name);
  script.insert(script.rfind("</scene>"), R"(<image id="btn_right" openglX="490" openglY="46" img="box.png"/>)");
  files::write(std::string(PATH_ANDROID_RESOURCE) + name, script);
  title = showTitle();
  for (const Point tick : {Point{266, 42}, Point{50, 42}}) {
    stage.tap(tick);
    stage.run(0.4);
  }
  EXPECT_FALSE(stage.find<MenuSceneClause>());
}

TEST_F(Title, NewMessageReplacesThePreviousOne) {
  title = showTitle();
  const auto messages = [&] {
    return std::ranges::count_if(title->children(),
                                 [](const auto& child) { return dynamic_cast<TitleMessage*>(child.get()); });
  };
  enterState(State::eMENU_POPUP_PATCH_FAILED);
  enterState(State::eMENU_POPUP_NETWORK_ERROR);
  EXPECT_EQ(messages(), 1);
  enterState(State::eMENU_UI_LOGIN);
  EXPECT_EQ(messages(), 0);
}

TEST_F(Title, RefusalStaysInFrontOfLaterMessages) {
  for (const bool isQuestion : {false, true}) {
    title = showTitle();
    bool isAnswered = false;
    showRefusal("게임에서 탈퇴하지 못했어요.", "다시 로그인한 뒤 시도해 주세요.", [&] { isAnswered = true; });
    if (isQuestion) enterState(State::eMENU_POPUP_NEW_CLIENT_VERSION_EXIST);
    else title->addChild(new QDPopupServerErr(QDPopupServerErr::unstableNetwork), 1000);
    stage.run(0.5);
    stage.press(*Stage::find<cUIButton>(stage.find<PopupXmlOneButton>()));
    stage.run(0.1);
    EXPECT_TRUE(isAnswered) << isQuestion;
  }
  stage.tap(rightButton);
  stage.frame();
  EXPECT_FALSE(stage.find<TitleMessage>()) << "now the other message must react to touches";
}

TEST_F(Title, ShowsTheTermsFirstAndThenTheLogin) {
  title = showTitle();
  EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_AGREE);
  const Point leftText{220, 42}, rightTick{266, 42}, rightText{440, 42};
  for (const Point tick : {rightTick, rightText, leftText}) {
    stage.tap(tick);
    stage.frame();
    stage.tap(tick);  // two quick taps count as one
    stage.run(0.4);
    EXPECT_TRUE(stage.find<MenuSceneClause>()) << "a later tap must remove the tick";
  }
  stage.tap(rightTick);
  stage.run(0.1);
  EXPECT_FALSE(stage.find<MenuSceneClause>());
  EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_CHECKCOUNT);
  EXPECT_EQ(platform->getDRXState(), ZMPManager::sessionChecking);

  platform->setLoginStep(ZMPManager::eLOGIN_STEP_SHOW_LOGIN);
  stage.frame();
  stage.tap(guestButton);
  EXPECT_EQ(title->nextUIState(), State::eMENU_UI_LOGIN)
      << "the guest's button must not react if the device knows no guest";
  stage.tap(loginButton);
  stage.frame();
  EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_CHECKCOUNT) << "the tap must have reached the login button";
}

TEST_F(Title, ShowsTheLoginAfterALogout) {
  platform->rememberLogout();
  title = showTitle();
  title->viewLoginBtn();
  stage.frame();
  EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_LOGIN);
}

TEST_F(Title, StopsWaitingForTheMessengerAfterAMinute) {
  title = showTitle();
  for (const State state : {State::eMENU_UI_CHECKCOUNT, State::eMENU_UI_WAIT_TOKEN}) {
    enterState(state);
    passSeconds(61);
    EXPECT_EQ(title->getM_UIState(), State::eMENU_POPUP_NETWORK_ERROR) << state;
    stage.tap(singleButton);
    EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_NONE) << "the messenger must be asked again";
    passSeconds(61);
    EXPECT_EQ(title->getM_UIState(), State::eMENU_POPUP_NETWORK_ERROR)
        << "the message must come again if the messenger still doesn't reply";
  }
  // If the player cancels the login and tries again, the waiting time must begin anew.
  for (const State state : {State::eMENU_UI_CHECKCOUNT, State::eMENU_UI_LOGIN, State::eMENU_UI_CHECKCOUNT}) {
    enterState(state);
    passSeconds(25);
  }
  EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_CHECKCOUNT);
}

TEST_F(Title, RecognisesReturningPlayersAndGuests) {
  platform->m_accessToken = std::string(17, 't');
  platform->saveFirstPlay();
  EXPECT_EQ(showTitle()->getM_UIState(), State::eMENU_UI_CHECKCOUNT);
  EXPECT_EQ(platform->getDRXState(), ZMPManager::sessionChecking);

  platform->ClearFirstPlay();
  platform->SetSocialGuestID("9001");
  title = showTitle();
  EXPECT_EQ(title->nextUIState(), State::eMENU_UI_CLIENT_CHECK);
  EXPECT_EQ(platform->getMemberNo(), 9001);
  stage.frame();
  EXPECT_TRUE(platform->LoadLoginData() && platform->m_guestPlay);
}

TEST_F(Title, GuestCanChooseHowToSignInAfterALogout) {
  const struct {
    Point choice;
    State state;
    bool isGuest;
  } cases[] = {{guestButton, State::eMENU_UI_CLIENT_CHECK, true}, {loginButton, State::eMENU_UI_CHECKCOUNT, false}};
  for (const auto& [choice, state, isGuest] : cases) {
    platform->SetSocialGuestID("9001");
    platform->m_guestPlay = true;
    platform->saveFirstPlay();
    JNIDrxMgr::LogoutComplete();
    title = showTitle();
    passSeconds(5);
    EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_LOGIN);
    stage.tap(choice);
    stage.frame();
    stage.frame();
    EXPECT_EQ(title->getM_UIState(), state);
    EXPECT_EQ(platform->m_guestPlay, isGuest);
    EXPECT_EQ(platform->GetSocialGuestID(), "9001") << "the guest's number must stay, because the shop belongs to it";
  }
}

TEST_F(Title, ShowsAStatusTextInEveryWaitingState) {
  platform->saveFirstPlay();
  title = showTitle();
  enterState(State::eMENU_UI_LOGIN);
  const Color silent = stage.colorAt(statusText);
  for (const State state :
       {State::eMENU_UI_NONE, State::eMENU_UI_CLIENT_CHECK, State::eMENU_UI_VERSION_CHECK, State::eMENU_UI_DOWNLOAD,
        State::eMENU_UI_GUEST_LOGIN, State::eMENU_UI_CHECKCOUNT, State::eMENU_UI_WAIT_TOKEN}) {
    title->ShowUI(State::eMENU_UI_LOGIN);
    title->ShowUI(state);
    EXPECT_NE(stage.colorAt(statusText), silent) << state;
  }
}

TEST_F(Title, GuestGetsANumberFromTheServer) {
  platform->m_guestPlay = true;
  platform->saveFirstPlay();
  using Numbers = std::vector<std::string>;
  const struct {
    const char* kindOfReply;
    std::string reply;
    State state;
  } cases[] = {{"no reply", "", State::eMENU_POPUP_NETWORK_ERROR},
               {"a refusal", packedReply("getguestid", 1, Numbers()), State::eMENU_POPUP_NETWORK_ERROR},
               {"a number", packedReply("getguestid", 0, Numbers{"9007"}), State::eMENU_UI_CLIENT_CHECK}};
  for (const auto& [kindOfReply, reply, state] : cases) {
    SCOPED_TRACE(kindOfReply);
    title = showTitle();
    EXPECT_EQ(title->getM_UIState(), State::eMENU_UI_GUEST_LOGIN);
    EXPECT_NE(posts.next(stage).find("\"mode\":\"getguestid\""), std::string::npos);
    if (reply.empty()) passSeconds(16);
    else QJSsl::insertMsgQueue({{Session::current().number, ""}, reply}, {});  // arrives after the server's own reply
    EXPECT_TRUE(stage.waitFor([&] { return title->getM_UIState() == state; }));
  }
  sendReply("getguestid", R"({"data": ["9008"]})");
  EXPECT_EQ(platform->GetSocialGuestID(), "9007") << "a late reply to the first request must be ignored";
  EXPECT_EQ(platform->getMemberNo(), 9007);
}

TEST_F(Title, LateGuestNumberIsIgnoredAfterALogin) {
  title = showTitle();
  enterState(State::eMENU_UI_LOGIN);
  const int asked = Session::current().number;
  stage.tap(loginButton);
  JNIDrxMgr::pirkoGotoPirkoLoginRet("단비", "4001", "", "");
  QJSsl::insertMsgQueue({{asked, ""}, packedReply("getguestid", 0, std::vector<std::string>{"9007"})}, {});
  stage.run(0.2);
  EXPECT_EQ(platform->getMemberNo(), 4001);
}

TEST_F(Title, PlayerWhoReturnsFromPlayNeedsNoDownload) {
  ZupGameData::sharedData()->hasReturnedToTitle = true;
  title = showTitle();
  enterState(State::eMENU_UI_VERSION_CHECK);
  EXPECT_EQ(title->nextUIState(), State::eMENU_UI_PATCH_DONE);
  title->showUiforDRX(State::eMENU_UI_CLIENT_CHECK);
  EXPECT_EQ(title->nextUIState(), State::eMENU_UI_PATCH_DONE) << "a late reply of the messenger must change nothing";
  stage.run(1.1);
  EXPECT_TRUE(ZupUtility::getGameScene());
  EXPECT_FALSE(ZupGameData::sharedData()->hasReturnedToTitle) << "this must be reset when play begins";
}

TEST_F(Title, ReportsASlowDownloadAfterTwoMinutes) {
  std::promise<void> end;
  const Server silent("resourceServer", [isOver = end.get_future().share()](httplib::Server& http) {
    http.Get(".*", [isOver](const httplib::Request&, httplib::Response&) { isOver.wait(); });
  });
  buildSettings().resourceServer = silent.address();
  title = showTitle();
  const auto isProblemReported = [&] { return stage.find<QDPopupServerErr>() != nullptr; };
  enterState(State::eMENU_UI_CLIENT_CHECK);
  passSeconds(100);
  title->ShowUI(State::eMENU_POPUP_PATCH_FAILED);
  title->showUiforDRX(State::eMENU_POPUP_PATCH_FAILED);
  passSeconds(100);
  enterState(State::eMENU_UI_DOWNLOAD);
  passSeconds(19);
  EXPECT_FALSE(isProblemReported()) << "the waiting time must not go on while another message is open";
  passSeconds(2);
  EXPECT_TRUE(isProblemReported());
  title->passRepatchNotice();
  passSeconds(119);
  EXPECT_FALSE(isProblemReported()) << "after the notice, the waiting time must begin anew";
  passSeconds(3);
  EXPECT_TRUE(isProblemReported());
  enterState(State::eMENU_UI_LOGIN);
  EXPECT_FALSE(isProblemReported()) << "the notice must not stay over the login button";
  enterState(State::eMENU_UI_CLIENT_CHECK);
  passSeconds(121);
  EXPECT_TRUE(isProblemReported());
  enterState(State::eMENU_UI_PATCH_DONE);
  EXPECT_FALSE(isProblemReported());
  end.set_value();
}

TEST_F(Title, ReportsAFailedDownloadWithinAMinute) {
  title = showTitle();
  enterState(State::eMENU_UI_CLIENT_CHECK);
  for (const char* attempt : {"first attempt", "second attempt"}) {
    SCOPED_TRACE(attempt);
    const double start = gameClock::now();
    EXPECT_TRUE(stage.waitFor([&] {
      gameClock::advance(0.1);
      return stage.find<QDPopupServerErr>() != nullptr;
    }));
    EXPECT_GT(gameClock::now() - start, 30) << "a server may fail for a moment, so the notice must not come earlier";
    EXPECT_LT(gameClock::now() - start, 60);
    title->passRepatchNotice();
    EXPECT_FALSE(stage.find<QDPopupServerErr>());
  }
}

TEST_F(Title, ReturningToTheLoginCancelsTheStartOfPlay) {
  title = showTitle();
  for (const State state : {State::eMENU_UI_CLIENT_CHECK, State::eMENU_UI_PATCH_DONE}) {
    enterState(state);
    enterState(State::eMENU_UI_LOGIN);
    EXPECT_EQ(cPatchManager::GetInstance()->jobCount(), 0)
        << "downloads must be cancelled, because their end would lead into the game";
    stage.run(1.1);
    EXPECT_FALSE(ZupUtility::getGameScene());
  }
}

class Notices : public Title {
 protected:
  Notices() {
    const int today = ZupUtility::getToday();
    const auto notice = [](int number, int start, int end, const char* reward) {
      return Row{{"notice", std::to_string(number)},
                 {"start", std::to_string(start)},
                 {"end", std::to_string(end)},
                 {"img", "none.png"},
                 {"url", "http://news"},
                 {"reward_type", reward}};
    };
    loadTable("notice.plist", {notice(1, today, today, "7"), notice(2, today - 1, today - 1, "8"),
                               notice(3, today, today + 1, "9"), notice(4, today + 1, today + 1, "8")});
  }
  /// Finishes the download. Returns whether the title then shows notices before play begins.
  bool showsNoticesBeforePlay() {
    ZupGameData::sharedData()->hasReturnedToTitle = true;
    title = showTitle();
    enterState(State::eMENU_UI_PATCH_DONE);
    stage.run(1.2);
    EXPECT_NE(stage.find<MenuSceneNotice>() != nullptr, ZupUtility::getGameScene() != nullptr);
    return stage.find<MenuSceneNotice>();
  }
  void tap(Point point) {
    stage.tap(point);
    stage.frame();
  }

  static constexpr Point close{409, 28}, arrowRight{455, 165}, check{46, 29};
};

TEST_F(Notices, AreShownFromLastToFirstBeforePlay) {
  ASSERT_TRUE(showsNoticesBeforePlay());
  EXPECT_TRUE(ZupGameData::sharedData()->isNoticeShownAtStart);
  tap(close);
  tap(arrowRight);
  tap(arrowRight);
  stage.drag({150, 160}, {350, 160});  // back to the last page
  stage.drag({350, 160}, {150, 160});
  stage.drag({200, 160}, {240, 160});
  EXPECT_FALSE(title->noticeRewardKind) << "a finger that moves must not open the link";
  tap({240, 160});
  EXPECT_EQ(title->noticeRewardKind, 7) << "the link of the visible page must have opened";
  tap(arrowRight);
  tap(close);
  stage.run(0.6);
  EXPECT_FALSE(ZupUtility::getGameScene()) << "there must be one more page before play begins";
  tap(close);
  stage.run(0.6);
  ASSERT_TRUE(ZupUtility::getGameScene());
  EXPECT_EQ(PlayState::current().noticeRewardKind, 7);
}

TEST_F(Notices, CanBeClosedAfterTheMessageInFront) {
  for (const bool isNoticeFirst : {true, false}) {
    SCOPED_TRACE(isNoticeFirst);
    if (isNoticeFirst) {
      ASSERT_TRUE(showsNoticesBeforePlay());
    } else {
      ZupGameData::sharedData()->hasReturnedToTitle = true;
      title = showTitle();
      enterState(State::eMENU_UI_PATCH_DONE);
    }
    enterState(State::eMENU_POPUP_NETWORK_ERROR);
    stage.run(1.2);
    const Node* notices = stage.find<MenuSceneNotice>();
    EXPECT_EQ(notices != nullptr, isNoticeFirst);
    if (notices) {
      EXPECT_GT(stage.find<TitleMessage>()->z(), notices->z())
          << "the message must be in front of the notices, so that it can be read";
    }
    tap(singleButton);
    EXPECT_FALSE(stage.find<TitleMessage>());
    stage.run(1.2);
    for (int page = 0; page < 2; ++page) tap(close);
    stage.run(0.6);
    EXPECT_TRUE(ZupUtility::getGameScene());
  }
}

TEST_F(Notices, CanBeHiddenForADay) {
  ASSERT_TRUE(showsNoticesBeforePlay());
  tap(check);
  tap(close);
  tap(close);
  EXPECT_FALSE(showsNoticesBeforePlay());
  gameClock::advance(24 * 60 * 60);
  EXPECT_TRUE(showsNoticesBeforePlay()) << "notices must be shown again on the next day";
}

TEST_F(Notices, ScreenWithoutNoticesCanBeClosedDuringPlay) {
  loadTable("notice.plist", {});
  auto* play = new GameScene;
  stage.scene().addChild(play, 3, GameScene::stageTag);
  play->addChild(new MenuSceneNoticeInGame, 3000, MenuSceneNoticeInGame::screenState);
  EXPECT_EQ(play->getGamePopupState(), inFront::notices);
  tap(arrowRight);
  stage.drag({350, 160}, {150, 160});
  tap(close);
  EXPECT_FALSE(stage.find<MenuSceneNoticeInGame>());
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

}  // namespace
