#include <map>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/Furniture.h"

namespace {

std::string picturePath(const std::string& image) {
  return ZupUtility::getResourceFilePath("/Furniture", image + ".png");
}

/// The street's pictures are on sprite sheets.
bool belongsToStreet(int kind) {
  return kind == furniture::streetBehindShop || kind == furniture::streetInFrontOfShop;
}

/// The catalogue's values for animations don't apply to these kinds.
bool movesOnlyInUse(int kind) { return kind == furniture::door || kind == furniture::tanning; }

/// Cuts the picture of a piece into the frames of its animation, which are side by side.
std::vector<Frame> framesOf(int kind, int type, Texture* sheet) {
  constexpr int frameCountInUse = 5;
  const int frameCount = movesOnlyInUse(kind) ? frameCountInUse : CFurnitureData::getAniFrames(type);
  std::vector<Frame> separateFrames = frames::split(sheet, std::max(frameCount, 1));
  // There is no gap between these frames, so a frame could show the edge of the next one. This cuts off the last
  // column.
  if (movesOnlyInUse(kind))
    for (Frame& frame : separateFrames) frame.textureArea.width -= 1;
  return separateFrames;
}

Action* createAnimation(int kind, int type, const std::vector<Frame>& frames) {
  constexpr float secondsPerFrameInUse = 0.2f;
  if (movesOnlyInUse(kind)) return actions::animate(frames, secondsPerFrameInUse, /*endsWithFirstFrame=*/true);
  const auto seconds = [](int milliseconds) { return static_cast<float>(milliseconds) / 1000; };
  return actions::repeatForever(
      actions::sequence({actions::animate(frames, seconds(CFurnitureData::getAniFrameRate(type))),
                         actions::delay(seconds(CFurnitureData::getAniDelayTime(type)))}));
}

/// Says which pixels of a picture can be touched: all that aren't transparent.
struct TouchMask {
  explicit TouchMask(const Pixels& pixels) : width(pixels.width), isSolid(size_t(pixels.width) * pixels.height) {
    for (size_t i = 0; i < isSolid.size(); ++i) isSolid[i] = pixels.rgba[i * 4 + 3] != 0;
  }
  bool at(int x, int y) const {
    const size_t pixel = size_t(y) * width + x;
    return x >= 0 && x < width && y >= 0 && pixel < isSolid.size() && isSolid[pixel];
  }

  int width;
  std::vector<bool> isSolid;
};

const TouchMask& maskOf(const std::string& image) {
  static auto& masks = *new std::map<std::string, TouchMask>;
  const auto known = masks.find(image);
  if (known != masks.end()) return known->second;
  return masks.emplace(image, Pixels::fromFile(picturePath(image)).value_or(Pixels(0, 0))).first->second;
}

}  // namespace

void Furniture::bitmapLoader() {
  if (belongsToStreet(kind_)) {
    frames_ = {frames::find(pictureName_ + ".png")};
  } else {
    frames_ = framesOf(kind_, type_, textures::load(picturePath(pictureName_)));
  }
  if (!frames_.front()) return frames_.clear();
  sprite_ = new GameIsoSprite(this);
  sprite_->setFrame(frames_.front());
  sprite_->setAnchor({0.5f, 0});
  sprite_->setPosition(picturePosition());
  sprite_->setFlipX(isTurned());
  if (kind_ == furniture::clerkPlaceMarker) sprite_->setOpacity(0);
  if (!movesOnlyInUse(kind_) && !PlayState::current().isFurnishingShop) playAni(true);
}

void Furniture::playAni(bool isRunning) {
  if (frames_.size() < 2) return;
  sprite_->stopActions();
  sprite_->setFrame(frames_.front());
  if (isRunning) sprite_->run(createAnimation(kind_, type_, frames_));
}

void Furniture::setVisibleSignTile(bool isAllowed) {
  constexpr const char *allowedSign = "Tile20.png", *forbiddenSign = "Tile21.png";
  const char* picture = isAllowed ? allowedSign : forbiddenSign;
  showSign(picture);
  if (Furniture* otherHalf = getLinkedFurniture()) otherHalf->showSign(picture);
}

void Furniture::hideSignTile() {
  removeSign();
  if (Furniture* otherHalf = getLinkedFurniture()) otherHalf->removeSign();
}

void Furniture::showSign(const char* picture) {
  removeSign();
  Node* map = PlayStage::mapLayer();
  if (!map) return;
  sign_ = Sprite::fromFile(ZupUtility::getResourceFilePath("/Tile", picture));
  sign_->setAnchor({0.5f, 0});
  sign_->setPosition(picturePosition());
  map->addChild(sign_, mapOrder::ground);
}

void Furniture::removeSign() {
  if (sign_) sign_->removeFromParent();
  sign_ = nullptr;
}

bool Furniture::isTouchFurnitureByAlpha(Point point) const {
  if (!sprite_) return false;
  const Rect area = ZupUtility::getRect(sprite_);
  if (!area.contains(point)) return false;
  if (belongsToStreet(kind_)) return true;
  const Rect& framePixels = sprite_->frame().textureArea;
  const int pixelsFromLeft = static_cast<int>((point.x - area.x) * pixelsPerPoint);
  const int column = isTurned() ? static_cast<int>(framePixels.width) - 1 - pixelsFromLeft : pixelsFromLeft;
  const int row = static_cast<int>(framePixels.height - (point.y - area.y) * pixelsPerPoint);
  return maskOf(pictureName_).at(static_cast<int>(framePixels.x) + column, static_cast<int>(framePixels.y) + row);
}
