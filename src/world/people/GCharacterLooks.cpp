#include <numeric>
#include <span>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/data/tables/Licences.h"
#include "src/ui/cZupSprite.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

using enum CzupCharacter::Slot;

/// The clothes of customers and passers-by: the number of the outfit, and the numbers of its items. Customers have
/// outfits from 100 (women) and 130 (men), passers-by from 200 and 230.
struct Clothes {
  int outfit, hat, chest, hips, feet;
};
constexpr Clothes outfits[] = {
    {100, 0, 218, 231, 162}, {101, 0, 222, 235, 166}, {102, 0, 234, 246, 177}, {103, 0, 128, 117, 87},
    {104, 0, 375, 359, 287}, {105, 0, 299, 314, 284}, {106, 0, 398, 420, 322}, {107, 0, 211, 224, 155},
    {108, 0, 564, 577, 484}, {109, 0, 570, 580, 487}, {110, 0, 568, 584, 494}, {111, 0, 593, 597, 509},
    {112, 0, 594, 598, 514}, {113, 0, 627, 632, 550}, {114, 0, 644, 651, 567}, {130, 0, 48, 49, 40},
    {131, 0, 51, 52, 112},   {132, 0, 239, 251, 182}, {133, 0, 365, 387, 292}, {134, 0, 367, 389, 294},
    {135, 0, 389, 411, 341}, {136, 0, 390, 412, 342}, {137, 0, 391, 413, 343}, {138, 0, 390, 414, 344},
    {139, 0, 589, 602, 505}, {140, 0, 655, 659, 578}, {141, 0, 600, 607, 519}, {142, 0, 771, 238, 591},
    {143, 0, 653, 657, 576}, {144, 0, 659, 667, 579}, {200, 0, 210, 223, 154}, {201, 28, 211, 224, 155},
    {202, 0, 212, 225, 156}, {203, 0, 238, 250, 181}, {204, 0, 304, 322, 221}, {205, 0, 128, 117, 87},
    {206, 0, 299, 314, 216}, {207, 0, 304, 322, 221}, {208, 0, 328, 352, 245}, {209, 28, 346, 355, 162},
    {210, 0, 657, 661, 571}, {211, 0, 657, 661, 571}, {212, 0, 358, 358, 531}, {213, 0, 358, 379, 531},
    {214, 0, 167, 307, 156}, {230, 0, 229, 242, 171}, {231, 0, 215, 228, 159}, {232, 0, 158, 150, 121},
    {233, 0, 159, 151, 122}, {234, 0, 288, 303, 205}, {235, 0, 363, 385, 390}, {236, 0, 364, 386, 291},
    {237, 0, 368, 390, 295}, {238, 0, 393, 415, 345}, {239, 0, 394, 416, 346}, {240, 0, 397, 419, 349},
    {241, 0, 390, 412, 342}, {242, 0, 591, 604, 507}, {243, 0, 654, 658, 577}, {244, 0, 655, 659, 578},
};

/// A range of items, including both ends.
struct ItemRange {
  int first, last;
};
constexpr ItemRange facesOfWomen[] = {{1, 1}, {15, 17}, {19, 22}, {24, 25}, {52, 65}};
constexpr ItemRange facesOfMen[] = {{2, 2}, {26, 51}};
constexpr ItemRange hairOfWomen[] = {{14, 14},   {23, 24},   {32, 32},   {34, 36},   {38, 39},   {58, 72},
                                     {87, 92},   {97, 101},  {103, 103}, {125, 144}, {146, 148}, {158, 163},
                                     {169, 169}, {171, 177}, {184, 186}, {190, 191}, {194, 204}, {214, 218},
                                     {220, 227}, {236, 241}, {245, 246}, {248, 248}, {250, 250}, {253, 253}};
constexpr ItemRange hairOfMen[] = {{4, 5},     {7, 7},     {9, 9},     {15, 16},   {47, 47},   {49, 49},
                                   {51, 56},   {75, 84},   {93, 93},   {95, 96},   {104, 105}, {107, 107},
                                   {109, 114}, {116, 116}, {118, 124}, {149, 149}, {164, 165}, {167, 167},
                                   {178, 178}, {180, 183}, {187, 189}, {205, 206}, {208, 212}, {232, 235},
                                   {242, 244}, {247, 247}, {249, 249}, {251, 252}, {254, 254}};

int randomItem(std::span<const ItemRange> ranges) {
  const auto size = [](const ItemRange& range) { return range.last - range.first + 1; };
  const int total = std::transform_reduce(ranges.begin(), ranges.end(), 0, std::plus(), size);
  int pick = random(total);
  for (const ItemRange& range : ranges) {
    if (pick < size(range)) return range.first + pick;
    pick -= size(range);
  }
  return ranges.front().first;
}

int randomFace(int sex) { return sex == man ? randomItem(facesOfMen) : randomItem(facesOfWomen); }
int randomHair(int sex) { return sex == man ? randomItem(hairOfMen) : randomItem(hairOfWomen); }

const Clothes& clothesOf(int outfit) {
  const auto* row = std::ranges::find(outfits, outfit, &Clothes::outfit);
  return row == std::end(outfits) ? outfits[0] : *row;
}

