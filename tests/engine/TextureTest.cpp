#include "engine/Texture.h"

#include <gtest/gtest.h>
#include <zlib.h>

#include <algorithm>

#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Sprite.h"
#include "tests/Stage.h"

namespace {

constexpr char file[] = "/mnt/sdcard/dot.png";

void savePicture(int width, Color color) {
  files::makeFolderFor(file);
  ASSERT_TRUE(Pixels(width, 10, color).savePng(files::toDiskPath(file)));
}

struct LoadListener : Ref {
  void onLoaded(Texture* texture) {
    wasCalled = true;
    loaded = texture;
  }
  bool wasCalled = false;
  Ptr<Texture> loaded;
};

TEST(Textures, AreLoadedOnceAndStayUsableOutsideTheCache) {
  Stage stage;
  savePicture(20, {255, 0, 0});
  const Ptr<Sprite> sprite = Sprite::fromFile(file);
  ASSERT_TRUE(sprite);
  EXPECT_EQ(textures::load(file), sprite->texture());
  textures::removeUnused();
  EXPECT_EQ(textures::find(file), sprite->texture());

  textures::remove(sprite->texture());
  stage.frame();
  EXPECT_EQ(textures::find(file), nullptr);
  EXPECT_EQ(sprite->texture()->pixelWidth(), 20);
}

TEST(Textures, AreRestoredAfterTheSurfaceWasLost) {
  Stage stage;
  savePicture(20, {255, 0, 0});
  Sprite* fromFile = Sprite::fromFile(file);
  auto* fromPixels = new Sprite(new Texture(Pixels(20, 20, {0, 0, 255})));
  auto* painted = new Sprite(new Texture(20, 20, [] { return Pixels(20, 20, {255, 0, 255}); }));  // like labels
  float x = 0;
  for (Sprite* sprite : {fromFile, fromPixels, painted}) {
    stage.scene().addChild(sprite);
    sprite->setPosition({x += 100, 100});
  }
  EXPECT_EQ(stage.colorAt({300, 100}), (Color{255, 0, 255}));
  textures::removeAll();

  savePicture(20, {0, 255, 0});
  application::onSurfaceCreated(960, 640);
  EXPECT_EQ(stage.colorAt({100, 100}), (Color{0, 255, 0}));
  EXPECT_EQ(stage.colorAt({200, 100}), (Color{0, 0, 255}));
  EXPECT_EQ(stage.colorAt({300, 100}), (Color{255, 0, 255}));
}

TEST(Textures, BackgroundLoadingInformsEachCaller) {
  Stage stage;
  std::vector<Ptr<LoadListener>> listeners;
  for (int width = 0; width < 6; ++width) {
    const std::string picture = "/" + std::to_string(width) + ".png";
    if (width > 0) Pixels(width, 1).savePng(files::toDiskPath(picture));  // the first file is missing
    listeners.push_back(new LoadListener);
    textures::loadInBackground(picture, {listeners.back().get(), &LoadListener::onLoaded});
  }
  EXPECT_TRUE(stage.waitFor(
      [&] { return std::ranges::all_of(listeners, [](const auto& listener) { return listener->wasCalled; }); }));
  for (int width = 0; width < 6; ++width) {
    const Ptr<Texture> loaded = listeners[width]->loaded;
    EXPECT_EQ(loaded ? loaded->pixelWidth() : 0, width);
    EXPECT_EQ(loaded, textures::find("/" + std::to_string(width) + ".png"));
  }
}

TEST(Textures, PreloadDecodesBeforeTheFirstDrawing) {
  Stage stage;
  savePicture(20, {255, 0, 0});
  const Ptr<Sprite> sprite = Sprite::fromFile(file);
  EXPECT_FALSE(sprite->texture()->isReady());
  sprite->texture()->preload();
  ASSERT_TRUE(stage.waitFor([&] { return sprite->texture()->isReady(); }));
  stage.scene().addChild(sprite.get());
  sprite->setPosition({100, 100});
  EXPECT_EQ(stage.colorAt({100, 100}), (Color{255, 0, 0}));
}

TEST(Textures, KeptForReuseAreRemovedBeyondAMemoryLimit) {
  Stage stage;
  const auto keepForReuse = [&](const std::string& name) {
    textures::keepForReuse(textures::add(name, Pixels(2000, 1000)));
    stage.frame();
  };
  keepForReuse("first");
  const Ptr<Texture> shownAgain = textures::find("first");
  ASSERT_TRUE(shownAgain);
  keepForReuse("second");
  keepForReuse("third");
  EXPECT_TRUE(textures::find("second"));
  for (int i = 0; i < 4; ++i) keepForReuse(std::to_string(i));
  EXPECT_TRUE(textures::find("first"));
  EXPECT_FALSE(textures::find("second"));
  EXPECT_TRUE(textures::find("3"));
}

TEST(Textures, OfThePlayersShopStayLoadedDuringAVisit) {
  Stage stage;
  constexpr int picturesPerShop = 3;
  const auto show = [&](const std::string& shop) {
    std::vector<Ptr<Texture>> shown;
    int loadedCount = 0;
    for (int i = 0; i < picturesPerShop; ++i) {
      const std::string name = shop + std::to_string(i);
      if (!textures::find(name)) textures::add(name, Pixels(1000, 1000)), ++loadedCount;
      shown.push_back(textures::find(name));
    }
    shown.clear();
    textures::removeUnused();
    stage.frame();
    return loadedCount;
  };
  show("own");
  for (const char* friendsShop : {"first", "second", "third"}) {
    EXPECT_EQ(show(friendsShop), picturesPerShop);
    EXPECT_EQ(show("own"), 0) << "the pictures of the player's shop must still be loaded after a visit to the "
                              << friendsShop << " friend's shop";
  }
  EXPECT_EQ(show("first"), picturesPerShop) << "pictures of a visit long ago must have been removed from memory";
}

TEST(Textures, BrokenAndMissingImagesGiveNoTexture) {
  Stage stage;
  files::write(file, "this is no picture");
  for (const std::string& image : {std::string(file), std::string("missing.png")}) {
    EXPECT_EQ(Sprite::fromFile(image)->texture(), nullptr);
    stage.scene().addChild(new Sprite(frames::split(textures::load(image), 4)[3]));
  }
  director::draw();
}

TEST(Textures, DamagedImageIsReportedAndNeverShown) {
  Stage stage;
  std::vector<std::string> reported;
  textures::setUnreadableFileCallback([&](const std::string& name) { reported.push_back(name); });
  savePicture(20, {255, 0, 0});
  std::string bytes = *files::read(file);
  const size_t chunk = bytes.find("IDAT"), end = bytes.find("IEND") - 8;
  bytes[chunk + 4] = '\0';
  files::write(file, bytes);
  EXPECT_FALSE(textures::load(file));
  EXPECT_EQ(reported.size(), 1);

  // If an image is damaged before its checksum is calculated, the damage is only noticed when the image is to be
  // shown.
  const auto checksum = crc32_z(0, reinterpret_cast<const Bytef*>(&bytes[chunk]), end - chunk);
  for (int i = 0; i < 4; ++i) bytes[end + i] = static_cast<char>(checksum >> (24 - 8 * i));
  files::write(file, bytes);
  Sprite* sprite = Sprite::fromFile(file);
  ASSERT_TRUE(sprite->texture());
  stage.scene().addChild(sprite);
  sprite->setPosition({100, 100});
  EXPECT_EQ(stage.colorAt({100, 100}), (Color{0, 0, 0}));
  stage.frame();
  EXPECT_EQ(reported.size(), 2);
}

TEST(Textures, ImagesWiderOrHigherThan4096PixelsAreRejected) {
  const Stage stage;
  files::makeFolderFor(file);
  for (const auto save : {&Pixels::savePng, &Pixels::saveJpeg})
    for (const auto& [width, height] : {std::pair(4097, 1), {1, 4097}, {4096, 1}, {1, 4096}}) {
      ASSERT_TRUE((Pixels(width, height).*save)(files::toDiskPath(file)));
      EXPECT_EQ(Pixels::fromFile(file).has_value(), std::max(width, height) == 4096) << width << " x " << height;
    }
}

TEST(Textures, GifImagesAreRejected) {
  const Stage stage;
  // A GIF with one pixel. The image library could decode it.
  const std::string_view gif("GIF89a\1\0\1\0\x80\0\0\xFF\xFF\xFF\0\0\0!\xF9\4\1\0\0\0\0,\0\0\0\0\1\0\1\0\0\2\2D\1\0;",
                             43);
  files::write(file, gif);
  EXPECT_FALSE(Pixels::fromFile(file));
}

TEST(Textures, TruncatedImagesAreRejected) {
  Stage stage;
  savePicture(20, {255, 0, 0});
  const std::string content = *files::read(file);
  constexpr size_t header = 33;
  const std::string background("\0\0\0\6bKGD\0\xFF", 10);
  for (const std::string& truncated :
       {content.substr(0, header) + background, content.substr(0, content.size() - 1)}) {
    files::write(file, truncated);
    EXPECT_FALSE(Pixels::fromFile(file));
  }
}

}  // namespace
