#include "engine/Director.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/features/social/profile/PopupProfile.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/balloons/CCareMng.h"
#include "src/ui/messages/popups.h"
#include "tests/game/Tables.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class FriendReplies : public ShopWithReplies {
 protected:
  FriendReplies() { player.serverTime = "270115120000"; }

  void receiveFriendList() {
    sendReply("friends", R"({"data": {
      "friends": [["101", 101, 30],
                  ["5000000001", 1001, 12, 30, 0, "270115080000", 3, 1, "0", "photo", "nickname", 100, 0, 0, 2],
                  ["5000000002", 1002, 5, 0, 0, "261215080000", 0, 0]],
      "pirko": [["5000000002", "270115", 2], ["9", "270114", 1]],
      "recommand": [["6001", 1003, 4, "", "stranger"], ["5000000001", 1001, 12, "", "friend"]]}})");
  }
  /// Lists all friends except the built-in one, with a * for favourites. After the / comes the number of favourites.
  std::string describeFriends() const {
    std::string all;
    for (const Friend& person : friendManager.m_vFaFriendList)
      if (person->memberNo != 101) all += std::to_string(person->nUserID) + (person->nFavorite ? "* " : " ");
    return all + "/ " + std::to_string(friendManager.m_vMarkFriendList.size());
  }

  cFriendManager& friendManager = *cFriendManager::GetInstance();
};

TEST_F(FriendReplies, NewFriendListReplacesThePreviousOne) {
  const Friend onMessenger = friendManager.AddFriendPIRKO("messenger", -77, tFriendInfo::messenger, 1, "", false);
  for (const char* time : {"first", "second"}) {
    SCOPED_TRACE(time);
    receiveFriendList();
    EXPECT_EQ(describeFriends(), "1001* 1002 / 1");
    EXPECT_EQ(friendManager.m_nAddFriendCnt, 2);
    EXPECT_EQ(friendManager.m_vNotFaFriendList, cFriendManager::List{onMessenger});
    ASSERT_EQ(friendManager.m_vRecommendFriendList.size(), 1u);
    EXPECT_EQ(friendManager.m_vRecommendFriendList[0]->nUserID, 1003);
    EXPECT_EQ(player.messagedFriends.size(), 2u);
    EXPECT_FALSE(friendManager.GetFriendInfoByUserID(1002)->bCanMsgToday);
  }

  sendReply("friends", R"({"data": {"friends": [["5000000001", 1001, 13]]}})");
  const Friend person = friendManager.GetFriendInfoByUserID(1001);
  EXPECT_EQ(person->nLevel, 13);
  EXPECT_EQ(person->strNickName, "nickname") << "a value that is missing in a short row must stay";

  sendReply("friends", R"({"data": {"friends": []}})");
  EXPECT_EQ(describeFriends(), "/ 0");
  EXPECT_EQ(friendManager.m_nAddFriendCnt, 0);
}

TEST_F(FriendReplies, MessengerFriendCanBeAddedAgainAfterEitherHasEndedTheFriendship) {
  const Friend person =
      friendManager.AddFriendPIRKO("messenger", 5000000001, tFriendInfo::messengerPlayer, 2, "", false);
  player.shownOwnerMemberNo = person->memberNo;
  constexpr char deleted[] = R"({"rdata2": [1001]})";
  constexpr char others[] = R"({"data": {"friends": [["5000000002", 1002, 5]]}})";
  for (const auto& [mode, reply, isVisiting] :
       {std::tuple("delfriend", deleted, false), {"friends", others, false}, {"friends", others, true}}) {
    SCOPED_TRACE(std::string(mode) + (isVisiting ? " during a visit" : ""));
    PlayState::current().isVisitingFriend = false;
    receiveFriendList();
    ASSERT_EQ(describeFriends(), "1001* 1002 / 1");
    PlayState::current().isVisitingFriend = isVisiting;
    sendReply(mode, reply);
    EXPECT_EQ(describeFriends(), "1002 / 0");
    EXPECT_EQ(friendManager.m_nAddFriendCnt, 1);
    EXPECT_EQ(friendManager.m_vNotFaFriendList, cFriendManager::List{person});
    EXPECT_EQ(person->nKind, tFriendInfo::messengerPlayer);
  }
}

