#include <gtest/gtest.h>

#include "engine/Files.h"
#include "engine/Pixels.h"
#include "src/app/paths.h"
#include "src/data/Account.h"
#include "src/data/cFriendManager.h"
#include "src/ui/faces/UserPhotoManager.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/ResourceTree.h"
#include "tests/Stage.h"

namespace {

constexpr int profileSize = 12;
constexpr float profileWidth = 102;

class UserPhoto : public testing::Test {
 protected:
  UserPhoto() {
    Pixels(40, 40, {255, 0, 0}).saveJpeg(files::toDiskPath("/photo"));
    for (const char* file : {"/a.jpg", "/one/a.jpg", "/c.gif"}) resources.write(file, *files::read("/photo"));
    Pixels(40, 90, {0, 255, 0}).saveJpeg(files::toDiskPath("/tall"));
    resources.write("/b.png", *files::read("/tall"));
    Pixels(60, 60, {0, 0, 255}).saveJpeg(files::toDiskPath("/large"));
    resources.write("/two/a.jpg", *files::read("/large"));
  }
  /// Adds a friend whose picture is at that address. Returns the member number.
  int64_t addFriendWithPhoto(const std::string& address) {
    cFriendManager::GetInstance()->AddNotFriend(++lastFriend, address);
    return lastFriend;
  }
  static bool isShown(const UserPhotoSprite& photo) {
    return photo.texture() && photo.texture()->pixelWidth() == 40 &&
           photo.size().width * photo.scaleX() == profileWidth && photo.size().width == photo.size().height;
  }

