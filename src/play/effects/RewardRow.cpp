#include "src/play/effects/RewardRow.h"

#include <algorithm>
#include <iterator>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Staff.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/materialPicture.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

using Number = RewardRow::Number;
using Way = RewardRow::Way;
using Fall = RewardRow::Fall;

constexpr Number golden{"UI_Resources/gold_plus-hd", "", {20, 1}, "UI_Resources/gold_%c-hd", 25, 12};
constexpr Number blue{"UI_Resources/gold_plus-hd", "", {20, 1}, "UI_Resources/cash_%c-hd", 25, 12};
constexpr Number friendly{"UI_Resources/plus-hd", "", {18, 0}, "UI_Resources/cash_%c-hd", 22, 12};
constexpr Number rosy{
    "UI_Resources/plus_pink", "", {21, 0}, "UI_Resources/Image_UI_Popularity/deco_%c", 30, 12, 1.3f};
constexpr Number popular{
    "UI_Resources/plus", "UI_Resources/minus", {23, 0}, "UI_Resources/Image_UI_Popularity/deco_%c", 30, 15};

// Ways to the counters at the top of the HUD, and to the menu and the buttons at the bottom
constexpr Point right{60, -40}, upAgain{60, 80};
constexpr Way toGold{right, upAgain, {397, 307}};
constexpr Way toCash{right, upAgain, {397, 290}};
constexpr Way toHearts{right, upAgain, {397, 273}};
constexpr Way toProducts{right, upAgain, {12, 287}};
constexpr Way toPopularity{right, upAgain, {380.5f, 312}};
constexpr Way toExperience{{40, -80}, {-80, -80}, {12, 307}};
constexpr Way toMenu{{-40, 20}, {-60, -40}, {30, 28}};
constexpr Way toFriends{{-40, -80}, {80, -80}, {188, 50}};
constexpr Way toKeys{{60, -60}, {60, 20}, {450, 100}};
// Ways in a friend's shop: to the button that leads home. Rewards without such a way fly to the corner beside it.
constexpr Way home{{-60, -40}, {40, -80}, {30, 26}};
constexpr Way experienceHome{{-40, -80}, {80, -80}, {30, 26}};
constexpr Way thingsHome{{-40, 20}, {-60, -40}, {30, 26}};

void countGold(int value) { player().addGold(value); }
void countCash(int value) { player().addCash(value); }
void countHearts(int value) { player().addHearts(value); }
void countExperience(int value) { player().addEXP(value); }
void countProducts(int value) { player().addM_BMP(value); }
void countPopularity(int value) { DecoPopPoint::addFurniturePopPoint(value); }
/// The server counts the keys, so this only reports the new one.
void askForKey(int) { ZupSendDataMagicBox::callSetMagicBox(); }
/// For rewards that the caller has already put into the inventory or reported to the server.
void countNothing(int) {}
using enum Reward;
using enum RewardRow::Rest;
constexpr int stowed = 30;

