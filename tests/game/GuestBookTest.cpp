#include "src/data/cFriendManager.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/social/guestBook/QDPopupGuestBookEdit.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/messages/popups.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class GuestBook : public ShopWithReplies {
 protected:
  static constexpr int own = 7, neighbour = 2001;
  static constexpr Point newer{174, 35}, older{408, 35}, firstEntry{260, 220}, firstEntrysCross{429, 252};

  GuestBook() { ZMPManagerAndroid::getInstance()->setMemberNo(77); }

  void open(int owner) {
    QDPopupGuestBook::open(owner);
    stage.run(0.5);
  }
  /// Receives a page with `entries` entries. The whole book has `total` entries.
  void receivePage(int entries, int total) {
    std::string rows;
    for (int i = 0; i < entries; ++i)
      rows += std::string(i ? "," : "") + R"([")" + std::to_string(i) +
              R"(", "8003", "writer", "", "hello", "270115", 0])";
    sendReply("getguestbook", R"({"data": {"totalcnt": )" + std::to_string(total) + R"(, "list": [)" + rows + "]}}");
  }
  void tap(Point place) {
    allowTouches();
    stage.tap(place);
    stage.run(0.5);
  }
};

TEST_F(GuestBook, TurnsThePageOnlyWhenTheNextOneHasArrived) {
  open(own);
  tap(older);
  EXPECT_EQ(newRequests(), R"(getguestbook["7","1"])")
      << "no other page may be requested before the first one has arrived";
  receivePage(10, 21);
  EXPECT_TRUE(isShown("1 / 3"));
  tap(newer);
  tap(older);
  EXPECT_EQ(newRequests(), R"(getguestbook["7","2"])");
  sendReply("getguestbook", "{}", 1);
  EXPECT_TRUE(isShown("1 / 3"));
  press(0);
  tap(older);
  EXPECT_EQ(newRequests(), R"(getguestbook["7","2"])") << "it must be possible to request the page again";
  receivePage(10, 21);
  tap(older);
  receivePage(1, 21);
  EXPECT_TRUE(isShown("3 / 3"));
  tap(older);
  EXPECT_EQ(newRequests(), R"(getguestbook["7","3"])");
}

TEST_F(GuestBook, ReloadsThePageAfterAnEntryIsDeleted) {
  open(own);
  receivePage(10, 11);
  tap(older);
  receivePage(1, 11);
  newRequests();
  tap(firstEntrysCross);
  ASSERT_EQ(play->getGamePopupState(), inFront::guestBookDeletion);
  stage.find<QDPopupGuestBook>()->deleteGuestBookMessage("0");
  sendReply("delguestbook", "{}", 1);
  EXPECT_EQ(newRequests(), R"(delguestbook["7","0"])") << "after a refusal, the page must not be loaded again";
  sendReply("delguestbook", "{}");
  EXPECT_EQ(newRequests(), R"(getguestbook["7","2"])");
  receivePage(0, 10);
  EXPECT_EQ(newRequests(), R"(getguestbook["7","1"])")
      << "the second page is empty now, so the first one must be requested";
  receivePage(10, 10);
  EXPECT_TRUE(isShown("1 / 1"));
}

TEST_F(GuestBook, StaysWhereItIsScrolledAfterAnEntryIsDeleted) {
  open(own);
  receivePage(10, 30);
  auto* entries = stage.find<QDScroll>();
  allowTouches();
  stage.drag({270, 100}, {270, 220}, 0.6);
  stage.run(1);
  const float position = entries->scrollPosition();
  ASSERT_GT(position, 0);
  sendReply("delguestbook", "{}");
  receivePage(10, 29);
  EXPECT_EQ(entries->scrollPosition(), position);
  sendReply("setguestbook", "{}");
  receivePage(10, 30);
  EXPECT_EQ(entries->scrollPosition(), 0) << "the player must see the new entry";
  entries->scrollTo(position);
  tap(older);
  receivePage(10, 29);
  EXPECT_EQ(entries->scrollPosition(), 0) << "another page must begin with its first entry";
}

TEST_F(GuestBook, ShowsVeryLongMessagesAndBooks) {
  const std::string message(1'000'000, 'y');
  open(neighbour);
  sendReply("getguestbook", R"({"data": {"totalcnt": 2147483647, "list": [["1", "8003", "%s%n", "", ")" + message +
                                R"(", "", 0]]}})");
  EXPECT_TRUE(isShown("%s%n"));
  EXPECT_TRUE(isShown("1 / 214748365"));
}

TEST_F(GuestBook, WritersCanBeVisitedOrAddedAsFriends) {
  open(neighbour);
  receivePage(1, 1);
  tap(firstEntrysCross);
  EXPECT_EQ(play->getGamePopupState(), inFront::guestBookFriend) << "only the owner of a book may delete entries";
  popups::close(play->childByTag(inFront::guestBookFriend));

  const Friend writer = cFriendManager::GetInstance()->AddFriend("writer", 8003);
  cFriendManager::GetInstance()->m_vFaFriendList = {writer};
  tap(firstEntry);
  EXPECT_FALSE(stage.find<QDPopupGuestBook>());
  EXPECT_EQ(player.shownOwnerMemberNo, 8003);
}

TEST_F(GuestBook, LoadsTheFirstPageAfterThePlayerWritesAnEntry) {
  constexpr Point write{76, 73}, secret{150, 175}, send{238, 175};
  open(own);
  receivePage(10, 30);
  tap(older);
  receivePage(10, 30);
  tap(write);
  ASSERT_EQ(play->getGamePopupState(), inFront::guestBookEntry);
  tap(secret);
  tap(send);
  const ZMPManager& platform = *ZMPManagerAndroid::getInstance();
  EXPECT_EQ(platform.m_guestBookSendId, own);
  EXPECT_TRUE(platform.m_guestBookSecretIndex);
  newRequests();
  JNIDrxMgr::retGuestBookMessage("");
  EXPECT_TRUE(isShown("아직 글이 없어요. 한 줄 남겨 주세요!"));
  EXPECT_EQ(platform.getEditStep(), ZMPManager::editGuestBook);
  for (int time = 0; time < 2; ++time) JNIDrxMgr::retGuestBookMessage("hello");
  EXPECT_EQ(newRequests(), R"(setguestbook["7","7","1","hello"])") << "the message must be sent only once";
  EXPECT_EQ(platform.getEditStep(), ZMPManager::editNone);
  EXPECT_EQ(play->getGamePopupState(), inFront::guestBook);
  for (const int code : {0, -1}) {
    sendReply("setguestbook", "{}", code);
    EXPECT_EQ(newRequests(), R"(getguestbook["7","1"])") << code;
  }
}

}  // namespace