  ResourceTree resources;
  Stage stage;
  int64_t lastFriend = 1000;
  UserPhotoManager* const photos = UserPhotoManager::getInstance();
};

TEST_F(UserPhoto, AppearsInAllSpritesOfAMemberAfterOneDownload) {
  for (const char* file : {"/a.jpg", "/b.png"}) {
    SCOPED_TRACE(file);
    const int64_t member = addFriendWithPhoto(resources.address(file));
    const Ptr<UserPhotoSprite> first = photos->getUserPhoto(member, profileSize);
    const Ptr<UserPhotoSprite> second = photos->getUserPhoto(member, profileSize);
    EXPECT_FALSE(isShown(*first));
    EXPECT_TRUE(stage.waitFor([&] { return isShown(*first) && isShown(*second); }));
    EXPECT_TRUE(isShown(*photos->getUserPhoto(member, profileSize)));
    EXPECT_EQ(resources.server().requestCount(file), 1);
  }
  EXPECT_FALSE(photos->getUserPhoto(101, profileSize));
}

TEST_F(UserPhoto, DoesNotReplaceAPictureThatWasChosenMeanwhile) {
  const int64_t member = addFriendWithPhoto(resources.address("/a.jpg"));
  const Ptr<UserPhotoSprite> own = photos->getUserPhoto(member, profileSize);
  const Ptr<UserPhotoSprite> other = photos->getUserPhoto(member, profileSize);
  own->show(new Texture(Pixels(10, 10)));
  EXPECT_TRUE(stage.waitFor([&] { return isShown(*other); }));
  stage.run(0.2);
  EXPECT_EQ(own->texture()->pixelWidth(), 10);
}

TEST_F(UserPhoto, IsDownloadedAgainIfDamagedOrOutdated) {
  const int64_t member = addFriendWithPhoto(resources.address("/a.jpg"));
  Ptr<UserPhotoSprite> photo = photos->getUserPhoto(member, profileSize);
  EXPECT_TRUE(stage.waitFor([&] { return isShown(*photo); }));
  for (const bool isDamaged : {true, false}) {
    const std::string path = photos->getUserPhotoPath(member);
    textures::remove(path);
    if (isDamaged) files::write(path, "damaged");
    else photos->removeCache(member);
    photo = photos->getUserPhoto(member, profileSize);
    EXPECT_FALSE(isShown(*photo));
    EXPECT_TRUE(stage.waitFor([&] { return isShown(*photo); }));
  }
  EXPECT_EQ(resources.server().requestCount("/a.jpg"), 3);
}

TEST_F(UserPhoto, InterruptedDownloadIsRepeatedWhileThePhotoIsShown) {
  resources.server().setFault("/a.jpg", ResourceServer::Fault::cutOff, 2);
  const Ptr<UserPhotoSprite> photo =
      photos->getUserPhoto(addFriendWithPhoto(resources.address("/a.jpg")), profileSize);
  EXPECT_TRUE(stage.waitFor([&] { return stage.run(1), isShown(*photo); }));
  EXPECT_EQ(resources.server().requestCount("/a.jpg"), 3);
}

TEST_F(UserPhoto, PhotosWithTheSameFileNameAreNotMixedUp) {
  constexpr int64_t stranger = 3001;
  const Ptr<UserPhotoSprite> small = createMemberPhoto(stranger, profileSize, resources.address("/one/a.jpg"));
  const Ptr<UserPhotoSprite> large =
      photos->getUserPhoto(addFriendWithPhoto(resources.address("/two/a.jpg")), profileSize);
  EXPECT_TRUE(stage.waitFor([&] { return isShown(*small) && large->texture()->pixelWidth() == 60; }));
}

TEST_F(UserPhoto, PlayersOwnPhotoSurvivesClearingTheCache) {
  files::write(chosenPhotoPath, *files::read("/photo"));
  const int64_t member = addFriendWithPhoto(photos->saveOwnPhoto(4001, chosenPhotoPath));
  files::write(chosenPhotoPath, "picked and cancelled");
  EXPECT_TRUE(isShown(*photos->getUserPhoto(member, profileSize)));
  photos->removeCache(member);
  EXPECT_TRUE(isShown(*photos->getUserPhoto(member, profileSize)));
}

TEST_F(UserPhoto, DefaultPictureStaysIfThePhotoIsInvalid) {
  resources.server().setFault("/a.jpg", ResourceServer::Fault::error);
  resources.write("/damaged.jpg", "damaged");
  Pixels(2049, 1).saveJpeg(files::toDiskPath("/photo"));
  resources.write("/large.jpg", *files::read("/photo"));
  for (const std::string& address :
       {resources.address("/a.jpg"), resources.address("/c.gif"), resources.address("/damaged.jpg"),
        resources.address("/large.jpg"), resources.address("/a.b/face"), std::string("face.jpg"), std::string()}) {
    SCOPED_TRACE(address);
    const Ptr<UserPhotoSprite> photo = photos->getUserPhoto(addFriendWithPhoto(address), profileSize);
    EXPECT_TRUE(stage.waitFor([&] { return photos->jobCount() == 0; }));
    stage.run(0.2);
    EXPECT_FALSE(isShown(*photo));
  }
  EXPECT_FALSE(files::exists(userPhotoFolder));
}

TEST_F(UserPhoto, CharactersFaceIsShownIfThePlayerHasNoPhoto) {
  Account::current().memberNo = 4001;
  EXPECT_TRUE(photos->getUserPhoto(4001, profileSize)->children().empty())
      << "no face can be shown before the shop master has been loaded";
  GCharacterManager::sharedManager()->addChar(people::clerk, people::woman, 0, people::shopMasterJob);
  const Ptr<UserPhotoSprite> own = photos->getUserPhoto(4001, profileSize);
  EXPECT_EQ(own->children().size(), 1u);
  EXPECT_TRUE(photos->getUserPhoto(addFriendWithPhoto(""), profileSize)->children().empty());
  own->show(new Texture(Pixels(10, 10)));
  UserPhotoSprite::updatePlayerFaces();
  EXPECT_TRUE(own->children().empty()) << "the photo that the player has chosen must replace the face";
}

}  // namespace
