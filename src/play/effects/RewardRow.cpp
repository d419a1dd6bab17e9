#include "src/play/effects/RewardRow.h"

#include <algorithm>
#include <iterator>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Staff.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/materialPicturePath.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

using RisingNumber = RewardRow::RisingNumber;
using FlightPath = RewardRow::FlightPath;
using DropPath = RewardRow::DropPath;

// Each row contains the pictures of the plus and the minus sign, the sign's position, the pictures of the digits, the
// first digit's x, the width of a digit, and sometimes the scale. Experience and keys rise with the same digits as
// gold.
constexpr RisingNumber goldNumber{"UI_Resources/gold_plus-hd", "", {20, 1}, "UI_Resources/gold_%c-hd", 25, 12};
constexpr RisingNumber cashNumber{"UI_Resources/gold_plus-hd", "", {20, 1}, "UI_Resources/cash_%c-hd", 25, 12};
constexpr RisingNumber friendNumber{"UI_Resources/plus-hd", "", {18, 0}, "UI_Resources/cash_%c-hd", 22, 12};
constexpr RisingNumber productNumber{
    "UI_Resources/plus_pink", "", {21, 0}, "UI_Resources/Image_UI_Popularity/deco_%c", 30, 12, 1.3f};
constexpr RisingNumber popularityNumber{
    "UI_Resources/plus", "UI_Resources/minus", {23, 0}, "UI_Resources/Image_UI_Popularity/deco_%c", 30, 15};

// The curves on which rewards fly to the counters and buttons of the HUD: two control points, and the end
constexpr Point right{60, -40}, upAgain{60, 80};  // control points: first to the right and down, then up
constexpr FlightPath toGold{right, upAgain, {397, 307}};
constexpr FlightPath toCash{right, upAgain, {397, 290}};
constexpr FlightPath toHearts{right, upAgain, {397, 273}};
constexpr FlightPath toProducts{right, upAgain, {12, 287}};
constexpr FlightPath toPopularity{right, upAgain, {380.5f, 312}};
constexpr FlightPath toExperience{{40, -80}, {-80, -80}, {12, 307}};
constexpr FlightPath toMenu{{-40, 20}, {-60, -40}, {30, 28}};
constexpr FlightPath toFriends{{-40, -80}, {80, -80}, {188, 50}};
constexpr FlightPath toKeys{{60, -60}, {60, 20}, {450, 100}};
// In a friend's shop, rewards fly to the button that leads home. If a kind of reward has no curve for friends' shops,
// it flies to the lower left corner of the window.
constexpr FlightPath toHomeButton{{-60, -40}, {40, -80}, {30, 26}};
constexpr FlightPath experienceToHomeButton{{-40, -80}, {80, -80}, {30, 26}};
constexpr FlightPath thingsToHomeButton{{-40, 20}, {-60, -40}, {30, 26}};

void addGold(int value) { player().addGold(value); }
void addCash(int value) { player().addCash(value); }
void addHearts(int value) { player().addHearts(value); }
void addExperience(int value) { player().addEXP(value); }
void addProducts(int value) { player().addM_BMP(value); }
void addPopularity(int value) { DecoPopPoint::addFurniturePopPoint(value); }
/// The server counts the keys, so the game only reports the new one.
void reportKey(int) { ZupSendDataMagicBox::callSetMagicBox(); }
/// Does nothing. For rewards that the player already has when they drop.
void addToNoTotal(int) {}
using enum Reward;
using enum RewardRow::TimeOnFloor;
constexpr int noSound = 0, coinsFlySound = 8, starsSound = 9, thingFallsSound = 29, thingArrivesSound = 30,
              coinsFallSound = 31, heartsSound = 188;

