#include <map>
#include <memory>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/Furniture.h"

namespace {

using enum Furniture::Bubble;

std::string fileOf(const std::string& image) { return ZupUtility::getResourceFilePath("/Furniture", image + ".png"); }

/// Doors and tanning beds move when they are used, whatever the catalogue says.
bool movesOnUse(int kind) { return kind == furniture::door || kind == furniture::tanning; }

std::vector<Frame> framesOf(int kind, int type, Texture* sheet) {
  constexpr int framesOnUse = 5;
  const int count = movesOnUse(kind) ? framesOnUse : CFurnitureData::getAniFrames(type);
  std::vector<Frame> cut = frames::cut(sheet, std::max(count, 1));
  // Their frames stand so close that a neighbour's edge would show.
  if (movesOnUse(kind))
    for (Frame& frame : cut) frame.pixels.width -= 1;
  return cut;
}

Action* movement(int kind, int type, const std::vector<Frame>& frames) {
  constexpr float onUse = 0.2f;
  if (movesOnUse(kind)) return actions::animate(frames, onUse, true);
  const auto seconds = [](int milliseconds) { return static_cast<float>(milliseconds) / 1000; };
  return actions::forever(actions::sequence({actions::animate(frames, seconds(CFurnitureData::getAniFrameRate(type))),
                                             actions::delay(seconds(CFurnitureData::getAniDelayTime(type)))}));
}

/// What of a picture can be touched.
const Pixels& pixelsOf(const std::string& image) {
  static auto& read = *new std::map<std::string, Pixels>;
  const auto known = read.find(image);
  if (known != read.end()) return known->second;
  return read.emplace(image, Pixels::fromFile(fileOf(image)).value_or(Pixels(0, 0))).first->second;
}

struct BubbleRow {
  Furniture::Bubble bubble;
  const char* name;
  const char* folder;
  int frames;
  float frameTime;
  Point at;
};
constexpr BubbleRow bubbles[] = {
    {needsMaterial, "material_none-hd", "UI_Resources/Image_UI_popup/", 4, 0.8f, {20, 102}},
    {parcel, "box_hd", "UI_Resources/Image_UI_popup/", 6, 0.12f, {18.5f, 83}},
    {gotMaterial, "material_get", "UI_Resources/", 1, 0, {20, 102}},
    {failed, "material_fail", "UI_Resources/", 1, 0, {20, 102}},
};

int tagOf(Furniture::Bubble bubble) { return 900 + static_cast<int>(bubble); }

}  // namespace

void Furniture::bitmapLoader() {
  if (kind_ == furniture::building || kind_ == furniture::secondBuilding) {
    frames_ = {frames::named(image_ + ".png")};
  } else {
    frames_ = framesOf(kind_, type_, textures::load(fileOf(image_)));
  }
  if (!frames_.front()) return frames_.clear();
  sprite_ = new GameIsoSprite(this);
  sprite_->setFrame(frames_.front());
  sprite_->setAnchor({0.5f, 0});
  sprite_->setPosition(place());
  sprite_->setFlipX(isTurned());
  if (kind_ == furniture::marker) sprite_->setOpacity(0);
  if (!movesOnUse(kind_) && !PlayState::current().isInteriorMode) playAni(true);
}

void Furniture::playAni(bool run) {
  if (!isAnimated()) return;
  sprite_->stopActions();
  sprite_->setFrame(frames_.front());
  if (run) sprite_->run(movement(kind_, type_, frames_));
}

Sprite* Furniture::showBubble(Bubble bubble) {
  if (!sprite_) return nullptr;
  removeBubble(bubble);
  const BubbleRow& row = bubbles[static_cast<int>(bubble)];
  const std::vector<Frame> frames = frames::cut(ZupUtility::initTexture(row.name, row.folder), row.frames);
  if (!frames.front()) return nullptr;
  auto* sign = new Sprite(frames.front());
  sign->setPosition(row.at);
  if (row.frames > 1) sign->run(actions::forever(actions::animate(frames, row.frameTime)));
  sprite_->addChild(sign, 0, tagOf(bubble));
  return sign;
}

void Furniture::removeBubble(Bubble bubble) {
  if (sprite_) sprite_->removeChildByTag(tagOf(bubble));
}

bool Furniture::hasBubble(Bubble bubble) const { return sprite_ && sprite_->childByTag(tagOf(bubble)); }

void Furniture::setVisibleSignTile(bool isAllowed) {
  const char* picture = isAllowed ? "Tile20.png" : "Tile21.png";
  putSign(picture);
  if (Furniture* half = getLinkedFurniture()) half->putSign(picture);
}

void Furniture::hideSignTile() {
  removeSign();
  if (Furniture* half = getLinkedFurniture()) half->removeSign();
}

void Furniture::putSign(const char* picture) {
  removeSign();
  Node* map = PlayStage::mapLayer();
  if (!map) return;
  sign_ = Sprite::fromFile(ZupUtility::getResourceFilePath("/Tile", picture));
  sign_->setAnchor({0.5f, 0});
  sign_->setPosition(place());
  map->addChild(sign_);
}

void Furniture::removeSign() {
  if (sign_) sign_->removeFromParent();
  sign_ = nullptr;
}

bool Furniture::isTouchFurnitureByAlpha(Point point) const {
  if (!sprite_ || !ZupUtility::getRect(sprite_).contains(point)) return false;
  const Point corner = ZupUtility::getRect(sprite_).origin();
  const Rect& shown = sprite_->frame().pixels;
  const int across = static_cast<int>((point.x - corner.x) * pixelsPerPoint);
  const int column = isTurned() ? static_cast<int>(shown.width) - 1 - across : across;
  const int row = static_cast<int>(shown.height - (point.y - corner.y) * pixelsPerPoint);
  const Pixels& pixels = pixelsOf(image_);
  const int x = static_cast<int>(shown.x) + column;
  const int y = static_cast<int>(shown.y) + row;
  return x >= 0 && x < pixels.width && y >= 0 && y < pixels.height && pixels.at(x, y)[3] != 0;
}
