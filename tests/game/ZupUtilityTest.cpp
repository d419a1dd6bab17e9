#include "src/app/ZupUtility.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "engine/Files.h"
#include "engine/Node.h"
#include "engine/PaintedPicture.h"
#include "engine/Settings.h"
#include "src/app/IntPoint.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/serverTime.h"
#include "src/platform/resources.h"
#include "src/play/GameScene.h"
#include "src/ui/PlayStage.h"
#include "src/world/grid/Grid.h"
#include "tests/Stage.h"

namespace {

TEST(ZupUtility, SplitsAtAnySeparator) {
  EXPECT_EQ(ZupUtility::ArrayByString("a,,b", ","), (std::vector<std::string>{"a", "b"}));
  EXPECT_EQ(ZupUtility::ArrayByString(";a,b;c", ",;"), (std::vector<std::string>{"a", "b", "c"}));
  EXPECT_TRUE(ZupUtility::ArrayByString(",,", ",").empty());
}

TEST(ZupUtility, PlayerTypesAre30To37) {
  for (const auto& [text, type] : {std::pair("30", 30), {"37", 37}, {"38", 0}, {"3", 0}, {"301", 0}, {"", 0}})
    EXPECT_EQ(ZupUtility::GetPlayerType(text), type) << text;
}

TEST(ZupUtility, SortsRowsByTheirNumbers) {
  const auto numbers = [](const Rows& rows) {
    std::string text;
    for (const Row& row : rows) text += row.at("id");
    return text;
  };
  Rows rows = {{{"id", "a"}, {"Level", "9"}, {"LicenseNum", "1"}, {"Kind", "3"}},
               {{"id", "b"}, {"Level", "10"}, {"LicenseNum", "2"}, {"Kind", "20"}},
               {{"id", "c"}, {"Level", "9"}, {"LicenseNum", "5"}}};
  ZupUtility::drop7LeveSorting(rows);
  EXPECT_EQ(numbers(rows), "bac");
  ZupUtility::sewingSorting(rows);
  EXPECT_EQ(numbers(rows), "bca");
  ZupUtility::coodigame(rows);
  EXPECT_EQ(numbers(rows), "cab");
}

class ServerTime : public testing::Test {
 protected:
  ServerTime() {
    data.serverTime = "261222120000";
    data.serverSeconds = 1797940800;
  }
  ZupGameData& data = *ZupGameData::sharedData();
};

TEST_F(ServerTime, DoesNotDependOnThePhonesTimeZone) {
  for (const char* zone : {"KST-9", "PST8PDT"}) {
    setenv("TZ", zone, 1);
    EXPECT_EQ(ZupUtility::calcTotalSec("261222120000"), 1797940800) << zone;
    EXPECT_EQ(ZupUtility::calcDateTimeInterval("260308013000", "260308033000"), 7200) << zone << " in spring";
  }
  EXPECT_EQ(ZupUtility::calcTotalSec("2612221200"), 0);
  EXPECT_EQ(ZupUtility::calcTotalSec(""), 0);
  EXPECT_EQ(ZupUtility::calcDateTimeInterval("261222120000", "261223120001"), 86401);
}

TEST_F(ServerTime, RemainingTimeBecomesNegativeAfterTheEnd) {
  EXPECT_EQ(ZupUtility::calcRemainTime("261222120130"), 90);
  data.serverSeconds += 100;
  EXPECT_EQ(ZupUtility::calcRemainTimeForSec("261222120130"), -10);
  data.serverSeconds += int64_t{1} << 32;
  EXPECT_EQ(ZupUtility::calcRemainTimeForSec("261222120130"), -10 - (int64_t{1} << 32));
}

TEST_F(ServerTime, DistinguishesTodayFromOtherDays) {
  EXPECT_TRUE(ZupUtility::IsSameTodayWithOtherDay("261222000000"));
  EXPECT_FALSE(ZupUtility::IsSameTodayWithOtherDay("261223000000"));
  EXPECT_FALSE(ZupUtility::IsSameTodayWithOtherDay("2612"));
  data.serverTime = "";
  EXPECT_FALSE(ZupUtility::IsSameTodayWithOtherDay("261222000000"));
}

TEST_F(ServerTime, HiddenEventNoticeReturnsTheNextDay) {
  const Stage stage;
  data.eventNoticeKind = 3;
  settings::setBool("TodayBlindEventNotice", true);
  settings::setText("TodayDate", "261222");
  EXPECT_EQ(ZupUtility::CheckEventNoticShow(), 0);
  data.serverTime = "261223000000";
  EXPECT_EQ(ZupUtility::CheckEventNoticShow(), 3);
  EXPECT_FALSE(settings::getBool("TodayBlindEventNotice"));
}

TEST(ZupUtility, ShiftsPositionsOnTheStaggeredGrid) {
  const struct {
    int a, b, c, d;
    IntPoint expected;
  } cases[] = {
      {0, 4, 3, 0, {5, 4}}, {0, 3, 3, 1, {5, 4}}, {0, 3, 3, 2, {4, 5}}, {3, 0, 3, 0, {1, 3}}, {3, 0, 3, -1, {0, 2}}};
  for (const auto& [a, b, c, d, expected] : cases)
    EXPECT_EQ(ZupUtility::shiftPos(a, b, c, d), expected) << a << b << d;
}

TEST(ZupUtility, FindsTheGameSceneByItsTag) {
  Stage stage;
  EXPECT_EQ(ZupUtility::getGameScene(), nullptr);
  EXPECT_EQ(ZupUtility::getGamePopupState(), inFront::nothing);
  ZupUtility::setGamePopupState(inFront::message);
  EXPECT_FALSE(ZupUtility::IsGamePlaying());

  stage.scene().addChild(new GameScene, 3, GameScene::stageTag);
  ZupUtility::setGamePopupState(inFront::message);
  ZupUtility::setGamePopupState(inFront::message);
  EXPECT_EQ(ZupUtility::getGamePopupState(), inFront::message);
  EXPECT_EQ(ZupUtility::getGameScene()->getGameOldPopupState(), 0);
  EXPECT_TRUE(ZupUtility::IsGamePlaying());
}

TEST(ZupUtility, FindsTheRectangleOfASprite) {
  Stage stage;
  auto* sprite = new Node;
  stage.scene().addChild(sprite);
  sprite->setSize({100, 50});
  sprite->setAnchor({0.5f, 0.5f});
  sprite->setPosition({200, 100});
  sprite->setScale(2);
  EXPECT_EQ(ZupUtility::getRect(sprite), (Rect{100, 50, 200, 100}));
  EXPECT_EQ(ZupUtility::getRect(nullptr), Rect{});
  for (const auto& [x, isHit] : {std::pair(94.f, false), {96.f, true}, {304.f, true}, {306.f, false}})
    EXPECT_EQ(ZupUtility::PtInRectToSpace(sprite, {x, 100}), isHit) << x;
  sprite->setVisible(false);
  EXPECT_FALSE(ZupUtility::PtInRectToSpace(sprite, {200, 100}));

  sprite->setSize({20, 20});
  sprite->setAnchor({0, 0});
  sprite->setPosition({});
  sprite->setScale(1);
  EXPECT_EQ(ZupUtility::getRect(sprite, 60), (Rect{-20, -20, 60, 60}));
}

/// Returns the smallest rectangle around the visible pixels, in points of the stage.
Rect visibleAreaOf(const Sprite& sprite) {
  const Pixels& pixels = sprite.texture()->pixels();
  int left = pixels.width, right = -1, top = pixels.height, bottom = -1;
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x) {
      if (pixels.at(x, y)[3] == 0) continue;
      left = std::min(left, x), right = std::max(right, x + 1);
      top = std::min(top, y), bottom = std::max(bottom, y + 1);
    }
  const Point corner =
      sprite.toWindow().apply({left / pixelsPerPoint, sprite.size().height - bottom / pixelsPerPoint});
  return {corner.x, corner.y, (right - left) / pixelsPerPoint, (bottom - top) / pixelsPerPoint};
}

