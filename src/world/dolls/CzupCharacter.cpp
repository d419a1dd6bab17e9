#include "src/world/dolls/CzupCharacter.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <iterator>
#include <numbers>
#include <utility>

#include "engine/Timers.h"
#include "src/app/ZupMath.h"
#include "src/data/tables/Clothes.h"
#include "src/world/dolls/animationShift.h"

namespace {

constexpr float secondsPerStep = 0.055f;
constexpr Size drawingArea{100, 125};  // the area in which animations are drawn, in pixels

// Parts that only this file needs by name. `headPlacePart` is invisible: it marks where an animation has the head, so
// that hats and glasses can be drawn there. `womensHairPart` is the part of a woman's hair that covers the head.
constexpr int headPlacePart = 14, womensHairPart = 18, lastSlot = CzupCharacter::slotCount - 1;

/// A slot that gets the same item as another one, the main slot.
struct LinkedSlot {
  int slot;
  int mainSlot;
  bool isOnlyForWomen = false;
};
/// "Far" is the side of the body that is further away from the viewer.
constexpr LinkedSlot linkedSlots[] = {
    {19, 4},        // far arm
    {20, 5},        // far arm
    {24, 6},        // far foot
    {21, 7},        // far leg
    {22, 8},        // far leg
    {23, 13},       // far hand
    {3, 1, true},   // women's hair
    {17, 1, true},  // women's hair
    {18, 1, true},  // women's hair
    {25, 15},       // towel
    {26, 15},       // towel
    {27, 15}        // towel
};

/// Pictures for a linked slot are stored under the number of its main slot.
int mainSlotOf(int slot) {
  const auto* row = std::ranges::find(linkedSlots, slot, &LinkedSlot::slot);
  return row == std::end(linkedSlots) ? slot : row->mainSlot;
}

/// Whether the part belongs to the body. Hair, towels and the like are only drawn if the person wears such an item.
/// Glasses have the same number as the head, so they aren't in the list. The body has no picture for a hat.
bool isBodyPart(int part) {
  constexpr int hairAndTowels[] = {1, 3, 15, 17, 18, 25, 26, 27};
  return part <= lastSlot && std::ranges::find(hairAndTowels, part) == std::end(hairAndTowels);
}

/// Returns the first value for a doll's `secondsSinceStep_`. Dolls take turns with four different values. Otherwise
/// all of them would need time in the same frame of the game.
float initialStepTime() {
  constexpr int quarters = 4;
  static int quartersPassed = 0;
  quartersPassed = (quartersPassed + 1) % quarters;
  return secondsPerStep * static_cast<float>(quartersPassed) / quarters;
}

CtextureManager& dollTables() { return *CtextureManager::sharedCtextureManager(); }

/// Returns the item if this device has a picture of it. Otherwise, returns the first item of that kind, so that the
/// person isn't bald or undressed.
int availableItem(int slot, CharacItemsData::Kinds kind, int item, int sex) {
  if (!item || dollTables().getTextureInfoByKindType(slot, item)) return item;
  const auto itemsOfKind = CharacItemsManager::getInstance()->getListByKind(kind, sex);
  return itemsOfKind.empty() ? 0 : itemsOfKind.front()->Type;
}

/// The other parts of an item, such as the sleeves of a shirt.
std::vector<const dollFiles::TextureInfo*> otherPartsOf(const dollFiles::TextureInfo& item) {
  std::vector<const dollFiles::TextureInfo*> parts;
  for (const int index : item.wornWith)
    if (const auto* part = dollTables().getTextureInfoByIndex(index);
        part && part->kind >= 0 && part->kind <= lastSlot)
      parts.push_back(part);
  return parts;
}

}  // namespace

CzupCharacter::CzupCharacter(GameObject* person) : GameIsoSprite(person), secondsSinceStep_(initialStepTime()) {}

void CzupCharacter::prepareForRendering(int sex) { sex_ = sex; }