TEST_F(FriendReplies, ProfileOffersOnlyActionsThatArePossible) {
  receiveFriendList();
  const auto buttonsFor = [&](int64_t member) {
    friendManager.m_myProfile = {};
    friendManager.m_myProfile.memberNo = member;
    PopupProfile::open(PopupProfile::ofFriend);
    const auto count = std::ssize(Stage::all<cUIButton>(*play->childByTag(inFront::question)));
    popups::closeAll();
    return count;
  };
  constexpr int64_t favourite = 5000000001, plainFriend = 5000000002, builtIn = 101, stranger = 6001;
  const auto all = buttonsFor(plainFriend);
  EXPECT_EQ(buttonsFor(favourite), all - 1) << "a favourite must not be offered as a favourite again";
  EXPECT_EQ(buttonsFor(builtIn), all - 1) << "it must not be possible to delete the built-in friend";
  EXPECT_EQ(buttonsFor(stranger), all - 2);

  loadSampleTables();
  EXPECT_EQ(buttonsFor(plainFriend), all) << "the button for shop classes must not work for beginners";
  player.setM_level(12);
  EXPECT_EQ(buttonsFor(plainFriend), all + 1);
  play->setGamePopupState(inFront::visitors);
  EXPECT_EQ(buttonsFor(plainFriend), all)
      << "the button for shop classes must not work where their screen can't open";
}

TEST_F(FriendReplies, ProfileButtonsAffectThePersonShown) {
  sendReply("getuserprofile", R"({"rdata2": [3], "data": [8, "8001", "first", "", 20, 1, "hello", 12, "270115"]})");
  sendReply("getuserprofile", R"({"rdata2": [3], "data": [9, "8002", "second", "", 30, 0, "hi", 5, "270115"]})");
  ASSERT_TRUE(isShown("first"));
  const auto buttons = Stage::all<cUIButton>(*play->childByTag(inFront::question));
  const auto add =
      std::ranges::find_if(buttons, [](const Node* one) { return finger::findLabel(*one, "친구 등록"); });
  ASSERT_NE(add, buttons.end());
  press(static_cast<int>(add - buttons.begin()));
  EXPECT_EQ(newRequests(), R"(addfriend[7,"8001"])");
}

TEST_F(FriendReplies, DuplicateAndMalformedFriendsAreIgnored) {
  sendReply("friends", R"({"data": {"friends": [["101", 101, 30], ["5000000001", 1001, 12, 0, 0, "0", 0, 1],
                                             ["5000000001", 1001, 12, 0, 0, "0", 0, 1], [], "friend"]}})");
  EXPECT_EQ(describeFriends(), "1001* / 1");
  for (const char* data : {R"(["5000000003", 1004, "new", "", 3])", R"(["5000000003", 1004, "new", "", 3])", "[]"})
    sendReply("addfriend", std::string(R"({"data": )") + data + "}");
  EXPECT_EQ(describeFriends(), "1001* 1004 / 1");
  EXPECT_EQ(friendManager.m_nAddFriendCnt, 2);

  sendReply("getaddedfriends", R"({"data": [[], 7, ["8001", 1005, "asks", "photo", 4]]})");
  EXPECT_EQ(friendManager.m_vReqFriendList.size(), 1u);
  sendReply("findnickname", R"({"data": [[], 7, ["8002", "", 4, 1, "found"]]})");
  EXPECT_EQ(friendManager.m_vSearchFriendList.size(), 1u);
}

