#include "src/data/Shop.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/features/staff/dressing/UIClerkDressShopDP.h"
#include "src/features/staff/dressing/dressMessages.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/ui/Screen.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/game/SandboxShop.h"

namespace {

using enum CzupCharacter::Slot;

/// A player in the dressing shop, and the server that stores what is bought.
class DressShop : public SandboxShop {
 protected:
  void SetUp() override { enterWithResources(12); }

  void open(int clerk) {
    Screen::open(inFront::clerkDress, {clerk});
    stage.run(0.6);
    ASSERT_TRUE(screen());
  }
  UIClerkDressShop* screen() { return play->childByTag<UIClerkDressShop>(UIClerkDressShop::screenState); }
  void tap(Point point) {
    waitForTouches();
    stage.tap(point);
    stage.run(0.1);
  }
  /// Garment 1 is below garment 0, and garment 2 is on its right.
  void tapGarment(int index) { tap({43.f + 77.5f * static_cast<float>(index / 2), index % 2 ? 53.f : 157.f}); }
  void pressBuyButton(int index) { tap({43.f + 77.5f * static_cast<float>(index / 2), index % 2 ? 38.f : 142.f}); }
  void chooseKind(int button) { tap({27.f + 44.5f * static_cast<float>(button), 234}); }
  int firstGarment() {
    const auto* box = Stage::find<UIClerkDressShopDP>(screen());
    return box ? box->garment().Type : 0;
  }
  static int wornByClerk(int slot) { return CzupCharacter::itemsFromRecord(Shop::shown().clerks[0].clothes)[slot]; }
  int wornByDoll(int slot) { return Stage::find<CzupCharacter>(screen())->getClothesInfo()[slot]; }
  int64_t goldOnServer() const { return fileOnServer()["gold"].asInt64(); }

