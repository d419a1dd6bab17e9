#include <filesystem>

#include "src/app/paths.h"
#include "src/data/cFriendManager.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/UIDecoShopDP.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/play/ActivitySave.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"

namespace {

/// Two players who use the same device.
class NextPlayer : public SandboxShop {
 protected:
  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
  }

  void signIn(int64_t memberNo) {
    platform.signIn(std::to_string(memberNo), false);
    Account::current().nickname = "나의 샵";
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
    PirkoLink::getInstance()->onShopShown();
    auto& store = *cFriendManager::GetInstance();
    for (int64_t friendNo = 3001; friendNo <= 3030; ++friendNo)
      store.m_vFaFriendList.push_back(store.AddFriend("친구", friendNo));
  }
  cUICustomScroll* openFriends() {
    Screen::open(inFront::friendListScreen);
    stage.run(0.6);
    waitForTouches();
    return Stage::find<cUICustomScroll>(findScreen<UIFriendList>());
  }
  /// Opens the furniture shop and returns the number of its first piece.
  int openFurnitureShop() {
    Screen::open(inFront::furnitureShop, {furnitureTabs::beauty});
    waitForReplies();
    stage.run(0.6);
    waitForTouches();
    return Stage::find<UIDecoShopDP>(findScreen<UIDecoShop>())->piece().ObjectNum;
  }
};

TEST_F(NextPlayer, SeesNothingOfThePreviousPlayer) {
  constexpr int64_t otherMember = 78;
  constexpr Point secondKind{80, 234}, rightCard{380, 60}, leftCard{110, 60};
  platform.setMemberNo(otherMember);
  PirkoLink::getInstance()->accept(playerMemberNo);
  signIn(playerMemberNo);
  EXPECT_FALSE(PirkoLink::getInstance()->acceptCheck()) << "the player's own link must not count as an invitation";
  const cUICustomScroll* friends = openFriends();
  stage.drag(rightCard, leftCard);
  stage.run(2);
  EXPECT_GT(friends->currentColumn(), 0);
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  const int firstPiece = openFurnitureShop();
  stage.tap(secondKind);
  stage.run(0.1);
  findScreen<UIDecoShop>()->BackToGamePlay();
  EXPECT_NE(openFurnitureShop(), firstPiece) << "the shop must open where the player has left it";
  findScreen<UIDecoShop>()->BackToGamePlay();
  PirkoLink::getInstance()->accept(friendMemberNo);
  EXPECT_TRUE(PirkoLink::getInstance()->acceptCheck());
  returnToTitle();

  signIn(otherMember);
  EXPECT_FALSE(PirkoLink::getInstance()->acceptCheck()) << "the next player must not find the invitation";
  EXPECT_EQ(openFriends()->currentColumn(), 0);
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  EXPECT_EQ(openFurnitureShop(), firstPiece);
}

TEST_F(NextPlayer, DoesNotCostThePreviousPlayerUnsavedHearts) {
  constexpr int64_t otherMember = 78;
  constexpr int hearts = 7;
  signIn(playerMemberNo);
  const int before = fileOnServer()["heart"].asInt();
  ZupSendDataUser::callSaveActivityArray(0, 0, 0, hearts, false);
  returnToTitle();
  signIn(otherMember);
  returnToTitle();
  signIn(playerMemberNo);
  EXPECT_EQ(fileOnServer()["heart"].asInt(), before + hearts);
}

/// With this wording, the server sends no keys for saves. Without them, the game can't find out after a restart
/// whether the server has carried out the last save, so it must not send this save again.
TEST_F(NextPlayer, DoesNotReceiveThePreviousPlayersUnsavedHearts) {
  constexpr int64_t otherMember = 78;
  server.setWording(Wording::texts);
  std::map<int64_t, int> expectedHearts;
  for (const int64_t memberNo : {playerMemberNo, otherMember, playerMemberNo, otherMember}) {
    signIn(memberNo);
    const int heartsOnServer = fileOnServer()["heart"].asInt();
    EXPECT_EQ(heartsOnServer, expectedHearts.try_emplace(memberNo, heartsOnServer).first->second);
    expectedHearts[memberNo] = heartsOnServer + 12;
    ZupSendDataUser::callSaveActivityArray(0, 0, 0, 12, false);
    returnToTitle();
  }
}

}  // namespace