TEST_F(FriendReplies, LateOrRepeatedRepliesOpenNoExtraScreen) {
  constexpr char profile[] = R"({"rdata2": [3], "data": [7, "8001", "name", "", 20, 1, "hello", 12, "270115"]})";
  for (int time = 0; time < 2; ++time) sendReply("getuserprofile", profile);
  play->removeChildByTag(inFront::question);
  EXPECT_FALSE(play->childByTag(inFront::question));

  constexpr char ranking[] = R"({"data": {"total": []}})";
  play->setGamePopupState(inFront::options);
  sendReply("getranking", ranking);
  EXPECT_EQ(play->getGamePopupState(), inFront::options);
  play->setGamePopupState(inFront::shop);
  for (int time = 0; time < 2; ++time) sendReply("getranking", ranking);
  EXPECT_EQ(play->getGamePopupState(), inFront::ranking);
  play->removeChildByTag(inFront::ranking);
  EXPECT_FALSE(play->childByTag(inFront::ranking));
}

TEST_F(FriendReplies, VisitCountsOnlyOnTheSameDay) {
  struct Case {
    const char* visit;
    bool isToday;
  };
  for (const Case& c : {Case{"270115235959", true}, Case{"261215120000", false}, Case{"0", false}, Case{"", false}}) {
    SCOPED_TRACE(c.visit);
    sendReply("friends",
              R"({"data": {"friends": [["5000000001", 1001, 1, 0, 0, ")" + std::string(c.visit) + R"("]]}})");
    EXPECT_EQ(friendManager.GetFriendInfoByUserID(1001)->nVisitedToday, c.isToday);
    EXPECT_EQ(friendManager.GetFriendInfoByUserID(1001)->bCanClean, !c.isToday);
  }
}

TEST_F(FriendReplies, OnlyAcceptedRequestsChangeTheFriends) {
  struct Case {
    const char* mode;
    const char* members;
    int code;
    const char* friends;
    const char* shown;
  };
  constexpr char newFriend[] = R"({"data": ["5000000003", 1004, "new", "", 3]})";
  constexpr char first[] = R"({"rdata2": [1001]})";
  constexpr char second[] = R"({"rdata2": [1002]})";
  const Case cases[] = {
      {"addfriend", newFriend, 110, "1001* 1002 / 1", "친구수가 최대치 입니다."},
      {"addfriend", newFriend, 119, "1001* 1002 / 1", "오늘 삭제한 친구입니다."},
      {"addfriend", newFriend, 1, "1001* 1002 / 1", "친구 초대 오류 입니다."},
      {"addfriend", newFriend, 0, "1001* 1002 1004 / 1", ""},
      {"setfavoritefriend", second, 1, "1001* 1002 / 1", "관심친구로 등록하지 못했어요."},
      {"setfavoritefriend", second, 0, "1001* 1002* / 2", "관심친구 등록 완료"},
      {"delfavoritefriend", first, 1, "1001* 1002 / 1", "관심친구에서 빼지 못했어요."},
      {"delfavoritefriend", first, 0, "1001 1002 / 0", ""},
      {"delfriend", first, 1, "1001* 1002 / 1", "친구를 삭제하지 못했어요."},
      {"delfriend", first, 0, "1002 / 0", "친구 삭제 완료"},
      {"saveuserprofile", "{}", 1, "1001* 1002 / 1", "프로필을 저장하지 못했어요."},
      {"saveuserphoto", "{}", 1, "1001* 1002 / 1", "사진을 저장하지 못했어요."},
      {"getuserprofile", R"({"rdata2": [3]})", 1, "1001* 1002 / 1", "프로필을 불러오지 못했어요."},
      {"getuserprofile", R"({"rdata2": [1]})", 1, "1001* 1002 / 1", ""},
      {"getranking", "{}", 1, "1001* 1002 / 1", "랭킹을 불러오지 못했어요."},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(std::string(c.mode) + " " + std::to_string(c.code));
    receiveFriendList();
    play->setGamePopupState(inFront::friendShop);
    sendReply(c.mode, c.members, c.code);
    EXPECT_EQ(describeFriends(), c.friends);
    EXPECT_EQ(play->getGamePopupState(), *c.shown ? inFront::message : inFront::friendShop);
    EXPECT_TRUE(!*c.shown || isShown(c.shown));
    play->removeChildByTag(inFront::message);
  }
  PlayState::current().isVisitingFriend = true;
  sendReply("setfavoritefriend", second, -1);
  EXPECT_TRUE(isShown("확인이 늦어지고 있어요."))
      << "a message must say that there is no reply yet, because no open list could show the result";
}