TEST(ZupUtility, OutlineSurroundsTheWholeName) {
  const Stage stage;
  // Unlike a real name, this picture fills its box to the edges.
  auto* name = new Sprite(new Texture(Pixels(128, 32, Color{})));
  name->setAnchor({0.5f, 0});
  name->setPosition({155, 156});
  PaintedPicture* outline = ZupUtility::createStroke(name, 1, {0, 0, 0}, 100);
  stage.scene().addChild(outline);
  stage.scene().addChild(name);
  const Rect box = visibleAreaOf(*name);
  const Rect wanted{box.x - 1, box.y - 1, box.width + 2, box.height + 2};
  EXPECT_EQ(visibleAreaOf(*outline->sprite()), wanted);
  // The place of the outline on a name tag, measured from the name.
  outline->setAnchor({0.5f, 0});
  outline->setPosition(name->position() + Point{-1, 7});
  EXPECT_EQ(visibleAreaOf(*outline->sprite()), wanted);
}

class Resources : public testing::Test {
 protected:
  void write(const std::string& file, std::string_view bytes) { files::write(PATH_ANDROID_RESOURCE + file, bytes); }
  Stage stage;
};

TEST_F(Resources, HaveCrc32Checksums) {
  write("Images/check", "123456789");
  write("Images/empty", "");
  EXPECT_EQ(ZupUtility::getCRC32(ZupUtility::getResourceFilePath("/Images", "check")), 0xCBF43926);
  EXPECT_EQ(ZupUtility::getCRC32(ZupUtility::getResourceFilePath("/Images", "empty")), 0u);
  EXPECT_EQ(ZupUtility::getCRC32("/missing"), 0u);
  const std::string large(100000, 'x');
  write("Images/large", large);
  const uint32_t half = ZupUtility::calcCRC(large.data(), 50000, 0);
  EXPECT_EQ(ZupUtility::getCRC32(ZupUtility::getResourceFilePath("/Images", "large")),
            ZupUtility::calcCRC(large.data(), 50000, half));
}

