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
  static constexpr int64_t playing = 2033, newcomer = -3001, found = 2034;

  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    unpackResources(stage);
    server.setStartLevel(12);
    enter();
    ASSERT_TRUE(plays());
    // After the start, messages open one after another, and each waits for a reply of the server.
    for (int notice = 0; notice < 8; ++notice) {
      settle();
      stage.run(1);
      clearMessages();
    }
    for (const auto& [memberNo, name, kind] : {std::tuple(playing, "메신저 하나", tFriendInfo::messengerPlayer),
                                               std::tuple(newcomer, "윤서", tFriendInfo::messenger)})
      store.AddNotFaFriend(store.AddFriendPIRKO(name, memberNo, kind, kind, "", false));
  }

  void open(UIFriendAdd::Tab tab = UIFriendAdd::messenger) {
    Screen::open(inFront::friendSearch, {tab, 13});
    settle();
    stage.run(1);
  }
  bool isFriend(int64_t memberNo) const { return store.GetFaFriendInfoBySocialID(memberNo) != nullptr; }
  size_t asked(const char* mode) const { return server.recentRequests(mode).size(); }
  /// Waits until the game accepts touches again.
  void rest() {
    settle();
    stage.run(0.5);
  }
  int state() const { return play->getGamePopupState(); }
  /// Receives the messenger's replies to the game.
  static FriendEvents& messenger() { return FriendEvents::current(); }

  cFriendManager& store = *cFriendManager::GetInstance();
};

TEST_F(AddFriends, WhoIsRefusedIsNoFriendAndCanBeTriedAgain) {
  store.GetNaFriendInfoBySocialID(playing)->bCanInvite = false;  // has already got a message today
  open();
  server.setFault("addfriend", {Fault::refused});
  press("친구추가");
  rest();
  EXPECT_FALSE(isFriend(playing));
  EXPECT_EQ(store.GetFriendInfoByMemberNo(playing)->nKind, tFriendInfo::messengerPlayer);
  press("확인");
  EXPECT_EQ(state(), inFront::friendSearch);

  press("친구추가");
  rest();
  EXPECT_TRUE(isFriend(playing));
  EXPECT_FALSE(store.GetNaFriendInfoBySocialID(playing));
  press("친구추가");  // the button is grey now
  rest();
  EXPECT_EQ(asked("addfriend"), 2u);
}

TEST_F(AddFriends, WhoWasAddedWithoutAnAnswerIsAFriend) {
  open();
  answersGetLost = true;
  server.setFault("addfriend", {Fault::refusedWhenRepeated});
  press("친구추가");
  rest();
  EXPECT_TRUE(isFriend(playing));
  EXPECT_EQ(state(), inFront::friendSearch) << "no message may open";
}

TEST_F(AddFriends, ANameIsLookedForOnceAndOnlyWhenItIsLongEnough) {
  open(UIFriendAdd::nickname);
  EXPECT_TRUE(isShown("친구 닉네임을 입력해서 친구를 찾아보세요!"));
  messenger().searchNickName("윤");
  EXPECT_TRUE(isShown("최소 2글자 이상 입력해야 친구를 찾을 수 있어요."));
  messenger().searchNickName("아무도 아님");
  messenger().searchNickName("아무도 아님");
  rest();
  EXPECT_EQ(asked("findnickname"), 1u);
  EXPECT_TRUE(isShown("친구를 찾지 못했습니다.다시 한 번 찾아보세요."));

  server.setFault("findnickname", {Fault::refused});
  messenger().searchNickName("헤어");
  rest();
  press("확인");
  messenger().searchNickName("아무도 아님");
  messenger().searchNickName("헤어");  // finds a friend, and somebody who isn't one yet
  EXPECT_FALSE(isShown("친구를 찾지 못했습니다.다시 한 번 찾아보세요."))
      << "the message that nobody was found must wait for the reply";
  rest();
  EXPECT_EQ(asked("findnickname"), 4u)
      << "a name can be looked for again after a refusal, and during the search for another name";
  EXPECT_TRUE(isShown("민지헤어"));
  press("헤어공방도윤");
  EXPECT_EQ(asked("addfriend"), 0u) << "only the button may add a friend";
  const Node* name = finger::written(*play, "헤어공방도윤");
  stage.tap(name->toWindow().apply({0, 5}) + Point{260, 0});
  rest();
  EXPECT_TRUE(isFriend(found));
}