TEST_F(FriendReplies, DeletedFriendIsNotRecommendedAgain) {
  receiveFriendList();
  sendReply("addfriend", R"({"data": ["6001", 1003, "stranger", "", 4]})");
  EXPECT_EQ(describeFriends(), "1001* 1002 1003 / 1");
  sendReply("delfriend", R"({"rdata2": [1003]})");
  EXPECT_EQ(describeFriends(), "1001* 1002 / 1");
  EXPECT_TRUE(isShown("친구 삭제 완료")) << "the deletion must also be confirmed at home";
  EXPECT_TRUE(friendManager.m_vRecommendFriendList.empty());
}

TEST_F(FriendReplies, RefusedAccountDeletionLeadsToTheTitle) {
  sendReply("exitgame", "{}", 1);
  ASSERT_TRUE(isShown("게임에서 탈퇴하지 못했어요."));
  press(0);
  EXPECT_FALSE(ZupUtility::getGameScene());
  EXPECT_FALSE(director::hasEnded());
}

TEST_F(FriendReplies, FriendRequestsAndSearchResultsAreStored) {
  sendReply("getaddedfriends", R"({"data": [["8001", 1005, "asks", "photo", 4]]})");
  ASSERT_EQ(friendManager.m_vReqFriendList.size(), 1u);
  EXPECT_EQ(friendManager.getPicturePath(8001), "photo");
  sendReply("addfriend", R"({"data": ["8001", 1005, "asks", "photo", 4]})");
  EXPECT_TRUE(friendManager.m_vReqFriendList.empty());

  sendReply("findnickname", R"({"data": [["8002", "", 4, 1, "found"]]})", 1);
  EXPECT_TRUE(friendManager.m_vSearchFriendList.empty());
  sendReply("findnickname", R"({"data": [["8002", "", 4, 1, "found"]]})");
  EXPECT_EQ(friendManager.m_vSearchFriendList.size(), 1u);
}

TEST_F(FriendReplies, RefusedVisitAndCleaningDoNotCount) {
  receiveFriendList();
  player.shownOwnerMemberNo = 5000000001;  // the player is already going on to the next shop
  player.setfinitCallBackUser(1002);
  const Friend owner = friendManager.GetFriendInfoByMemberNo(5000000002);
  sendReply("fvisit", "{}", 1);
  sendReply("fallclean", "{}", 1);
  EXPECT_FALSE(owner->nVisitedToday);
  EXPECT_TRUE(owner->bCanClean);
  EXPECT_EQ(player.heartsForLastVisit, 0);

  sendReply("fvisit", R"({"data": [0, 0, 0, 0, 100, "270115120000", 12, 5]})");
  EXPECT_TRUE(owner->nVisitedToday);
  EXPECT_EQ(player.heartsForLastVisit, 100);
  sendReply("fallclean", R"({"data": [5, 2, "270115120500"]})");
  EXPECT_EQ(owner->nViral, 5);
  EXPECT_FALSE(owner->bCanClean);
}

TEST_F(FriendReplies, CollectionsAndCashChangeOnlyIfTheServerAccepts) {
  loadTable("collect.plist", {{{"num", "0"}}, {{"num", "13"}}});
  struct Case {
    const char* mode;
    const char* members;
    int code;
    int cash;
    int count;
  };
  const Case cases[] = {
      {"setcollectitem", R"({"rdata2": [3, "7"], "data": [13, 6]})", 0, 9, 6},
      {"setcollectitem", R"({"rdata2": [1, "7"], "data": [13, 6]})", 0, 10, 6},
      {"setcollectitem", R"({"rdata2": [3, "7"]})", 1, 10, 5},
      {"exchangecollectitem", R"({"data": [13, 1]})", 0, 10, 1},
      {"exchangecollectitem", "{}", 1, 10, 5},
      {"exchangecollectitem", R"({"data": [13]})", 0, 10, 5},
      {"buycashcollectitem", R"({"data": [13, 4]})", 0, 4, 5},
      {"buycashcollectitem", R"({"data": [13, 4]})", 1, 10, 5},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(std::string(c.mode) + " " + c.members);
    player.setCash(10);
    sendReply("getcollectitem", R"({"data": [[0, 2], [13, 5]]})");
    sendReply(c.mode, c.members, c.code);
    EXPECT_EQ(player.getM_cash(), c.cash);
    EXPECT_EQ(CollectInven::getInstance()->get(13)->amount, c.count);
    EXPECT_EQ(CollectInven::getInstance()->get(0)->amount, 2);
  }
}