/// An animation that is shown around a customer after a service.
struct Effect {
  const char* sheet;
  int columns, rows, frameCount;
  Point position;
  float secondsPerFrame;
  int repetitions;
};
constexpr Effect sparkles[] = {{"hairTR_1", 8, 2, 15, {26, 40}, 0.05f, 1},
                               {"hairTR_2", 6, 2, 11, {26, 40}, 0.05f, 1},
                               {"hairTR_3", 8, 1, 8, {26, 40}, 0.05f, 1}};
constexpr Effect twinkle{"msgTwinkle", 7, 1, 7, {26, 51}, 0.1f, 10};
constexpr Effect flowersAtFeet{"flower_fspa", 8, 2, 16, {26, 25}, 0.1f, 10};
constexpr Effect flowers{"flower_spa", 8, 2, 16, {26, 35}, 0.1f, 10};

/// The effect that stays with a customer after that step, or null.
const Effect* lastingEffectAfter(int step) {
  switch (step) {
    case massage:
    case henna: return &twinkle;
    case footcare: return &flowersAtFeet;
    case spa: return &flowers;
    default: return nullptr;
  }
}

constexpr int sparkleTag = 1;  // marks the sparks among the doll's children

Sprite* createEffectSprite(const Effect& effect, float delay) {
  const auto frames = frames::split(ZupUtility::initTexture(effect.sheet, "UI_Resources/"), effect.columns,
                                    effect.rows, effect.frameCount);
  auto* sprite = new cZupSprite;
  sprite->setPosition(effect.position);
  sprite->run(actions::sequence(
      {actions::delay(delay), actions::repeat(actions::animate(frames, effect.secondsPerFrame), effect.repetitions),
       actions::removeNode()}));
  return sprite;
}

}  // namespace

void GCharacter::setCharClothType(int outfit) {
  const int face = randomFace(m_sex);
  if (outfit == noticeCarrierOutfit) {  // always the same man, but the second item, his mouth, is random
    m_hairPart = 76;
    m_topPart = 55;
    m_zupCharacter->setSetClothes({2, face, m_hairPart, 27, m_topPart, 58, 49});
    return;
  }
  const Clothes& clothes = clothesOf(outfit);
  m_hairPart = randomHair(m_sex);
  m_topPart = clothes.chest;
  m_zupCharacter->setSetClothes({face, face, m_hairPart, clothes.hat, clothes.chest, clothes.hips, clothes.feet});
}

void GCharacter::dressForService() {
  constexpr int topSlots[] = {chest, 5, 20, 4, 19};  // the slots of the doll for the chest and for both sleeves
  const ServiceStep* service = services::of(m_waitService);
  if (!service) return;
  if (service->takesOffTop)
    for (const int kind : topSlots) m_zupCharacter->removeClothesWithKind(kind);
  // If the customer gets a towel or a foot bath, `hair_num` is the number of that item, not of a hairstyle.
  if (service->wrapSlot && m_license) m_zupCharacter->setClothesWithSubParts(service->wrapSlot, m_license->hair_num);
  if (m_waitService == dry) m_zupCharacter->setClothesWithSubParts(hair, m_hairPart);  // replaces the wet hair
}

void GCharacter::wearOwnClothes() {
  m_zupCharacter->setClothesWithSubParts(hair, m_hairPart);
  const ServiceStep* service = services::of(m_waitService);
  if (!service) return;
  if (service->wrapSlot) m_zupCharacter->removeClothesWithKind(service->wrapSlot);
  if (service->takesOffTop) m_zupCharacter->setClothesWithSubParts(chest, m_topPart);
}

void GCharacter::showResult() {
  constexpr int wetHairOfWomen = 270, wetHairOfMen = 268;
  switch (m_waitService) {
    case cut:
    case perm:
    case dye: return;  // the new hairstyle only appears after drying, the last step
    case shampoo: m_zupCharacter->setClothesWithSubParts(hair, m_sex == man ? wetHairOfMen : wetHairOfWomen); return;
    case dry:
      if (m_license && m_zupCharacter->setClothesWithSubParts(hair, m_license->hair_num))
        m_hairPart = m_license->hair_num;
      break;
    case tanning: m_zupCharacter->setTanning(true); break;
    case spa: break;  // the customer keeps the towel on for now
    default: wearOwnClothes();
  }
  setEnableFinishAni(true);
}

void GCharacter::setEnableFinishAni(bool isShown) {
  while (Node* effect = m_zupCharacter->childByTag(sparkleTag)) m_zupCharacter->removeChild(effect);
  if (!isShown) return;
  float delay = 0;
  for (const Effect& sparkle : sparkles) {
    m_zupCharacter->addChild(createEffectSprite(sparkle, delay), 0, sparkleTag);
    delay += static_cast<float>(sparkle.frameCount) * sparkle.secondsPerFrame;
  }
}

void GCharacter::createFinishEffectBodyCare() {
  const Effect* effect = lastingEffectAfter(m_waitService);
  if (effect && !std::exchange(hasBodyCareEffect_, true)) m_zupCharacter->addChild(createEffectSprite(*effect, 0));
}
