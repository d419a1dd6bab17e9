#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <functional>

#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Label.h"
#include "host/robot/finger.h"
#include "src/app/paths.h"
#include "src/launch/AppDelegate.h"
#include "src/launch/GameLogoScene.h"
#include "src/launch/MenuScene.h"
#include "src/launch/UnzipApkScene.h"
#include "tests/Stage.h"

namespace {

class Launch : public testing::Test {
 protected:
  std::string marker() { return std::string(writableFolder) + ".dat"; }
  /// Empties the device, calls `prepare`, and starts again with the first logo.
  void restartOnEmptyDevice(const std::function<void()>& prepare) {
    director::changeSceneTo(new Scene);
    stage.frame();
    std::filesystem::remove_all(files::toDiskPath(writableFolder));
    prepare();
    director::changeSceneTo(GameLogoScene::scene());
    stage.frame();
  }

  Stage stage{Stage::Show::game};
};

TEST_F(Launch, TwoLogosTakeFiveSeconds) {
  GameLogoScene* logos = stage.find<GameLogoScene>();
  ASSERT_TRUE(logos);
  EXPECT_EQ(stage.scene().childByTag(GameLogoScene::layerTag), logos);
  EXPECT_EQ(logos->children().size(), 1u);
  stage.run(2.45);
  EXPECT_EQ(logos->children().size(), 1u);
  stage.run(0.1);
  EXPECT_EQ(logos->children().size(), 2u);
  stage.run(2.4);
  EXPECT_TRUE(stage.find<GameLogoScene>());
  stage.run(0.15);
  EXPECT_FALSE(stage.find<GameLogoScene>());
}

TEST_F(Launch, ResourcesAreUnpackedWhileTheLogosAreShown) {
  ASSERT_TRUE(stage.waitFor([this] { return files::exists(marker()); }));
  EXPECT_TRUE(stage.find<GameLogoScene>());
  EXPECT_TRUE(files::exists(std::string(writableFolder) + "data/" + fontFile));
  while (stage.find<GameLogoScene>()) stage.frame();
  EXPECT_TRUE(stage.find<MenuScene>());
}

TEST_F(Launch, NewSurfaceDoesNotRestartTheLogos) {
  stage.run(3);
  GameLogoScene* logos = stage.find<GameLogoScene>();
  application::onSurfaceCreated(960, 640);
  stage.frame();
  EXPECT_EQ(stage.find<GameLogoScene>(), logos);
  EXPECT_EQ(logos->children().size(), 2u);
}

TEST_F(Launch, ResourcesAreUnpackedAgainForANewVersion) {
  restartOnEmptyDevice([] { files::write(std::string(writableFolder) + "0.9.dat", ""); });
  director::changeSceneTo((new UnzipApkScene)->scene());
  stage.frame();
  ASSERT_TRUE(stage.find<UnzipApkScene>());
  EXPECT_TRUE(stage.find<Label>()->text().ends_with('%'));
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<MenuScene>(); }));
  EXPECT_TRUE(files::exists(marker()));
  EXPECT_TRUE(files::exists(std::string(writableFolder) + "data/" + fontFile));
  EXPECT_EQ(stage.scene().childByTag(MenuScene::layerTag), stage.find<MenuScene>());
}

TEST_F(Launch, ResourcesOfThisVersionAreNotUnpackedAgain) {
  restartOnEmptyDevice([this] { files::write(marker(), ""); });
  stage.run(5.1);
  EXPECT_TRUE(stage.find<MenuScene>());
  EXPECT_FALSE(files::exists(std::string(writableFolder) + "data/" + fontFile));
}

TEST_F(Launch, ScreenIsNeverBlackBetweenLogosAndTitle) {
  for (const bool isUnpacked : {false, true}) {
    SCOPED_TRACE(isUnpacked);
    director::changeSceneTo(GameLogoScene::scene());
    stage.run(4.9);
    const auto hasPicture = [&] { return stage.colorAt({240, 300}) != Color{0, 0, 0}; };
    EXPECT_TRUE(stage.waitFor([&] {
      EXPECT_TRUE(hasPicture());
      return stage.find<MenuScene>();
    }));
    for (int frame = 0; frame < 3; ++frame, stage.frame()) EXPECT_TRUE(hasPicture());
  }
}

TEST_F(Launch, FailedUnpackingShowsAMessageAndIsRetriedNextTime) {
  restartOnEmptyDevice(
      [] { files::write(std::string(writableFolder) + "data", "a file stands where the folder should be"); });
  stage.run(5.1);
  EXPECT_TRUE(stage.waitFor([&] { return stage.find<Label>()->text() == "설치 실패"; }));
  EXPECT_TRUE(finger::containsText(stage.scene(), "다시 시작"));
  EXPECT_FALSE(files::exists(marker()));
}

TEST_F(Launch, MissingPackageShowsAReadableMessage) {
  restartOnEmptyDevice([] { prepareGame(files::toDiskPath(""), "/missing.zip"); });
  stage.run(5.1);
  EXPECT_EQ(stage.find<Label>()->text(), "설치 실패");
  const Pixels screen = director::renderPicture();
  uint8_t brightest = 0;
  for (size_t i = 0; i < screen.rgba.size(); i += 4) brightest = std::max(brightest, screen.rgba[i]);
  EXPECT_GT(brightest, 200) << "the text must be readable on the black window";
}

}  // namespace