TEST_F(FriendReplies, GuestBookHoldsOnlyTheLatestPage) {
  sendReply("getguestbook",
            R"({"data": {"totalcnt": 12, "list": [["1", "8003", "writer", "photo", "hello", "270115", 1],
                                                               ["2", "8003", "writer", "photo", "again", "270115", 0]]}})");
  ASSERT_EQ(friendManager.m_vGuestBook.size(), 2u);
  EXPECT_TRUE(friendManager.m_vGuestBook[0].isSecret);
  EXPECT_EQ(friendManager.getPicturePath(8003), "photo");
  sendReply("getguestbook", R"({"data": {"totalcnt": 12, "list": []}})", 1);
  EXPECT_EQ(friendManager.m_vGuestBook.size(), 2u);
  sendReply("getguestbook", R"({"data": {"totalcnt": 0, "list": []}})");
  EXPECT_TRUE(friendManager.m_vGuestBook.empty());
}

TEST_F(FriendReplies, ProfileRequestedAtTheStartOpensNoPopup) {
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  platform.setMemberNo(5);
  constexpr char profile[] = R"("data": [7, "5", "name", "photo", 20, 1, "hello", 12, "270115", 1, 2, 3, 4, 5]})";
  sendReply("getuserprofile", std::string(R"({"rdata2": [1], )") + profile);
  EXPECT_EQ(Account::current().nickname, "name");
  EXPECT_EQ(friendManager.m_myProfile.level, 12);
  EXPECT_EQ(friendManager.m_myProfile.counts[4], 5);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  sendReply("getuserprofile", std::string(R"({"rdata2": [3], )") + profile);
  EXPECT_EQ(play->getGamePopupState(), inFront::question);
}

TEST_F(FriendReplies, FriendsShopKnowsWhetherThePlayerHasCaredToday) {
  receiveFriendList();
  PlayState::current().isVisitingFriend = true;
  player.shownOwnerMemberNo = 5000000002;
  sendReply("getcare", R"({"data": []})");
  EXPECT_EQ(newRequests(), "friends[7]");
  const std::string today = player.getM_sYYMMDD();  // the server's date, not the device's
  for (const std::string& day : {today, std::string("261215"), std::string("0")}) {
    sendReply("friends", R"({"data": {"friends": [["5000000002", 1002, 5, 0, 0, "", 0, 0, ")" + day + R"("]],
                                   "recommand": [["6002", 1006, 4, "", "other"]]}})");
    EXPECT_EQ(CCareMng::sharedMng()->hasCaredToday, day == today) << day;
  }
  EXPECT_EQ(describeFriends(), "1001* 1002 / 1") << "the list of friends must only be replaced at home";
  ASSERT_EQ(friendManager.m_vRecommendFriendList.size(), 1u);
  EXPECT_EQ(friendManager.m_vRecommendFriendList[0]->nUserID, 1006);
}

TEST_F(FriendReplies, GiftForARevivedDeliveryIsReportedOnce) {
  receiveFriendList();
  player.activity.save.state = ZupGameData::Activity::Save::pending;
  sendReply("revivemtrlshelf", R"({"rdata2": [7, 1001]})");
  EXPECT_EQ(player.activity.earned[0], 1000) << "the promised reward must be paid";
  player.lastRecipientMemberNo = 5000000001;
  for (const int gifts : {1, 0}) {
    ZupSendDataSocial::callSetCollectItem(2, 40);
    EXPECT_EQ(newRequests(), "setcollectitem[7,\"5000000001\",2,40," + std::to_string(gifts) + "]");
  }
}

}  // namespace
