#include <filesystem>

#include "src/app/paths.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/data/tables/Collections.h"
#include "src/features/social/PopupPirkoMsg.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/finding/UIFriendAdd.h"
#include "src/platform/FriendEvents.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

/// A player with two friends on the messenger who aren't friends in the game. One of them plays the game, the other
/// doesn't.
class AddFriends : public SandboxShop {
 protected:
  static constexpr int64_t playingFriend = 2033, nonPlayer = -3001, foundPlayer = 2034;

  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
    server.setStartLevel(12);
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    // After the start, messages open one after another, and each waits for a reply of the server.
    for (int notice = 0; notice < 8; ++notice) {
      waitForReplies();
      stage.run(1);
      clearMessages();
    }
    for (const auto& [memberNo, name, kind] : {std::tuple(playingFriend, "메신저 하나", tFriendInfo::messengerPlayer),
                                               std::tuple(nonPlayer, "윤서", tFriendInfo::messenger)})
      friends.AddNotFaFriend(friends.AddFriendPIRKO(name, memberNo, kind, kind, "", false));
  }

  void open(UIFriendAdd::Tab tab = UIFriendAdd::messenger) {
    Screen::open(inFront::friendSearch, {tab, 13});
    waitForReplies();
    stage.run(1);
  }
  bool isFriend(int64_t memberNo) const { return friends.GetFaFriendInfoBySocialID(memberNo) != nullptr; }
  size_t countRequests(const char* mode) const { return server.recentRequests(mode).size(); }
  /// Waits for the replies, and until the game accepts touches again.
  void waitForServer() {
    waitForReplies();
    stage.run(0.5);
  }
  int screenInFront() const { return play->getGamePopupState(); }
  /// Receives the messenger's replies to the game.
  static FriendEvents& messenger() { return FriendEvents::current(); }

  cFriendManager& friends = *cFriendManager::GetInstance();
};

TEST_F(AddFriends, RefusedFriendIsNotAddedAndCanBeTriedAgain) {
  friends.GetNaFriendInfoBySocialID(playingFriend)->bCanInvite = false;  // has already got a message today
  open();
  server.setFault("addfriend", {Fault::refused});
  press("친구추가");
  waitForServer();
  EXPECT_FALSE(isFriend(playingFriend));
  EXPECT_EQ(friends.GetFriendInfoByMemberNo(playingFriend)->nKind, tFriendInfo::messengerPlayer);
  press("확인");
  EXPECT_EQ(screenInFront(), inFront::friendSearch);

  press("친구추가");
  waitForServer();
  EXPECT_TRUE(isFriend(playingFriend));
  EXPECT_FALSE(friends.GetNaFriendInfoBySocialID(playingFriend));
  press("친구추가");  // the button is grey now
  waitForServer();
  EXPECT_EQ(countRequests("addfriend"), 2u);
}

TEST_F(AddFriends, FriendIsAddedEvenIfTheReplyIsLost) {
  open();
  repliesGetLost = true;
  server.setFault("addfriend", {Fault::refusedWhenRepeated});
  press("친구추가");
  waitForServer();
  EXPECT_TRUE(isFriend(playingFriend));
  EXPECT_EQ(screenInFront(), inFront::friendSearch) << "no message may open";
}

TEST_F(AddFriends, NameIsSearchedOnceAndOnlyIfLongEnough) {
  open(UIFriendAdd::nickname);
  EXPECT_TRUE(isShown("친구 닉네임을 입력해서 친구를 찾아보세요!"));
  messenger().searchNickName("윤");
  EXPECT_TRUE(isShown("최소 2글자 이상 입력해야 친구를 찾을 수 있어요."));
  messenger().searchNickName("아무도 아님");
  messenger().searchNickName("아무도 아님");
  waitForServer();
  EXPECT_EQ(countRequests("findnickname"), 1u);
  EXPECT_TRUE(isShown("친구를 찾지 못했습니다.다시 한 번 찾아보세요."));

  server.setFault("findnickname", {Fault::refused});
  messenger().searchNickName("헤어");
  waitForServer();
  press("확인");
  messenger().searchNickName("아무도 아님");
  messenger().searchNickName("헤어");  // finds a friend, and somebody who isn't one yet
  EXPECT_FALSE(isShown("친구를 찾지 못했습니다.다시 한 번 찾아보세요."))
      << "the message that nobody was found must wait for the reply";
  waitForServer();
  EXPECT_EQ(countRequests("findnickname"), 4u)
      << "a name can be looked for again after a refusal, and during the search for another name";
  EXPECT_TRUE(isShown("민지헤어"));
  press("헤어공방도윤");
  EXPECT_EQ(countRequests("addfriend"), 0u) << "only the button may add a friend";
  const Node* name = finger::findLabel(*play, "헤어공방도윤");
  stage.tap(name->toWindow().apply({0, 5}) + Point{260, 0});
  waitForServer();
  EXPECT_TRUE(isFriend(foundPlayer));
}