TEST_F(Resources, DamagedAndMissingFilesCountAsMissing) {
  write("Images/chair.png", "damaged");
  EXPECT_FALSE(ZupUtility::isExistResourceFile("/Images", "chair.png", {}));
  EXPECT_FALSE(ZupUtility::isExistResourceFile("/Images", "sofa.png", {}));
}

TEST_F(Resources, DamagedFilesStayUntilTheyAreDeleted) {
  write("Images/chair.png", "damaged");
  EXPECT_TRUE(ZupUtility::isExistResourceDeleteFile("/Images", "chair.png"));
  EXPECT_TRUE(ZupUtility::isExistFile("/Images", "chair.png"));
  EXPECT_TRUE(ZupUtility::isExistFileDelete("/Images", "chair.png"));
  EXPECT_FALSE(ZupUtility::isExistFile("/Images", "chair.png"));
  EXPECT_TRUE(ZupUtility::isExistResourceDeleteFile("/Images", "chair.png"));
  EXPECT_FALSE(ZupUtility::isExistFileDelete("/Images", "chair.png"));
}

TEST_F(Resources, FolderIsEmptiedWithoutFollowingLinks) {
  write("Images/deep/er/chair.png", "x");
  files::write("/outside/kept", "x");
  std::filesystem::create_directory_symlink(files::toDiskPath("/outside"),
                                            files::toDiskPath(PATH_ANDROID_RESOURCE) + "Images/link");
  EXPECT_TRUE(ZupUtility::removeDirectoryContents(std::string(PATH_ANDROID_RESOURCE) + "Images"));
  EXPECT_TRUE(std::filesystem::is_empty(files::toDiskPath(PATH_ANDROID_RESOURCE) + "Images"));
  EXPECT_TRUE(files::exists("/outside/kept"));
  EXPECT_FALSE(ZupUtility::removeDirectoryContents("/missing"));
}

}  // namespace
