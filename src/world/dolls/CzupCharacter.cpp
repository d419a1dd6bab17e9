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
#include "src/world/dolls/positionGap.h"

namespace {

constexpr float secondsPerStep = 0.055f;
constexpr Size drawingArea{100, 125};  // the area in which animations are drawn, in pixels

// Slots that are only used in this file. Hats and glasses are drawn where an animation has the part `headPlaceSlot`
constexpr int headPlaceSlot = 14, hairCapSlot = 18, lastSlot = CzupCharacter::slotCount - 1;

/// Slots that wear the same item as another slot: the second arm and leg, and the rest of long hair.
struct LinkedSlot {
  int slot;
  int mainSlot;
  bool isOnlyForWomen = false;
};
constexpr LinkedSlot linkedSlots[] = {{19, 4},      {20, 5},       {24, 6},       {21, 7},  {22, 8},  {23, 13},
                                      {3, 1, true}, {17, 1, true}, {18, 1, true}, {25, 15}, {26, 15}, {27, 15}};

int pictureKind(int slot) {
  const auto* row = std::ranges::find(linkedSlots, slot, &LinkedSlot::slot);
  return row == std::end(linkedSlots) ? slot : row->mainSlot;
}

bool hasBarePart(int part) {
  constexpr int onlyWorn[] = {1, 3, 15, 17, 18, 25, 26, 27};
  return part <= lastSlot && std::ranges::find(onlyWorn, part) == std::end(onlyWorn);
}

/// A first value for `secondsSinceStep_`. It differs by a quarter of a step from one doll to the next, so that they
/// don't all move in the same frame.
float initialStepTime() {
  constexpr int quarters = 4;
  static int last = 0;
  last = (last + 1) % quarters;
  return secondsPerStep * static_cast<float>(last) / quarters;
}

CtextureManager& dollTables() { return *CtextureManager::sharedCtextureManager(); }

/// Returns the item that a person wears. If the tables on this device don't contain it, for example because its
/// season is over, returns the first item of that kind instead. Otherwise the person would be bald or undressed.
int availableItem(int slot, CharacItemsData::Kinds kind, int item, int sex) {
  if (!item || dollTables().getTextureInfoByKindType(slot, item)) return item;
  const auto wardrobe = CharacItemsManager::getInstance()->getListByKind(kind, sex);
  return wardrobe.empty() ? 0 : wardrobe.front()->Type;
}

/// The other parts of an item, such as the sleeves of a shirt.
std::vector<const dollFiles::TextureInfo*> partsOf(const dollFiles::TextureInfo& item) {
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
  timers::every(secondsPerStep, {this, &CzupCharacter::goOneFrame});
}

CzupCharacter::Items CzupCharacter::itemsFromRecord(const std::vector<std::pair<int, int>>& record) {
  Items items{};
  for (const auto& [kind, item] : record)
    if (kind >= 0 && kind < slotCount) items[static_cast<size_t>(kind)] = item;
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
  constexpr int lastKind = 18;
  clothesAllOff();
  for (int kind = 0; kind <= lastKind; ++kind)
    if (pictureKind(kind) == kind) wear(kind, items[static_cast<size_t>(kind)]);
}

void CzupCharacter::setSetClothes(const Outfit& outfit) {
  constexpr int kinds[] = {face, mouth, hair, hat, chest, hips, feet};
  clothesAllOff();
  for (size_t i = 0; i < outfit.size(); ++i) setClothesWithSubParts(kinds[i], outfit[i]);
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

bool CzupCharacter::setClothesWithSubParts(int kind, int item) {
  if (kind < 0 || kind > lastSlot) return false;
  const Picture* picture = dollTables().getTextureInfoByKindType(pictureKind(kind), item);
  if (!picture) return false;
  wear(kind, item);
  for (const Picture* part : partsOf(*picture)) wear(part->kind, part->type);
  return true;
}

void CzupCharacter::removeClothesWithKind(int kind) {
  if (kind >= 0 && kind <= lastSlot) items_[static_cast<size_t>(kind)] = 0;
}

/// Takes off the other parts of an item, but not the item itself.
void CzupCharacter::ItemRemoveWithKind(int kind) {
  if (kind < 0 || kind > lastSlot) return;
  if (const Picture* picture = dollTables().getTextureInfoByKindType(kind, items_[static_cast<size_t>(kind)]))
    for (const Picture* part : partsOf(*picture)) wear(part->kind, 0);
}

bool CzupCharacter::isOnepiece(int kind, int item) const {
  const Picture* picture = dollTables().getTextureInfoByKindType(kind, item);
  return picture && (kind == hips || std::ranges::count(partsOf(*picture), int{hips}, &Picture::kind) > 0);
}

void CzupCharacter::setTanning(bool tanned) {
  constexpr Color tans[] = {{224, 214, 204}, {201, 183, 166}, {178, 152, 128}};
  skin_ = tanned ? tans[ZupMath::sharedMath()->randomWithMinMax(0, std::ssize(tans))] : Color();
}

void CzupCharacter::setAnimation(int number, int direction, int loops) {
  const int signedNumber = direction == left ? -number : number;
  if (signedNumber != animation_ || animationRecord_ < 0) startAnimation(signedNumber);
  loops_ = loops;
  // An endless or unknown animation counts as finished. Otherwise people would wait for its end forever.
  isFinished_ = loops == forever || animationRecord_ < 0;
}

void CzupCharacter::startAnimation(int signedNumber) {
  animation_ = signedNumber;
  frame_ = 0;
  const int record = animationRecord(std::abs(signedNumber), sex_);
  animationRecord_ = dollTables().frameCount(record) > 0 ? record : -1;
  goOneFrame();
}

Point CzupCharacter::positionGapOf(int animation, bool isMirrored) {
  const Point gap = ::positionGap(animation);
  return Point{isMirrored ? -gap.x : gap.x, gap.y} * (1 / pixelsPerPoint);
}

std::optional<Point> CzupCharacter::feetPosition() const {
  const auto feet = dollTables().feetPosition(animationRecord_);
  if (!feet) return {};
  return Point{isMirrored() ? drawingArea.width - feet->x : feet->x, drawingArea.height - feet->y} *
         (1 / pixelsPerPoint);
}

bool CzupCharacter::isStepDue(float seconds) {
  secondsSinceStep_ += seconds;
  if (secondsSinceStep_ < secondsPerStep) return false;
  // A late doll doesn't catch up. A frame that is longer than a step makes all dolls late, so they are spread over
  // several frames again.
  secondsSinceStep_ = seconds < secondsPerStep ? 0 : initialStepTime();
  return true;
}

/// Shows the next frame if it is due. Screens and pop-ups call this for their dolls.
void CzupCharacter::updateAniFrameByPopPup(float seconds) {
  secondsSinceStep_ += seconds;
  if (secondsSinceStep_ < secondsPerStep) return;
  secondsSinceStep_ = secondsSinceStep_ < 2 * secondsPerStep ? secondsSinceStep_ - secondsPerStep : 0;
  goOneFrame();
}

/// Builds the list of parts for one frame, in the order of its layers.
class CzupCharacter::Assembly {
 public:
  explicit Assembly(CzupCharacter& doll) : doll_(doll) {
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
    const bool isHidden = (part == face && worn(face)) || (part == mouth && worn(mouth));
    if (hasBarePart(part) && !isHidden)
      addPicture(dollTables().getTextureInfoBasePart(part, doll_.sex_), layer, doll_.skin_, false);
    if (part == headPlaceSlot) {
      doll_.headLayer_ = layer;
    } else if (part > lastSlot) {
      constexpr int propType = 1;
      addPicture(dollTables().getTextureInfoByKindType(part, propType), layer);
    } else {
      if (part != hat && part != glasses) addItem(part, layer);
      if (part == (doll_.isWoman() ? hairCapSlot : int{hair})) addToHead(hat);
      if (part == face) addToHead(glasses);
    }
  }
  void addToHead(int slot) {
    if (doll_.headLayer_) addItem(slot, *doll_.headLayer_);
  }
  void addItem(int slot, const Layer& layer) {
    if (worn(slot)) addPicture(dollTables().getTextureInfoByKindType(pictureKind(slot), worn(slot)), layer);
  }

  void addPicture(const Picture* picture, const Layer& layer, Color color = {}, bool isWorn = true) {
    DollSheet* sheet = picture ? dollTables().sheetOf(*picture) : nullptr;
    if (!sheet) return;
    const DollSheet::State state = sheet->state();
    if (state == DollSheet::loading) isComplete_ = false;
    if (state != DollSheet::loaded || !isComplete_) return;

    const int frame = std::max(layer.frame, 1) - 1;
    // 1 for a picture that faces right, -1 for a mirrored one
    const float dollSide = doll_.isMirrored() ? -1 : 1;
    const float partSide = layer.flip < 0 ? -dollSide : dollSide;
    Collage::Piece part;
    part.texture = sheet->texture();
    part.textureArea = {picture->x + picture->width * static_cast<float>(frame), picture->y,
                        std::max(picture->width, 0.f), std::max(picture->height, 0.f)};
    if (!isInside(part.textureArea, *part.texture)) return;
    part.size = Size{part.textureArea.width, part.textureArea.height} / pixelsPerPoint;
    part.color = color;
    part.flipX = partSide < 0;
    if (isWorn && layer.opacity < 100) part.opacity = static_cast<uint8_t>(std::max(layer.opacity, 0.f) * 255 / 100);

    const Point middle = Point{dollSide < 0 ? drawingArea.width - layer.x : layer.x, drawingArea.height - layer.y} *
                         (1 / pixelsPerPoint);
    const Point shift = isWorn ? dollTables().offsetOf(*picture, frame, doll_.sex_) * (1 / pixelsPerPoint) : Point();
    const float angle = layer.rotation * dollSide * std::numbers::pi_v<float> / 180;
    const float cosine = std::cos(angle), sine = std::sin(angle);
    const Transform rotated{
        cosine * layer.scaleX, -sine * layer.scaleX, sine * layer.scaleY, cosine * layer.scaleY, middle.x, middle.y};
    part.toCollage =
        rotated * Transform{1, 0, 0, 1, shift.x * partSide - part.size.width / 2, -shift.y - part.size.height / 2};
    parts.push_back(std::move(part));
  }

  static bool isInside(const Rect& box, const Texture& texture) {
    return box.x >= 0 && box.y >= 0 && box.x + box.width <= static_cast<float>(texture.pixelWidth()) &&
           box.y + box.height <= static_cast<float>(texture.pixelHeight());
  }

  CzupCharacter& doll_;
  bool isComplete_ = true;
};

void CzupCharacter::goOneFrame() {
  if (animationRecord_ < 0) return;
  const auto [first, end] = dollTables().layersOf(animationRecord_, frame_);
  Assembly assembly(*this);
  // The doll keeps its old look until all pictures of the new one are loaded.
  if (assembly.build(first, end)) parts_.set(std::move(assembly.parts));
  if (++frame_ < dollTables().frameCount(animationRecord_)) return;
  frame_ = 0;
  if (loops_ == once) isFinished_ = true;
  if (loops_ >= once) --loops_;
}

void CzupCharacter::drawWithChildren(Canvas& canvas, const Transform& parentToWindow) {
  if (hasPictures()) GameIsoSprite::drawWithChildren(canvas, parentToWindow);
}

void CzupCharacter::draw(Canvas& canvas, const Transform& toWindow) { parts_.draw(canvas, toWindow); }