void CzupCharacter::readyToRender(int sex, int animation) {
  prepareForRendering(sex);
  setAnimation(animation);
  timers::callEvery(secondsPerStep, {this, &CzupCharacter::goOneFrame});
}

CzupCharacter::Items CzupCharacter::itemsFromRecord(const std::vector<std::pair<int, int>>& record) {
  Items items{};
  for (const auto& [slot, item] : record)
    if (slot >= 0 && slot < slotCount) items[static_cast<size_t>(slot)] = item;
  if (!items[mouth]) items[mouth] = items[face];
  return items;
}

void CzupCharacter::clothesAllOff() { items_.fill(0); }

void CzupCharacter::wear(int slot, int item) {
  items_[static_cast<size_t>(slot)] = item;
  for (const auto& [linkedSlot, mainSlot, isOnlyForWomen] : linkedSlots)
    if (mainSlot == slot && (!isOnlyForWomen || isWoman())) items_[static_cast<size_t>(linkedSlot)] = item;
}

void CzupCharacter::setClothes(const Items& items) {
  constexpr int lastSlotForClothes = 18;  // later slots are linked to earlier ones, or only used during a service
  clothesAllOff();
  for (int slot = 0; slot <= lastSlotForClothes; ++slot)
    if (mainSlotOf(slot) == slot) wear(slot, items[static_cast<size_t>(slot)]);
}

void CzupCharacter::setSetClothes(const Outfit& outfit) {
  constexpr int slots[] = {face, mouth, hair, hat, chest, hips, feet};
  clothesAllOff();
  for (size_t i = 0; i < outfit.size(); ++i) setClothesWithSubParts(slots[i], outfit[i]);
}

void CzupCharacter::dressLike(const Items& worn) {
  const auto available = [&](Slot slot, CharacItemsData::Kinds kind) {
    return availableItem(slot, kind, worn[slot], sex_);
  };
  const auto topKind = worn[hips] ? CharacItemsData::top : CharacItemsData::onePiece;
  setSetClothes({available(face, CharacItemsData::face), available(mouth, CharacItemsData::face),
                 available(hair, CharacItemsData::hair), worn[hat], available(chest, topKind),
                 available(hips, CharacItemsData::bottom), available(feet, CharacItemsData::shoes)});
  setClothesWithSubParts(glasses, worn[glasses]);
}

bool CzupCharacter::setClothesWithSubParts(int slot, int item) {
  if (slot < 0 || slot > lastSlot) return false;
  const Picture* picture = dollTables().getTextureInfoByKindType(mainSlotOf(slot), item);
  if (!picture) return false;
  wear(slot, item);
  for (const Picture* part : otherPartsOf(*picture)) wear(part->kind, part->type);
  return true;
}

void CzupCharacter::removeClothesWithKind(int slot) {
  if (slot >= 0 && slot <= lastSlot) items_[static_cast<size_t>(slot)] = 0;
}

void CzupCharacter::ItemRemoveWithKind(int slot) {
  if (slot < 0 || slot > lastSlot) return;
  if (const Picture* picture = dollTables().getTextureInfoByKindType(slot, items_[static_cast<size_t>(slot)]))
    for (const Picture* part : otherPartsOf(*picture)) wear(part->kind, 0);
}

bool CzupCharacter::isOnepiece(int slot, int item) const {
  const Picture* picture = dollTables().getTextureInfoByKindType(slot, item);
  return picture && (slot == hips || std::ranges::count(otherPartsOf(*picture), int{hips}, &Picture::kind) > 0);
}

void CzupCharacter::setTanning(bool isTanned) {
  constexpr Color tannedSkinColors[] = {{224, 214, 204}, {201, 183, 166}, {178, 152, 128}};
  // randomWithMinMax() always returns less than its second argument.
  skin_ =
      isTanned ? tannedSkinColors[ZupMath::sharedMath()->randomWithMinMax(0, std::ssize(tannedSkinColors))] : Color();
}

