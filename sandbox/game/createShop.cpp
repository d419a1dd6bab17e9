#include "sandbox/game/createShop.h"

#include <map>
#include <set>
#include <sstream>
#include <vector>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Collections.h"
#include "sandbox/game/Jobs.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Visitors.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"

namespace {

// In "fmap", each piece of furniture is a list. Its element 2 is the piece's number in the furniture table, and its
// element 3 is the kind of furniture.
constexpr int numberIndex = 2, kindIndex = 3;

/// Sells the goods of every second sales stand, as if the player had been away for a while.
void sellOutSomeStands(Player& player) {
  bool isSoldOut = false;
  for (Json::Value& piece : player.file["fitem"])
    if (piece["kind"].asInt() == furniture::salesStand && (isSoldOut = !isSoldOut)) piece["end"] = player.now;
}

Json::Value piecesIn(const Json::Value& shop) {
  Json::Value pieces;
  std::istringstream(shop["fmap"].asString()) >> pieces;
  return pieces;
}

/// Gives the player a shop with furniture, and some decoration in the storage.
void furnishShop(Player& player, int sex) {
  const int size = shopSizeForLevel(player.level(), player.tables);
  player.file["shopsize"] = size;
  const Json::Value shop =
      createFurnishedShop({size, player.level(), /*isForMen=*/sex == 1}, player.tables, player.now);
  // The floor, the furniture, and the progress of cabinets and sales stands
  for (const char* part : {"tmap", "fmap", "fitem"}) player.file[part] = shop[part];
  if (player.level() > 1) sellOutSomeStands(player);
  // The pieces in "fitem" have the keys 1, 2, 3 and so on.
  player.file["lastKey"] = shop["fitem"].size();

  for (const Json::Value& piece : piecesIn(shop))
    if (piece[kindIndex].asInt() != furniture::wall) player.addOwned("furniture", piece[numberIndex].asInt());
  // Some decoration that isn't placed in the shop yet. Pieces with a `view` aren't sold in the furniture shop.
  constexpr int maxStored = 3;
  int storedCount = 0;
  for (const TableRow& item : player.tables.rows("ShopItems"))
    if (item.number("kind") == furniture::floorDecoration && item.number("Level") <= 1 && !item.number("view") &&
        ++storedCount <= maxStored)
      player.addOwned("furniture", item.number("ObjectNum"));
}

/// Whether the player starts at a level above those of the tutorial. Such players can hire one more clerk and learn a
/// new licence at once.
bool startsAboveTutorialLevels(const Player& player) {
  constexpr int lastTutorialLevel = 3;
  return player.level() > lastTutorialLevel;
}

void hireStaff(Player& player, const std::string& name, int sex, const Json::Value& clothes) {
  Json::Value& clerks = player.file["clerks"];
  clerks = list(clerk::createShopMaster(name, sex, clothes, player.takeNextKey()));
  Json::Value staff = clerk::createUsualStaff(player.tables, player.level(), [&] { return player.takeNextKey(); });
  if (startsAboveTutorialLevels(player) && !staff.empty()) staff.resize(staff.size() - 1);
  for (const Json::Value& clerkEntry : staff) clerks.append(clerkEntry);
  for (const Json::Value& clerkEntry : clerks) clerk::addClothesToPlayer(player, clerkEntry);
}

using LicencesByJob = std::map<int, std::vector<const TableRow*>>;

/// Gives the player licences, and the materials to improve each of them once. Returns the licences by the job that
/// they need.
LicencesByJob addLicences(Player& player) {
  LicencesByJob licencesByJob;
  std::set<int> services;
  for (const TableRow& licence : player.tables.rows("license")) {
    const bool isBasic = !licence.number("IcType") && licence.number("Level") <= player.level();
    // At level 1 the player only has one licence.
    if (!isBasic || (player.level() == 1 && !licencesByJob.empty())) continue;
    const bool isNewService = services.insert(licence.number("Kind")).second;
    // The player can learn the licences of the current level later. But each service gets its first licence now.
    if (startsAboveTutorialLevels(player) && !isNewService && licence.number("Level") == player.level()) continue;
    player.addOwned("licences", licence.number("LicenseNum"));
    for (const int material : licence.numbers("mtrl")) player.addOwned("materials", material);
    licencesByJob[clerk::jobForLicenceKind(licence.number("Kind"))].push_back(&licence);
  }
  return licencesByJob;
}

/// Gives work to the clerks, but not to the shop master. The first clerk has just begun, the second one has no work,
/// and the third one has finished. This repeats for the next three, and so on. Clerks only get work for which there
/// is still a free piece of furniture.
void giveWork(Player& player, LicencesByJob licences) {
  std::map<int, int> freeFurniture;
  for (const Json::Value& piece : piecesIn(player.file)) ++freeFurniture[piece[kindIndex].asInt()];
  const auto chooseLicence = [&](size_t firstChoice, Job job) -> const TableRow* {
    const auto& jobLicences = licences[job];
    for (size_t i = 0; i < jobLicences.size(); ++i) {
      const TableRow* licence = jobLicences[(firstChoice + i) % jobLicences.size()];
      int& freePlaces = freeFurniture[furniture::furnitureForService[licence->number("Kind")]];
      if (freePlaces > 0) return --freePlaces, licence;
    }
    return nullptr;
  };
  enum Progress { hasBegun = 0, needsWork = 1, hasFinished = 2, progressCount = 3 };
  constexpr int customers = 6, secondsPerDay = 24 * 60 * 60;
  const Json::Value clerks = player.file["clerks"];
  for (Json::ArrayIndex clerkIndex = 1; clerkIndex < clerks.size(); ++clerkIndex) {
    const size_t indexWithoutMaster = clerkIndex - 1, progress = indexWithoutMaster % progressCount;
    if (progress == needsWork) continue;
    if (const TableRow* licence =
            chooseLicence(indexWithoutMaster, static_cast<Job>(clerks[clerkIndex][clerk::job].asInt())))
      clerk::startWork(player, clerks[clerkIndex][clerk::id].asInt(), *licence, customers, 0,
                       progress == hasFinished ? secondsPerDay : 0);
  }
}

/// Begins the main story, if the player starts without the tutorial.
void startMainStory(Player& player) {
  constexpr int mainStory = 1, firstQuestAfterTutorial = 6;
  const bool skipsTutorial = player.file["isTaught"].asBool();
  // The enum Field in quests.cpp lists the elements of a quest.
  if (skipsTutorial)
    player.file["quests"][std::to_string(mainStory)] = list(mainStory, 0, firstQuestAfterTutorial, 0, 0, 0, 0, 0, 0);
}

/// Makes up the history of an old friendship: when the player last visited the friend and looked after the friend's
/// shop, and so on. The values are made from the user id, so that they differ from friend to friend.
void addPastVisits(Json::Value& friendEntry, int userId, std::time_t now) {
  constexpr int secondsPerDay = 24 * 60 * 60;
  friendEntry["visited"] = timeStamp(now - userId % 3 * secondsPerDay);
  friendEntry["cared"] = dayStamp(now - userId % 2 * secondsPerDay);
  friendEntry["friendship"] = userId * 7 % 40;
  friendEntry["isFavourite"] = userId % 5 == 1;
}

void addFriendsAndVisitors(Player& player) {
  Json::Value& file = player.file;
  for (const Neighbour& neighbour : neighbours()) {
    const std::string member = std::to_string(neighbour.memberNumber);
    const bool isOldFriend =
        neighbour.firstContact == Neighbour::recommendedOrFriend && neighbour.level <= player.level();
    if (neighbour.firstContact == Neighbour::friendFromStart || isOldFriend)
      file["friends"][member]["since"] = dayStamp(player.now);
    if (isOldFriend) addPastVisits(file["friends"][member], neighbour.userId, player.now);
    if (neighbour.firstContact == Neighbour::asksForFriendship) file["requests"].append(member);
  }
  constexpr int favouriteIndex = 3;  // a friend from the start, so that new players have a favourite, too
  file["friends"][std::to_string(neighbours()[favouriteIndex].memberNumber)]["isFavourite"] = 1;
  addFirstVisits(player);
  file["gifts"].append(list(neighbours()[1].name, "3"));  // a present of 3 cash

  // The shop offers one part-time job, and a friend already asks for it.
  if (const auto& partTimeJobs = player.tables.rows("Trainning"); !partTimeJobs.empty()) {
    player.addOwned("jobs", partTimeJobs.front().number("TrainningNum"));
    addJobRequest(partTimeJobs.front(), player);
  }
}

}  // namespace

void createShop(Player& player, const std::string& name, int sex, const Json::Value& clothes) {
  Json::Value& file = player.file;
  file["name"] = name;
  file["sex"] = sex;
  const int level = file["level"].asInt();
  file["exp"] = 0;
  file["gold"] = 3000 * level;
  file["cash"] = 20 * level;
  file["heart"] = 10 * level;
  // There are fewer beauty products than the shop's cabinets can hold, so the player can order some.
  file["bmitem_qty"] = level < 5 ? 50 : 20 + 30 * level;
  file["goldkeys"] = 0;
  file["popularity"] = "0";  // replies contain the popularity as a text
  file["lastseen"] = timeStamp(player.now);
  // The player hasn't paid with real money, hasn't bought additional job requests, and hasn't invited anybody.
  for (const char* key : {"buyflag", "orderexpand", "invited"}) file[key] = 0;
  for (const char* key : {"friendreward", "work", "jobsSent", "jobsAsked", "setsRewarded"}) file[key] = list();
  furnishShop(player, sex);
  hireStaff(player, name, sex, clothes);
  giveWork(player, addLicences(player));
  startMainStory(player);
  addFriendsAndVisitors(player);
  if (level > 1) addCollectionThings(player, 10 * level);
}
