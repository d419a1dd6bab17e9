#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <random>

#include "content/dolls/Body.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Screen.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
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

  Stage stage;
  const std::string folder = files::toDiskPath(PATH_ANDROID_RESOURCE_NOS) + "/Zupdata";
  CtextureManager& tables = *CtextureManager::sharedCtextureManager();
  const Ptr<CzupCharacter> doll = new CzupCharacter;
};

TEST_F(Doll, ReportsWhenAnAnimationHasEnded) {
  doll->setAnimation(getUp, CzupCharacter::right, CzupCharacter::once);
  const int frames = tables.frameCount(animationRecordIndex(getUp, 0));
  for (int i = 1; i < frames; ++i) {
    EXPECT_FALSE(doll->isAnimationFinished()) << i;
    doll->setAnimation(getUp, CzupCharacter::right, CzupCharacter::once);  // already running, so it goes on
    doll->goOneFrame();
  }
  EXPECT_TRUE(doll->isAnimationFinished());

  doll->setAnimation(standing);
  EXPECT_TRUE(doll->isAnimationFinished())
      << "an endless animation must count as finished, otherwise people would wait for it forever";
  constexpr int unknown = 9999;
  doll->setAnimation(unknown, CzupCharacter::right, CzupCharacter::once);
  EXPECT_TRUE(doll->isAnimationFinished()) << "an unknown animation must count as finished, too";
  doll->setAnimation(getUp, CzupCharacter::right, CzupCharacter::once);
  EXPECT_FALSE(doll->isAnimationFinished());
}

TEST_F(Doll, ReplacesClothesThatNoLongerExist) {
  using enum CharacItemsData::Kinds;
  const auto itemForSale = [](int kind, int type) {
    return std::map<std::string, std::string>{
        {"Kind", std::to_string(kind)}, {"Type", std::to_string(type)}, {"SEX", "0"}, {"Block", "1"}};
  };
  loadTable("CharacItems.plist", {itemForSale(hair, 58), itemForSale(top, 20), itemForSale(bottom, 215),
                                  itemForSale(onePiece, 375), itemForSale(hat, 28)});
  constexpr int discontinued = 9999;
  CzupCharacter::Items worn{};
  worn[CzupCharacter::hair] = worn[CzupCharacter::hat] = worn[CzupCharacter::chest] = discontinued;
  worn[CzupCharacter::hips] = 231;
  doll->dressLike(worn);
  const CzupCharacter::Items& shown = doll->getClothesInfo();
  EXPECT_EQ(shown[CzupCharacter::hair], 58);
  EXPECT_EQ(shown[CzupCharacter::chest], 20);
  EXPECT_EQ(shown[CzupCharacter::hips], 231) << "an item that exists must stay";
  EXPECT_EQ(shown[CzupCharacter::hat], 0) << "a missing hat must not be replaced";
  worn[CzupCharacter::hips] = 0;
  doll->dressLike(worn);
  EXPECT_EQ(shown[CzupCharacter::chest], 375)
      << "without an item for the hips, the missing one was a dress and must be replaced by a dress";
}

TEST_F(Doll, AddsThePartsThatBelongToItsClothes) {
  using enum CzupCharacter::Slot;
  constexpr int dress = 375, trousers = 215;
  const CzupCharacter::Items& shown = doll->getClothesInfo();
  doll->dressLike(CzupCharacter::itemsFromRecord({{face, 1}, {hat, 28}, {chest, 218}, {hips, trousers}}));
  EXPECT_EQ(shown[mouth], 1);
  EXPECT_EQ(shown[dolls::forearm], 218);
  doll->dressLike(CzupCharacter::itemsFromRecord({{face, 1}, {chest, dress}}));
  EXPECT_EQ(shown[dolls::forearm], dress);
  EXPECT_TRUE(shown[hips] && shown[hips] != trousers);
  EXPECT_EQ(shown[hat], 0) << "a hat that isn't worn any more must disappear";
}