void CzupCharacter::setAnimation(int number, int direction, int repetitions) {
  const int signedNumber = direction == left ? -number : number;
  if (signedNumber != animation_ || animationRecordIndex_ < 0) startAnimation(signedNumber);
  repetitionsLeft_ = repetitions;
  // An endless or unknown animation counts as finished. Otherwise people would wait for its end forever.
  isFinished_ = repetitions == forever || animationRecordIndex_ < 0;
}

void CzupCharacter::startAnimation(int signedNumber) {
  animation_ = signedNumber;
  frame_ = 0;
  const int record = animationRecordIndex(std::abs(signedNumber), sex_);
  animationRecordIndex_ = dollTables().frameCount(record) > 0 ? record : -1;
  goOneFrame();
}

Point CzupCharacter::shiftOfAnimation(int animation, bool isMirrored) {
  const Point shift = ::animationShiftInPixels(animation);
  return Point{isMirrored ? -shift.x : shift.x, shift.y} * (1 / pixelsPerPoint);
}

std::optional<Point> CzupCharacter::feetPosition() const {
  const auto feet = dollTables().feetPosition(animationRecordIndex_);
  if (!feet) return {};
  return Point{isMirrored() ? drawingArea.width - feet->x : feet->x, drawingArea.height - feet->y} *
         (1 / pixelsPerPoint);
}

bool CzupCharacter::isStepDue(float seconds) {
  secondsSinceStep_ += seconds;
  if (secondsSinceStep_ < secondsPerStep) return false;
  // Missed steps aren't made up for. If a frame of the game took longer than a step, all dolls have a step now. Then
  // initialStepTime() spreads their next steps over several frames of the game again.
  secondsSinceStep_ = seconds < secondsPerStep ? 0 : initialStepTime();
  return true;
}

void CzupCharacter::updateAniFrameByPopPup(float seconds) {
  secondsSinceStep_ += seconds;
  if (secondsSinceStep_ < secondsPerStep) return;
  // The time that is left over counts for the next step, so that the animation keeps its speed. After a long pause,
  // it is ignored.
  secondsSinceStep_ = secondsSinceStep_ < 2 * secondsPerStep ? secondsSinceStep_ - secondsPerStep : 0;
  goOneFrame();
}

/// Collects the pictures for one frame, from the back to the front.
class CzupCharacter::FrameBuilder {
 public:
  explicit FrameBuilder(CzupCharacter& doll) : doll_(doll) {
    constexpr size_t usualPartCount = 32;
    parts.reserve(usualPartCount);
  }

  /// Returns false if a picture is still being loaded.
  bool build(const Layer* layer, const Layer* end) {
    for (; layer != end; ++layer) add(*layer);
    return isComplete_;
  }

  std::vector<Collage::Piece> parts;

 private:
  int worn(int slot) const { return doll_.items_[static_cast<size_t>(slot)]; }

  void add(const Layer& layer) {
    const int part = layer.part;
    if (part < 0) return;
    const bool isReplaced = (part == face && worn(face)) || (part == mouth && worn(mouth));
    if (isBodyPart(part) && !isReplaced)
      addPicture(dollTables().getTextureInfoBasePart(part, doll_.sex_), layer, doll_.skin_, /*isItem=*/false);
    if (part == headPlacePart) {
      doll_.headLayer_ = layer;
    } else if (part > lastSlot) {
      constexpr int propType = 1;  // things in hands or over the head have only one picture each
      addPicture(dollTables().getTextureInfoByKindType(part, propType), layer);
    } else {
      if (part != hat && part != glasses) addItem(part, layer);
      if (part == (doll_.isWoman() ? womensHairPart : int{hair})) addToHead(hat);
      if (part == face) addToHead(glasses);
    }
  }
  void addToHead(int slot) {
    if (doll_.headLayer_) addItem(slot, *doll_.headLayer_);
  }
  void addItem(int slot, const Layer& layer) {
    if (worn(slot)) addPicture(dollTables().getTextureInfoByKindType(mainSlotOf(slot), worn(slot)), layer);
  }