  static constexpr int cheapest = 222;  // number of a top
  enum Kinds { faces, hairstyles, tops, bottoms, dresses, shoes, hats };
  static constexpr Point buyAll{438, 22}, undress{361, 22}, clothesForSale{35, 269}, ownClothes{95, 269},
      nextClerk{462, 270}, closeButton{462, 304};
};

TEST_F(DressShop, BoughtClothesArePaidForAndWorn) {
  open(0);
  const int64_t gold = player.getM_gold();
  chooseKind(tops);
  tapGarment(0);
  EXPECT_EQ(wornByDoll(chest), cheapest) << "the doll must wear a garment as soon as it is tried";
  EXPECT_EQ(wornByClerk(chest), 20);
  pressBuyButton(0);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(wornByClerk(chest), cheapest);
  EXPECT_EQ(player.getM_gold(), gold - 100);
  EXPECT_EQ(goldOnServer(), gold - 100);
  EXPECT_EQ(GCharacterManager::sharedManager()
                ->clerkWithId(Shop::shown().clerks[0].id)
                ->m_zupCharacter->getClothesInfo()[chest],
            cheapest);
  const Json::Value trade = server.recentRequests("myclerkdp").at(0)["data"];
  EXPECT_EQ(trade[1].asInt(), 100);
  EXPECT_EQ(trade[3]["equip"][0][1].size(), 13u);

  // Clothes that were taken off are in the wardrobe. It costs nothing to wear them again.
  tap(ownClothes);
  EXPECT_EQ(firstGarment(), 20);
  tapGarment(0);
  waitForReplies();
  EXPECT_EQ(wornByClerk(chest), 20);
  EXPECT_EQ(player.getM_gold(), gold - 100);
  EXPECT_EQ(firstGarment(), cheapest);
  tapGarment(0);
  waitForReplies();
  EXPECT_EQ(player.getM_gold(), gold - 100) << "clothes that were paid for must not cost anything again";
  tap(closeButton);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(DressShop, AllTriedClothesCanBeBoughtTogether) {
  open(0);
  const int64_t gold = player.getM_gold(), cash = player.getM_cash();
  chooseKind(dresses);
  tapGarment(1);  // costs cash, not gold
  EXPECT_EQ(wornByDoll(chest), 299);
  chooseKind(shoes);
  tapGarment(0);
  chooseKind(faces);  // garments that are only shown must not be bought
  tap(buyAll);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(wornByClerk(chest), 299);
  EXPECT_EQ(wornByClerk(feet), 1);
  EXPECT_EQ(player.getM_gold(), gold - 100);
  EXPECT_EQ(player.getM_cash(), cash - 10);
  EXPECT_EQ(goldOnServer(), gold - 100);

  chooseKind(tops);
  tapGarment(0);
  tap(buyAll);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(wornByClerk(hips), 215) << "a top that replaces a dress must come with a bottom";
  EXPECT_EQ(goldOnServer(), gold - 200) << "the bottom that comes with it must be free";
}

TEST_F(DressShop, NoPurchaseIsOfferedWhileAnotherIsRunning) {
  open(0);
  chooseKind(tops);
  tapGarment(0);
  pressBuyButton(0);
  server.setFault("myclerkdp", {GameServer::Fault::heldBack});
  answerQuestion(true);
  const auto buyShoes = [&] {
    play->setNetworkLock(false);  // as if the reply to another request had arrived
    chooseKind(shoes);
    tapGarment(0);
    pressBuyButton(0);
    return play->childByTag(inFront::question) != nullptr;
  };
  EXPECT_FALSE(buyShoes());
  server.endFaults();
  waitForReplies();
  EXPECT_TRUE(buyShoes());
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(wornByClerk(chest), cheapest);
  EXPECT_EQ(wornByClerk(feet), 1);
}

TEST_F(DressShop, RefusedPurchaseCostsNothingAndCanBeTriedAgain) {
  open(0);
  const int64_t gold = player.getM_gold();
  chooseKind(tops);
  server.setFault("myclerkdp", {GameServer::Fault::refused});
  tapGarment(0);
  pressBuyButton(0);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(player.getM_gold(), gold);
  EXPECT_EQ(wornByClerk(chest), 20);
  EXPECT_EQ(wornByDoll(chest), 20);
  ASSERT_EQ(play->getGamePopupState(), inFront::message) << "a message must tell that the purchase was refused";
  pressButton(*play->childByTag(inFront::message), 0);

  tapGarment(0);
  pressBuyButton(0);
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(wornByClerk(chest), cheapest);
}

TEST_F(DressShop, PurchaseWithTooLittleGoldIsNotSent) {
  open(0);
  player.setGold(99);
  chooseKind(tops);
  tapGarment(0);
  pressBuyButton(0);
  answerQuestion(true);
  stage.run(0.5);
  EXPECT_TRUE(server.recentRequests("myclerkdp").empty());
  EXPECT_EQ(player.getM_gold(), 99);
  EXPECT_NE(play->getGamePopupState(), inFront::clerkDress);
}

TEST_F(DressShop, OnlyTheShopMasterCanChangeFaceAndHair) {
  open(0);
  EXPECT_NE(firstGarment(), 0);
  tap(nextClerk);
  EXPECT_EQ(firstGarment(), 0);
  chooseKind(hairstyles);
  EXPECT_EQ(firstGarment(), 0);
  chooseKind(hats);
  tapGarment(1);
  EXPECT_NE(wornByDoll(hat), 0);
  tap(undress);
  EXPECT_EQ(wornByDoll(hat), 0);
  Shop::shown().clerks.back().isTemporary = true;  // this clerk's clothes can't be changed
  for (size_t i = 2; i < Shop::shown().clerks.size(); ++i) tap(nextClerk);
  chooseKind(faces);
  EXPECT_NE(firstGarment(), 0) << "the first clerk must come after the last one";
}

TEST_F(DressShop, HatCanBeTakenOffAgain) {
  open(0);
  chooseKind(hats);
  tapGarment(1);
  pressBuyButton(1);
  answerQuestion(true);
  waitForReplies();
  const int bought = wornByClerk(hat);
  ASSERT_NE(bought, 0);
  const int64_t gold = goldOnServer();
  tap(ownClothes);
  EXPECT_EQ(firstGarment(), 0) << "the wardrobe must also offer to wear no hat";
  tapGarment(0);
  waitForReplies();
  EXPECT_EQ(wornByClerk(hat), 0);
  EXPECT_EQ(wornByDoll(hat), 0);
  EXPECT_EQ(firstGarment(), bought) << "the hat must be in the wardrobe now";
  EXPECT_EQ(goldOnServer(), gold);
  const Json::Value file = fileOnServer();
  for (const Json::Value& piece : file["clerks"][0][6]) EXPECT_NE(piece[0].asInt(), int{hat});
}

TEST_F(DressShop, ClerksFirstClothesGoToTheWardrobeWhenReplaced) {
  const auto& everybody = NpcManager::getInstance()->getSortList();
  const auto npc = std::ranges::find_if(everybody, [](const NpcData* one) {
    return one->npc_id > 0 && !one->kind && one->levelcap <= 12 && !Shop::shown().findClerk(one->npc_id);
  });
  ASSERT_NE(npc, everybody.end());
  ZupSendEmployees::callDataEmployees(**npc, 0);
  waitForReplies();
  ZupSendEmployees::callDataClerkJobChange(Shop::shown().findClerk((*npc)->npc_id)->id, people::hairStylist, 0);
  waitForReplies();
  clearMessages();  // closes the message about a new service
  const int own = (*npc)->clothes[chest];
  constexpr int dress = 3;
  const bool wearsDress = CharacItemsManager::getInstance()->getItemByID(chest, own)->Kind == dress;
  open(static_cast<int>(Shop::shown().clerks.size()) - 1);
  chooseKind(wearsDress ? dresses : tops);
  tap(ownClothes);
  EXPECT_NE(firstGarment(), own) << "clothes that the clerk is wearing must not be in the wardrobe";
  tap(clothesForSale);
  tapGarment(0);
  pressBuyButton(0);
  answerQuestion(true);
  waitForReplies();
  tap(ownClothes);
  EXPECT_EQ(firstGarment(), own);
}

}  // namespace