constexpr RewardRow rows[] = {
    {.reward = gold,
     .picture = "UI_Resources/gold_new",
     .dropSound = 31,
     .number = &golden,
     .flightSounds = {8},
     .way = toGold,
     .wayAtFriends = home,
     .count = countGold},
    {.reward = styleGold,
     .picture = "UI_Resources/style_point_icon",
     .dropSound = 31,
     .number = &golden,
     .numberSeconds = 1,
     .flightSounds = {8},
     .way = toGold,
     .count = countGold},
    {.reward = styleGold2,
     .picture = "UI_Resources/style_point_icon2-hd",
     .dropSound = 31,
     .number = &golden,
     .numberSeconds = 1,
     .flightSounds = {8},
     .way = toGold,
     .count = countGold},
    {.reward = socialGold,
     .picture = "UI_Resources/gold_new",
     .dropSound = 188,
     .way = toHearts,
     .wayAtFriends = home,
     .count = countGold},
    {.reward = cash,
     .picture = "UI_Resources/cash_m_new",
     .dropSound = 31,
     .number = &blue,
     .flightSounds = {8},
     .way = toCash,
     .wayAtFriends = home,
     .count = countCash},
    {.reward = hearts,
     .picture = "UI_Resources/social_heart-hd",
     .dropSound = 188,
     .way = toHearts,
     .wayAtFriends = home,
     .count = countHearts},
    {.reward = experience,
     .picture = "UI_Resources/xp_new",
     .dropSound = 9,
     .number = &golden,
     .flightSounds = {9},
     .way = toExperience,
     .wayAtFriends = experienceHome,
     .count = countExperience},
    {.reward = specialExperience,  // flies as ordinary experience
     .picture = "UI_Resources/Image_UI_SpecialStaff/special_bonus_icon_xp-hd",
     .dropSound = 9,
     .way = toExperience,
     .count = countExperience},
    {.reward = beautyProducts,
     .picture = "UI_Resources/material_L",
     .dropSound = 188,
     .number = &rosy,
     .flightSounds = {9},
     .flightScale = 1.3f,
     .way = toProducts,
     .count = countProducts},
    {.reward = foundProducts,
     .picture = "UI_Resources/material_L",
     .dropSound = 29,
     .rest = aWhile,
     .number = &rosy,
     .flightSounds = {9},
     .flightScale = 1.3f,
     .way = toProducts,
     .count = countProducts},
    {.reward = licenceMaterial,
     .dropSound = 29,
     .rest = aWhile,
     .flightSounds = {9, 188},
     .flightScale = 1.2f,
     .way = toMenu,
     .wayAtFriends = thingsHome,
     .arrivalSound = stowed,
     .count = countNothing},
    {.reward = gift,
     .dropSound = 29,
     .rest = aWhile,
     .flightSounds = {9},
     .way = toMenu,
     .wayAtFriends = thingsHome,
     .arrivalSound = stowed,
     .count = countNothing},
    {.reward = goldKey,
     .picture = "UI_Resources/Image_UI_Mysterybox/mysterybox_icon_key",
     .dropSound = 31,
     .rest = untilTapped,
     .number = &golden,
     .way = toKeys,
     .wayAtFriends = home,
     .count = askForKey},
    {.reward = decorationPoints,
     .picture = "UI_Resources/Image_UI_main/popul_best_drop",
     .dropSound = 9,
     .number = &popular,
     .flightSounds = {9},
     .way = toPopularity,
     .count = countPopularity},
    {.reward = friendPopularity,
     .picture = "UI_social/Images/popul_L-hd",
     .rest = aWhile,
     .number = &friendly,
     .way = toFriends,
     .wayAtFriends = toFriends,
     .arrivalSound = 0,
     .count = countNothing},
};

}  // namespace

const RewardRow& RewardRow::of(Reward reward) { return *std::ranges::find(rows, reward, &RewardRow::reward); }

Texture* RewardRow::pictureOf(Reward reward, int value) {
  if (reward == licenceMaterial) return ZupUtility::initTexture(materialPicture(value));
  if (reward != gift) return ZupUtility::initTexture(of(reward).picture);
  const NpcGiftData* row = NpcGiftManager::getInstance()->getItemByID(value);
  return row ? ZupUtility::initTexture(row->CollectItemImg, "UI_Resources/NpcGift/") : nullptr;
}

RewardRow::Fall RewardRow::nextFall(Reward reward) {
  static constexpr Fall anyWay[] = {{-30, 30, 30}, {30, 30, 30}, {0, 40, 40}, {50, 20, 20}};
  static constexpr Fall outOfTheCabinet[] = {{30, 40, 50}, {-40, 40, 50}};
  static size_t next = 0, nextOut = 0;
  if (reward == specialExperience) return {-10, 30, 30};
  if (reward == beautyProducts) return outOfTheCabinet[nextOut++ % std::size(outOfTheCabinet)];
  return anyWay[next++ % std::size(anyWay)];
}

Action* hopping() {
  return actions::forever(actions::sequence({actions::jumpBy(0.6f, {}, 6, 2), actions::delay(1.4f)}));
}

void sparkle(Node& parent, Point at, int z) {
  const auto stars = frames::cut(ZupUtility::initTexture("effect_b", "UI_Resources/Image_UI_Clean/"), 6);
  auto* burst = new cZupSprite(stars.front());
  burst->setPosition(at);
  burst->run(actions::sequence({actions::animate(stars, 0.07f), actions::leave()}));
  parent.addChild(burst, z);
}
