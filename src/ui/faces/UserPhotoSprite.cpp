#include "src/ui/faces/UserPhotoSprite.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <set>

#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/faces/PlayerFace.h"

namespace {

constexpr int faceTag = 1;              // tag of the face that is shown in place of the player's photo
constexpr int defaultPictureCount = 6;  // for other players

std::set<UserPhotoSprite*>& allPhotoSprites() {
  static auto& sprites = *new std::set<UserPhotoSprite*>;
  return sprites;
}

/// The radius of a photo's rounded corners, as a part of the photo's width.
constexpr float cornerRadius = 0.13f;

constexpr int pointsPerCorner = 6, edgePointCount = 4 * pointsPerCorner;

/// A point on the edge of a rounded square with the width 1: the centre of the corner's circle, and the direction
/// from there to the point.
struct EdgePoint {
  Point centre, direction;
};
const std::array<EdgePoint, edgePointCount>& edgePoints() {
  static const auto allPoints = [] {
    std::array<EdgePoint, edgePointCount> points;
    for (int i = 0; i < edgePointCount; ++i) {
      const int quarter = i / pointsPerCorner, step = i % pointsPerCorner;  // quarter 0 is the upper right corner
      const float angle = (static_cast<float>(quarter) + static_cast<float>(step) / (pointsPerCorner - 1)) *
                          std::numbers::pi_v<float> / 2;
      points[i] = {{quarter == 0 || quarter == 3 ? 1 - cornerRadius : cornerRadius,
                    quarter < 2 ? 1 - cornerRadius : cornerRadius},
                   {std::cos(angle), std::sin(angle)}};
    }
    return points;
  }();
  return allPoints;
}

/// The triangles that form a rounded square with the width 1. They all meet in its middle. `inset` makes it smaller
/// on all sides.
std::array<Point, edgePointCount * 3> roundedSquareTriangles(float inset) {
  const auto pointAt = [inset](int i) {
    const auto& [centre, direction] = edgePoints()[i % edgePointCount];
    return centre + direction * (cornerRadius - inset);
  };
  std::array<Point, edgePointCount * 3> corners;
  for (int i = 0; i < edgePointCount; ++i) {
    corners[i * 3] = {0.5f, 0.5f};
    corners[i * 3 + 1] = pointAt(i);
    corners[i * 3 + 2] = pointAt(i + 1);
  }
  return corners;
}

}  // namespace

UserPhotoSprite::UserPhotoSprite(int64_t memberNo, int sizeType) : memberNo_(memberNo), sizeType_(sizeType) {
  setAnchor({0, 0});
  allPhotoSprites().insert(this);
}

UserPhotoSprite::~UserPhotoSprite() { allPhotoSprites().erase(this); }

float UserPhotoSprite::widthOf(int sizeType) {
  // In the order of SizeType
  constexpr float widths[] = {24, 32, 35, 39, 42, 45, 32, 25, 30, 50, 65, 67, 102};
  return widths[std::clamp<int>(sizeType, width24, width102)];
}

bool UserPhotoSprite::load(const std::string& path) {
  Texture* photo = textures::load(path);
  show(photo);
  return photo;
}

/// For the player, the default picture is "pic_own.png". If the game already knows what the player's character looks
/// like, the character's face is drawn over it.
void UserPhotoSprite::loadDefaultImg() {
  if (memberNo_ == platform().getMemberNo() && load("UI_Resources/pic_own.png")) {
    if (Node* face = PlayerFace::current().createFace(size().width)) addChild(face, 0, faceTag);
    showsDefaultPicture_ = true;
    return;
  }
  load(sizeType_ == width32BuiltInFriend
           ? "Image_UI/phone/Pic_39x39/pic_npc_5_32.png"
           : "UI_Resources/strangers/" + std::to_string(std::abs(memberNo_ % defaultPictureCount)) + ".png");
  showsDefaultPicture_ = true;
}

void UserPhotoSprite::updatePlayerFaces() {
  for (UserPhotoSprite* sprite : allPhotoSprites())
    if (sprite->memberNo_ == platform().getMemberNo() && sprite->showsDefaultPicture_) sprite->loadDefaultImg();
}

void UserPhotoSprite::show(Texture* picture) {
  if (!picture) return;
  removeChildByTag(faceTag);
  // Shows only a square from the middle of the picture. Otherwise a tall photo would cover what is above its frame.
  const Size pictureSize = picture->size();
  const float side = std::min(pictureSize.width, pictureSize.height);
  setTexture(picture);
  setTextureRect({(pictureSize.width - side) / 2, (pictureSize.height - side) / 2, side, side});
  setScale(widthOf(sizeType_) / side);
  showsDefaultPicture_ = false;
}

void UserPhotoSprite::draw(Canvas& canvas, const Transform& toWindow) {
  if (!texture()) return;
  const Rect& photoArea = frame().textureArea;
  const float side = size().width;
  const auto drawCopy = [&](float inset, int opacity) {
    std::array<Canvas::Corner, edgePointCount * 3> corners;
    std::ranges::transform(roundedSquareTriangles(inset), corners.begin(), [&](Point corner) {
      // In the window, y grows upwards; in the picture, it grows downwards.
      return Canvas::Corner{
          corner * side, {photoArea.x + corner.x * photoArea.width, photoArea.y + (1 - corner.y) * photoArea.height}};
    });
    Look faded = look();  // the sprite's own colour and mirroring, but with another opacity
    faded.opacity = static_cast<uint8_t>(opacity);
    canvas.drawTriangles(*texture(), corners, toWindow, faded);
  };
  // The first copy is half transparent and one pixel larger on all sides. It smooths the edges.
  drawCopy(0, opacity() / 2);
  drawCopy(1 / (canvas.currentPixelsPerPoint() * widthOf(sizeType_)), opacity());
  if (!toWindow.isAxisAligned()) return;
  // If the game runs without a graphics card, the triangles aren't smoothed. So everything but the corners is always
  // drawn again without triangles: first an upright strip, then one across it. Photos are opaque, so this only makes
  // them smoother.
  const float cornerSize = cornerRadius * side;
  for (const Point stripCorner : {Point{cornerSize, 0}, {0, cornerSize}}) {
    canvas.beginClip({side - 2 * stripCorner.x, side - 2 * stripCorner.y},
                     toWindow * Transform{1, 0, 0, 1, stripCorner.x, stripCorner.y});
    Sprite::draw(canvas, toWindow);
    canvas.endClip();
  }
}

bool UserPhotoSprite::isDefaultShown(int64_t memberNo) {
  return std::ranges::any_of(allPhotoSprites(), [=](const UserPhotoSprite* sprite) {
    return sprite->memberNo_ == memberNo && sprite->showsDefaultPicture_;
  });
}

void UserPhotoSprite::loadTextureInstance(int64_t memberNo, const std::string& path) {
  for (UserPhotoSprite* sprite : allPhotoSprites())
    if (sprite->memberNo_ == memberNo && sprite->showsDefaultPicture_)
      textures::loadInBackground(path, {sprite, &UserPhotoSprite::show});
}