constexpr RewardRow rows[] = {
    {.reward = gold,
     .picture = "UI_Resources/gold_new",
     .dropSound = coinsFallSound,
     .risingNumber = &goldNumber,
     .flightSounds = {coinsFlySound},
     .flightPath = toGold,
     .flightPathAtFriends = toHomeButton,
     .addToTotal = addGold},
    {.reward = styleGold,
     .picture = "UI_Resources/style_point_icon",
     .dropSound = coinsFallSound,
     .risingNumber = &goldNumber,
     .risingSeconds = 1,
     .flightSounds = {coinsFlySound},
     .flightPath = toGold,
     .addToTotal = addGold},
    {.reward = bodyCareGold,
     .picture = "UI_Resources/style_point_icon2-hd",
     .dropSound = coinsFallSound,
     .risingNumber = &goldNumber,
     .risingSeconds = 1,
     .flightSounds = {coinsFlySound},
     .flightPath = toGold,
     .addToTotal = addGold},
    {.reward = friendHelpGold,  // gold, but it sounds and flies like hearts
     .picture = "UI_Resources/gold_new",
     .dropSound = heartsSound,
     .flightPath = toHearts,
     .flightPathAtFriends = toHomeButton,
     .addToTotal = addGold},
    {.reward = cash,
     .picture = "UI_Resources/cash_m_new",
     .dropSound = coinsFallSound,
     .risingNumber = &cashNumber,
     .flightSounds = {coinsFlySound},
     .flightPath = toCash,
     .flightPathAtFriends = toHomeButton,
     .addToTotal = addCash},
    {.reward = hearts,
     .picture = "UI_Resources/social_heart-hd",
     .dropSound = heartsSound,
     .flightPath = toHearts,
     .flightPathAtFriends = toHomeButton,
     .addToTotal = addHearts},
    {.reward = experience,
     .picture = "UI_Resources/xp_new",
     .dropSound = starsSound,
     .risingNumber = &goldNumber,
     .flightSounds = {starsSound},
     .flightPath = toExperience,
     .flightPathAtFriends = experienceToHomeButton,
     .addToTotal = addExperience},
    {.reward = specialExperience,  // flies as ordinary experience
     .picture = "UI_Resources/Image_UI_SpecialStaff/special_bonus_icon_xp-hd",
     .dropSound = starsSound,
     .flightPath = toExperience,
     .addToTotal = addExperience},
    {.reward = beautyProducts,
     .picture = "UI_Resources/material_L",
     .dropSound = heartsSound,
     .risingNumber = &productNumber,
     .flightSounds = {starsSound},
     .flightScale = 1.3f,
     .flightPath = toProducts,
     .addToTotal = addProducts},
    {.reward = bonusProducts,
     .picture = "UI_Resources/material_L",
     .dropSound = thingFallsSound,
     .timeOnFloor = longer,
     .risingNumber = &productNumber,
     .flightSounds = {starsSound},
     .flightScale = 1.3f,
     .flightPath = toProducts,
     .addToTotal = addProducts},
    {.reward = licenceMaterial,
     .dropSound = thingFallsSound,
     .timeOnFloor = longer,
     .flightSounds = {starsSound, heartsSound},
     .flightScale = 1.2f,
     .flightPath = toMenu,
     .flightPathAtFriends = thingsToHomeButton,
     .arrivalSound = thingArrivesSound,
     .addToTotal = addToNoTotal},
    {.reward = gift,
     .dropSound = thingFallsSound,
     .timeOnFloor = longer,
     .flightSounds = {starsSound},
     .flightPath = toMenu,
     .flightPathAtFriends = thingsToHomeButton,
     .arrivalSound = thingArrivesSound,
     .addToTotal = addToNoTotal},
    {.reward = goldKey,
     .picture = "UI_Resources/Image_UI_Mysterybox/mysterybox_icon_key",
     .dropSound = coinsFallSound,
     .timeOnFloor = untilTapped,
     .risingNumber = &goldNumber,
     .flightPath = toKeys,
     .flightPathAtFriends = toHomeButton,
     .addToTotal = reportKey},
    {.reward = decorationPoints,
     .picture = "UI_Resources/Image_UI_main/popul_best_drop",
     .dropSound = starsSound,
     .risingNumber = &popularityNumber,
     .flightSounds = {starsSound},
     .flightPath = toPopularity,
     .addToTotal = addPopularity},
    {.reward = friendshipPoints,
     .picture = "UI_social/Images/popul_L-hd",
     .timeOnFloor = longer,
     .risingNumber = &friendNumber,
     .flightPath = toFriends,
     .flightPathAtFriends = toFriends,
     .arrivalSound = noSound,
     .addToTotal = addToNoTotal},
};

}  // namespace

const RewardRow& RewardRow::of(Reward reward) { return *std::ranges::find(rows, reward, &RewardRow::reward); }

Texture* RewardRow::pictureOf(Reward reward, int value) {
  if (reward == licenceMaterial) return ZupUtility::initTexture(materialPicturePath(value));
  if (reward != gift) return ZupUtility::initTexture(of(reward).picture);
  const NpcGiftData* row = NpcGiftManager::getInstance()->getItemByID(value);
  return row ? ZupUtility::initTexture(row->picture, "UI_Resources/NpcGift/") : nullptr;
}

RewardRow::DropPath RewardRow::chooseDropPath(Reward reward) {
  static constexpr DropPath usualPaths[] = {{-30, 30, 30}, {30, 30, 30}, {0, 40, 40}, {50, 20, 20}};
  static constexpr DropPath pathsOutOfCabinet[] = {{30, 40, 50}, {-40, 40, 50}};
  static size_t nextUsual = 0, nextOutOfCabinet = 0;
  if (reward == specialExperience) return {-10, 30, 30};
  if (reward == beautyProducts) return pathsOutOfCabinet[nextOutOfCabinet++ % std::size(pathsOutOfCabinet)];
  return usualPaths[nextUsual++ % std::size(usualPaths)];
}

Action* createHopping() {
  constexpr float hopSeconds = 0.6f, height = 6, pauseSeconds = 1.4f;
  constexpr int hops = 2;
  return actions::repeatForever(
      actions::sequence({actions::jumpBy(hopSeconds, {}, height, hops), actions::delay(pauseSeconds)}));
}

void sparkle(Node& parent, Point position, int z) {
  constexpr int frameCount = 6;
  constexpr float secondsPerFrame = 0.07f;
  const auto stars = frames::split(ZupUtility::initTexture("effect_b", "UI_Resources/Image_UI_Clean/"), frameCount);
  auto* burst = new cZupSprite(stars.front());
  burst->setPosition(position);
  burst->run(actions::sequence({actions::animate(stars, secondsPerFrame), actions::removeNode()}));
  parent.addChild(burst, z);
}