TEST_F(AddFriends, InvitationIsSentOnceAndRewarded) {
  open();
  EXPECT_TRUE(isShown("30개"));
  press("초대하기");
  EXPECT_EQ(screenInFront(), inFront::friendQuestion);
  press("확인");
  ASSERT_EQ(screenInFront(), inFront::messengerText);
  press("취소");
  EXPECT_EQ(screenInFront(), inFront::friendSearch);

  press("초대하기");
  press("확인");
  press("메세지 보내기");
  EXPECT_EQ(screenInFront(), inFront::friendSearch);
  press("초대하기");
  EXPECT_TRUE(isShown("초대한 친구에게는 31일에 1번만"));
  press("확인");
  const int products = player.beautyProducts;
  messenger().onInvitationSent();
  waitForServer();
  EXPECT_TRUE(isShown("29개"));
  EXPECT_GT(player.beautyProducts, products);
  press("확인");
  EXPECT_EQ(screenInFront(), inFront::friendSearch);

  press("    초대 선물 보기");
  EXPECT_EQ(screenInFront(), inFront::friendRewards);
  EXPECT_TRUE(isShown("친구 초대 선물"));
}

TEST_F(AddFriends, MessagesForACollectionBringThePromisedItems) {
  const CollectData& collection = *CollectDataManager::getInstance()->getItemByID(13);
  Screen::open(inFront::collections, {collection.num});
  stage.run(1);
  waitForServer();
  const auto collectedAmount = [&] { return CollectInven::getInstance()->get(collection.num)->amount; };
  const int before = collectedAmount();
  press(collection.ui_button);
  ASSERT_EQ(screenInFront(), inFront::friendSearch);
  stage.run(1);
  EXPECT_TRUE(isShown(std::to_string(collection.rewardcount[3]) + "개 드려요"));
  press(collection.list_button);
  press("확인");
  press("메세지 보내기");
  messenger().onFriendAsked(tFriendInfo::messenger, collection.num);
  waitForServer();
  EXPECT_EQ(collectedAmount(), before + collection.rewardcount[3]);

  press("요청하기");
  press("확인");
  press("메세지 보내기");
  messenger().onFriendAsked(tFriendInfo::messengerPlayer, collection.num);
  waitForServer();
  EXPECT_EQ(collectedAmount(), before + collection.rewardcount[3] + collection.rewardcount[0]);
  press("요청하기");
  EXPECT_TRUE(isShown("오늘 이미 메시지를"));
  press("확인");

  play->childByTag<UIFriendAdd>(UIFriendAdd::screenState)->BackToGamePlay();
  EXPECT_EQ(screenInFront(), inFront::collections);
  stage.run(1.2);
  waitForServer();  // no button works while the screen waits for the server
  const Friend absentFriend = friends.AddFriendPIRKO("하은", 2035, tFriendInfo::gameFriend, 2, "", false);
  absentFriend->nVisitGap = 5;
  friends.m_vFaFriendList.push_back(absentFriend);
  press(collection.ui_button);
  EXPECT_EQ(screenInFront(), inFront::friendSearch) << "the collection book must accept touches again";
  EXPECT_TRUE(isShown("하은")) << "friends from the game must be listed, too";
  press("요청하기");
  EXPECT_TRUE(isShown("오늘 이미 메시지를")) << "only one message a day is allowed, even if the list is opened again";
  press("확인");
  press(collection.list_button);
  press("확인");
  press("메세지 보내기");
  const int amountBefore = collectedAmount();
  messenger().onFriendAsked(absentFriend->nKind, collection.num);
  waitForServer();
  EXPECT_EQ(collectedAmount(), amountBefore + collection.rewardcount[2]);
}

TEST_F(AddFriends, RankingOpensOnlyAfterASuccessfulReply) {
  server.setFault("getranking", {Fault::refused});
  ZupSendDataSocial::callTotalRanking();
  waitForServer();
  EXPECT_TRUE(isShown("랭킹을 불러오지 못했어요."));
  press("확인");
  EXPECT_EQ(screenInFront(), inFront::shop);
  ZupSendDataSocial::callTotalRanking();
  waitForServer();
  stage.run(1);
  ASSERT_EQ(screenInFront(), inFront::ranking);
  EXPECT_TRUE(isShown("1위"))
      << "none of the messenger's friends is a friend in the game, so the player must be first";
  press("게임 친구");
  EXPECT_TRUE(isShown("2위")) << "the player must come after the friend of level 16";
}

TEST(MessengerText, InsertsNamesUnchanged) {
  const std::tuple<const char*, const char*, const char*, const char*> cases[] = {
      {"* ${friend_name}, ${user_name} *", "A", "B", "☆ B, A ☆"},
      {"${user_name}", "${friend_name}*%s", "B", "${friend_name}*%s"},
      {"${friend_name}${user", "A", "", "${user"},
  };
  for (const auto& [text, user, other, expected] : cases)
    EXPECT_EQ(PopupPirkoMsg::insertNames(text, user, other), expected);
}

}  // namespace
