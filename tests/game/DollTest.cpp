#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <random>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Screen.h"
#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/data/tables/Clothes.h"
#include "src/platform/cPatchManager.h"
#include "src/play/balloons/Balloons.h"
#include "src/world/dolls/CzupCharacter.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

constexpr int getUp = 190, standing = 545;

class Doll : public testing::Test {
 protected:
  Doll() {
    std::filesystem::create_directories(folder);
    std::filesystem::copy(SAMPLE_RESOURCES "/patch_new/Zupdata", folder);
    tables.loadZupData();
    doll->prepareForRendering(0);
  }
  ~Doll() override { tables.loadZupData(); }

  Stage stage;
  const std::string folder = files::onDisk(PATH_ANDROID_RESOURCE_NOS) + "/Zupdata";
  CtextureManager& tables = *CtextureManager::sharedCtextureManager();
  const Ptr<CzupCharacter> doll = new CzupCharacter;
};

TEST_F(Doll, SaysWhenAMovementHasEnded) {
  doll->setAnimation(getUp, CzupCharacter::right, CzupCharacter::once);
  const int frames = tables.framesOf(animationOf(getUp, 0));
  for (int i = 1; i < frames; ++i) {
    EXPECT_FALSE(doll->isAnimationFinished()) << i;
    doll->goOneFrame();
  }
  EXPECT_TRUE(doll->isAnimationFinished());

  doll->setAnimation(standing);
  EXPECT_TRUE(doll->isAnimationFinished()) << "nobody waits for what goes on for ever";
  constexpr int unknown = 9999;
  doll->setAnimation(unknown, CzupCharacter::right, CzupCharacter::once);
  EXPECT_TRUE(doll->isAnimationFinished()) << "nor for what there isn't";
  doll->setAnimation(getUp, CzupCharacter::right, CzupCharacter::once);
  EXPECT_FALSE(doll->isAnimationFinished());
}

TEST_F(Doll, StaysDressedWhenAGarmentsSeasonIsOver) {
  using enum CharacItemsData::Kinds;
  const auto sold = [](int kind, int type) {
    return std::map<std::string, std::string>{
        {"Kind", std::to_string(kind)}, {"Type", std::to_string(type)}, {"SEX", "0"}, {"Block", "1"}};
  };
  loadTable("CharacItems.plist",
            {sold(hair, 58), sold(top, 20), sold(bottom, 215), sold(onePiece, 375), sold(hat, 28)});
  constexpr int over = 9999;
  CzupCharacter::Items worn{};
  worn[CzupCharacter::hair] = worn[CzupCharacter::hat] = worn[CzupCharacter::chest] = over;
  worn[CzupCharacter::hips] = 231;
  doll->dressLike(worn);
  const CzupCharacter::Items& shown = doll->getClothesInfo();
  EXPECT_EQ(shown[CzupCharacter::hair], 58);
  EXPECT_EQ(shown[CzupCharacter::chest], 20);
  EXPECT_EQ(shown[CzupCharacter::hips], 231) << "what there is stays";
  EXPECT_EQ(shown[CzupCharacter::hat], 0) << "nobody needs one";
  worn[CzupCharacter::hips] = 0;
  doll->dressLike(worn);
  EXPECT_EQ(shown[CzupCharacter::chest], 375) << "a dress was all that he wore";
}

TEST_F(Doll, LivesWithDamagedTables) {
  std::mt19937 random(7);
  const auto damage = [&](const std::filesystem::path& file) {
    std::fstream bytes(file, std::ios::binary | std::ios::in | std::ios::out);
    const auto size = static_cast<unsigned>(std::filesystem::file_size(file));
    for (int i = 0; i < 40; ++i) {
      bytes.seekp(random() % size / 4 * 4);
      const int32_t number =
          random() % 2 ? static_cast<int32_t>(random()) : static_cast<int32_t>(random() % 500) - 100;
      bytes.write(reinterpret_cast<const char*>(&number), sizeof number);
    }
    bytes.close();
    if (random() % 3 == 0) std::filesystem::resize_file(file, random() % size);
  };
  for (int round = 0; round < 30; ++round) {
    for (const auto& file : std::filesystem::directory_iterator(folder))
      if (file.file_size() > 0) damage(file);
    tables.loadZupData();
    doll->setSetClothes({1, 1, 58, 0, 218, 231, 162});
    for (int number = 0; number <= 845; number += 5) {
      doll->setAnimation(number, number % 2 ? CzupCharacter::left : CzupCharacter::right);
      doll->goOneFrame();
    }
  }
}

TEST(DollSheets, AreAskedForAgainWhenTheirDownloadIsForgotten) {
  Stage stage;
  unpackResources(stage);
  const std::string file = files::onDisk(ZupUtility::getResourceFilePath("/Images", "hair_58.png"));
  const auto& tables = *CtextureManager::sharedCtextureManager();
  DollSheet* hair = tables.sheetOf(*tables.getTextureInfoByKindType(1, 58));
  std::filesystem::rename(file, file + ".away");
  EXPECT_EQ(hair->state(), DollSheet::onItsWay);
  cPatchManager::GetInstance()->removeAllReserveDownload();
  EXPECT_EQ(hair->state(), DollSheet::missing) << "the rest of a doll can be seen without it";
  std::filesystem::rename(file + ".away", file);
  gameClock::advance(10);
  EXPECT_TRUE(stage.waitFor([&] { return hair->state() == DollSheet::here; }));
}

TEST(Clerks, AreNotSeenBeforeTheyAreDressed) {
  Stage stage;
  unpackResources(stage);
  SampleShop shop(stage);
  shop.furnish(8, 12);
  shop.employ(people::hairStylist, nullptr);
  const Ptr<CzupCharacter> body = new CzupCharacter;  // whose pictures are there already
  body->prepareForRendering(Shop::shown().clerks.front().gender);
  body->setAnimation(standing);
  const auto isHere = [](CzupCharacter& doll) { return doll.goOneFrame(), doll.canBeSeen(); };
  ASSERT_TRUE(stage.waitFor([&] { return isHere(*body); }));

  shop.guests.processForAllClerkCreate();
  GCharacter& clerk = *shop.everybody.clerkWithId(1);
  const Ptr<CzupCharacter> copy = shop.everybody.copyCharacterWithIndex(clerk.m_chaIndex);
  EXPECT_FALSE(clerk.m_zupCharacter->canBeSeen()) << "his clothes are on their way";
  EXPECT_FALSE(copy->canBeSeen());

  Node& balloon = dynamic_cast<Node&>(
      *Balloons::current().AddStateBalloonWithKind(clerk, {.kind = OverHeads::Balloon::callsClerk, .stays = true}));
  const auto picturesOf = [](Node& node) {
    int pictures = 0;
    screen::canvas().lookOnly([&](const Texture&) { ++pictures; });
    node.visit(screen::canvas(), {});
    screen::canvas().lookOnly(nullptr);
    return pictures;
  };
  EXPECT_EQ(picturesOf(balloon) + picturesOf(*clerk.m_zupCharacter), 0) << "nor does anything hang over him";

  EXPECT_TRUE(stage.waitFor([&] { return isHere(*clerk.m_zupCharacter) && isHere(*copy); }));
  EXPECT_GT(picturesOf(balloon), 0);
  EXPECT_GT(picturesOf(*clerk.m_zupCharacter), 1) << "with his name";
}

}  // namespace