TEST_F(AddFriends, AnInvitationIsWrittenOnceAndRewarded) {
  open();
  EXPECT_TRUE(isShown("30개"));
  press("초대하기");
  EXPECT_EQ(state(), inFront::friendQuestion);
  press("확인");
  ASSERT_EQ(state(), inFront::messengerText);
  press("취소");
  EXPECT_EQ(state(), inFront::friendSearch);

  press("초대하기");
  press("확인");
  press("메세지 보내기");
  EXPECT_EQ(state(), inFront::friendSearch);
  press("초대하기");
  EXPECT_TRUE(isShown("초대한 친구에게는 31일에 1번만"));
  press("확인");
  const int products = player.beautyProducts;
  messenger().invitationSent();
  rest();
  EXPECT_TRUE(isShown("29개"));
  EXPECT_GT(player.beautyProducts, products);
  press("확인");
  EXPECT_EQ(state(), inFront::friendSearch);

  press("    초대 선물 보기");
  EXPECT_EQ(state(), inFront::friendRewards);
  EXPECT_TRUE(isShown("친구 초대 선물"));
}

TEST_F(AddFriends, OverACollectionTheyGiveWhatTheyPromise) {
  const CollectData& collection = *CollectDataManager::getInstance()->getItemByID(13);
  Screen::open(inFront::collections, {collection.num});
  stage.run(1);
  rest();
  const auto gathered = [&] { return CollectInven::getInstance()->get(collection.num)->amount; };
  const int before = gathered();
  press(collection.ui_button);
  ASSERT_EQ(state(), inFront::friendSearch);
  stage.run(1);
  EXPECT_TRUE(isShown(std::to_string(collection.rewardcount[3]) + "개 드려요"));
  press(collection.list_button);
  press("확인");
  press("메세지 보내기");
  messenger().requestSent(tFriendInfo::messenger, collection.num);
  rest();
  EXPECT_EQ(gathered(), before + collection.rewardcount[3]);

  press("요청하기");
  press("확인");
  press("메세지 보내기");
  messenger().requestSent(tFriendInfo::messengerPlayer, collection.num);
  rest();
  EXPECT_EQ(gathered(), before + collection.rewardcount[3] + collection.rewardcount[0]);
  press("요청하기");
  EXPECT_TRUE(isShown("오늘 이미 메시지를"));
  press("확인");

  play->childByTag<UIFriendAdd>(UIFriendAdd::sceneTag)->BackToGamePlay();
  EXPECT_EQ(state(), inFront::collections);
  stage.run(1.2);
  rest();  // no button works while the screen waits for the server
  const Friend missed = store.AddFriendPIRKO("하은", 2035, tFriendInfo::player, 2, "", false);
  missed->nVisitGap = 5;
  store.m_vFaFriendList.push_back(missed);
  press(collection.ui_button);
  EXPECT_EQ(state(), inFront::friendSearch) << "the collection book must accept touches again";
  EXPECT_TRUE(isShown("하은")) << "friends from the game must be listed, too";
  press("요청하기");
  EXPECT_TRUE(isShown("오늘 이미 메시지를")) << "only one message a day is allowed, even if the list is opened again";
  press("확인");
  press(collection.list_button);
  press("확인");
  press("메세지 보내기");
  const int withoutHim = gathered();
  messenger().requestSent(missed->nKind, collection.num);
  rest();
  EXPECT_EQ(gathered(), withoutHim + collection.rewardcount[2]);
}

TEST_F(AddFriends, TheRankingOpensWithItsAnswerAlone) {
  server.setFault("getranking", {Fault::refused});
  ZupSendDataSocial::callTotalRanking();
  rest();
  EXPECT_TRUE(isShown("랭킹을 불러오지 못했어요."));
  press("확인");
  EXPECT_EQ(state(), inFront::shop);
  ZupSendDataSocial::callTotalRanking();
  rest();
  stage.run(1);
  ASSERT_EQ(state(), inFront::ranking);
  EXPECT_TRUE(isShown("1위"))
      << "none of the messenger's friends is a friend in the game, so the player must be first";
  press("게임 친구");
  EXPECT_TRUE(isShown("2위")) << "the player must come after the friend of level 16";
}

TEST(MessengerText, KeepsNamesAsTheyAre) {
  const std::tuple<const char*, const char*, const char*, const char*> cases[] = {
      {"* ${friend_name}, ${user_name} *", "A", "B", "☆ B, A ☆"},
      {"${user_name}", "${friend_name}*%s", "B", "${friend_name}*%s"},
      {"${friend_name}${user", "A", "", "${user"},
  };
  for (const auto& [text, user, other, expected] : cases)
    EXPECT_EQ(PopupPirkoMsg::insertNames(text, user, other), expected);
}

}  // namespace