  /// `isItem` is true for what the person wears or holds, and false for the body. The body is always opaque, and has
  /// no offsets in the tables.
  void addPicture(const Picture* picture, const Layer& layer, Color color = {}, bool isItem = true) {
    DollSheet* sheet = picture ? dollTables().sheetOf(*picture) : nullptr;
    if (!sheet) return;
    const DollSheet::State state = sheet->loadIfNeeded();
    if (state == DollSheet::loading) isComplete_ = false;
    if (state != DollSheet::loaded || !isComplete_) return;

    const int frame = std::max(layer.frame, 1) - 1;  // in the table, both 0 and 1 mean the first frame
    // 1 for a picture that faces right, -1 for a mirrored one
    const float dollSide = doll_.isMirrored() ? -1 : 1;
    const float partSide = layer.flip < 0 ? -dollSide : dollSide;
    Collage::Piece piece;
    piece.texture = sheet->texture();
    piece.textureArea = {picture->x + picture->width * static_cast<float>(frame), picture->y,
                         std::max(picture->width, 0.f), std::max(picture->height, 0.f)};
    if (!isInside(piece.textureArea, *piece.texture)) return;
    piece.size = Size{piece.textureArea.width, piece.textureArea.height} / pixelsPerPoint;
    piece.color = color;
    piece.flipX = partSide < 0;
    if (isItem && layer.opacity < 100) piece.opacity = static_cast<uint8_t>(std::max(layer.opacity, 0.f) * 255 / 100);

    const Point middle = Point{dollSide < 0 ? drawingArea.width - layer.x : layer.x, drawingArea.height - layer.y} *
                         (1 / pixelsPerPoint);
    const Point shift = isItem ? dollTables().offsetOf(*picture, frame, doll_.sex_) * (1 / pixelsPerPoint) : Point();
    const float angle = layer.rotation * dollSide * std::numbers::pi_v<float> / 180;
    const float cosine = std::cos(angle), sine = std::sin(angle);
    const Transform rotated{
        cosine * layer.scaleX, -sine * layer.scaleX, sine * layer.scaleY, cosine * layer.scaleY, middle.x, middle.y};
    piece.toCollage =
        rotated * Transform{1, 0, 0, 1, shift.x * partSide - piece.size.width / 2, -shift.y - piece.size.height / 2};
    parts.push_back(std::move(piece));
  }

  static bool isInside(const Rect& box, const Texture& texture) {
    return box.x >= 0 && box.y >= 0 && box.x + box.width <= static_cast<float>(texture.pixelWidth()) &&
           box.y + box.height <= static_cast<float>(texture.pixelHeight());
  }

  CzupCharacter& doll_;
  bool isComplete_ = true;
};

void CzupCharacter::goOneFrame() {
  if (animationRecordIndex_ < 0) return;
  const auto [first, end] = dollTables().layersOf(animationRecordIndex_, frame_);
  FrameBuilder frameBuilder(*this);
  // The doll keeps its old look until all pictures of the new one are loaded.
  if (frameBuilder.build(first, end)) parts_.setPieces(std::move(frameBuilder.parts));
  if (++frame_ < dollTables().frameCount(animationRecordIndex_)) return;
  frame_ = 0;
  if (repetitionsLeft_ == once) isFinished_ = true;
  // After the last repetition, `repetitionsLeft_` becomes `forever`. So the doll goes on moving until it gets another
  // animation.
  if (repetitionsLeft_ >= once) --repetitionsLeft_;
}

void CzupCharacter::drawWithChildren(Canvas& canvas, const Transform& parentToWindow) {
  if (hasPictures()) GameIsoSprite::drawWithChildren(canvas, parentToWindow);
}

void CzupCharacter::draw(Canvas& canvas, const Transform& toWindow) { parts_.draw(canvas, toWindow); }