TEST_F(Doll, SurvivesDamagedTables) {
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

TEST(DollSheets, AreRequestedAgainAfterACancelledDownload) {
  Stage stage;
  installResources(stage);
  const std::string file = files::toDiskPath(ZupUtility::getResourceFilePath("/Images", "hair_58.png"));
  const auto& tables = *CtextureManager::sharedCtextureManager();
  DollSheet* hair = tables.sheetOf(*tables.getTextureInfoByKindType(1, 58));
  std::filesystem::rename(file, file + ".away");
  EXPECT_EQ(hair->loadIfNeeded(), DollSheet::loading);
  cPatchManager::GetInstance()->removeAllReserveDownload();
  EXPECT_EQ(hair->loadIfNeeded(), DollSheet::missing)
      << "after the download was cancelled, the doll must be shown without this picture";
  std::filesystem::rename(file + ".away", file);
  gameClock::advance(10);
  EXPECT_TRUE(stage.waitFor([&] { return hair->loadIfNeeded() == DollSheet::loaded; }));
}

/// Tests that need all pictures on the device.
class DressedDoll : public testing::Test {
 protected:
  DressedDoll() { installResources(stage); }

  Pixels pictureOf(int sex, const CzupCharacter::Outfit& outfit, CzupCharacter::Direction direction, bool isTanned) {
    const Ptr<CzupCharacter> doll = new CzupCharacter;
    doll->prepareForRendering(sex);
    doll->setSetClothes(outfit);
    doll->setTanning(isTanned);
    doll->setPosition({width / 4, 0});
    stage.scene().addChild(doll);
    EXPECT_TRUE(stage.waitFor([&] {
      doll->setAnimation(getUp);
      doll->setAnimation(standing, direction);
      return doll->hasPictures();
    }));
    const Pixels picture = director::renderPicture();
    doll->removeFromParent();
    return picture;
  }
  /// Returns how many pixels differ in the part of the picture that shows the doll.
  static int differences(const Pixels& one, const Pixels& other, bool isMirrored = false) {
    constexpr int slight = 40;
    int count = 0;
    for (int y = 0; y < one.height; ++y)
      for (int x = 0; x < 2 * width; ++x) {
        const auto* a = one.at(x, y);
        const auto* b = other.at(isMirrored ? 2 * width - 1 - x : x, y);
        count += std::abs(a[0] - b[0]) + std::abs(a[1] - b[1]) + std::abs(a[2] - b[2]) > slight;
      }
    return count;
  }

  static constexpr int width = 100;
  Stage stage;
};

TEST_F(DressedDoll, ShowsAllItsClothesInBothDirections) {
  using enum CzupCharacter::Direction;
  constexpr int visible = 50;  // pixels
  constexpr size_t lips = 1;   // belong to the face
  for (const auto& [sex, worn] : {std::pair(people::woman, CzupCharacter::Outfit{1, 1, 58, 28, 218, 231, 162}),
                                  {people::man, {2, 2, 9, 28, 48, 49, 40}}}) {
    SCOPED_TRACE(sex);
    const Pixels whole = pictureOf(sex, worn, right, false);
    EXPECT_LT(differences(whole, pictureOf(sex, worn, left, false), true), visible);
    EXPECT_GT(differences(whole, pictureOf(sex, worn, right, true)), visible) << "a tan must be visible";
    for (size_t slot = 0; slot < worn.size(); ++slot) {
      if (slot == lips) continue;
      CzupCharacter::Outfit without = worn;
      without[slot] = 0;
      EXPECT_GT(differences(whole, pictureOf(sex, without, right, false)), visible) << slot;
    }
  }
}

TEST_F(DressedDoll, WearsItsOwnClothesAndTheNewHairAfterAService) {
  using namespace dolls;
  for (const int wish :
       {people::cut, people::perm, people::dye, people::massage, people::footcare, people::spa, people::henna}) {
    SCOPED_TRACE(wish);
    const Ptr<GCharacter> guest(new GCharacter(0, people::woman, people::customer, people::noJob));
    constexpr int clothes = 100;
    guest->setCharClothType(clothes);
    guest->m_license = SampleShop::licenceOf(wish);
    const CzupCharacter::Items before = guest->m_zupCharacter->getClothesInfo();
    const std::span<const int> steps = services::stepsFor(wish);
    for (const int step : steps) {
      guest->m_waitService = step;
      guest->dressForService();
      guest->showResult();
    }
    guest->wearOwnClothes();
    const CzupCharacter::Items& now = guest->m_zupCharacter->getClothesInfo();
    const bool wantsHair = std::ranges::count(steps, int{people::dry}) > 0;
    EXPECT_EQ(now[hair], wantsHair ? guest->m_license->hair_num : before[hair]);
    for (const int part : {hat, chest, forearm, hips, foot, massageWear, spaWear, footWear})
      EXPECT_EQ(now[part], before[part]) << part;
  }
}

TEST(Clerks, AreHiddenUntilTheirClothesAreLoaded) {
  Stage stage;
  installResources(stage);
  SampleShop shop(stage);
  shop.furnish(8, 12);
  shop.employ(people::hairStylist, nullptr);
  const Ptr<CzupCharacter> body = new CzupCharacter;  // loads the pictures of the bare body
  body->prepareForRendering(Shop::shown().clerks.front().gender);
  body->setAnimation(standing);
  const auto isHere = [](CzupCharacter& doll) { return doll.goOneFrame(), doll.canBeSeen(); };
  ASSERT_TRUE(stage.waitFor([&] { return isHere(*body); }));

  shop.shopPeople.processForAllClerkCreate();
  GCharacter& clerk = *shop.characters.clerkWithId(1);
  const Ptr<CzupCharacter> copy = shop.characters.copyCharacterWithIndex(clerk.m_chaIndex);
  EXPECT_FALSE(clerk.m_zupCharacter->canBeSeen())
      << "a clerk must be hidden until the pictures of the clothes are loaded";
  EXPECT_FALSE(copy->canBeSeen());

  Node& balloon = dynamic_cast<Node&>(*Balloons::current().AddStateBalloonWithKind(
      clerk, {.kind = PersonBalloons::Balloon::callsClerk, .staysUntilRemoved = true}));
  const auto picturesOf = [](Node& node) {
    int pictures = 0;
    screen::canvas().reportInsteadOfDrawing([&](const Texture&) { ++pictures; });
    node.drawWithChildren(screen::canvas(), {});
    screen::canvas().reportInsteadOfDrawing(nullptr);
    return pictures;
  };
  EXPECT_EQ(picturesOf(balloon) + picturesOf(*clerk.m_zupCharacter), 0) << "the clerk's balloon must be hidden, too";

  EXPECT_TRUE(stage.waitFor([&] { return isHere(*clerk.m_zupCharacter) && isHere(*copy); }));
  EXPECT_GT(picturesOf(balloon), 0);
  EXPECT_GT(picturesOf(*clerk.m_zupCharacter), 1) << "the clerk must appear together with the name";
}

}  // namespace
