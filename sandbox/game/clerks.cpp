#include <algorithm>
#include <array>
#include <map>
#include <vector>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

Json::Value clerk::create(const TableRow& npc, int id, Job job) {
  Json::Value worn = list();
  // The item for each part of the body, or 0 if there is none
  const std::vector<int> clothes = npc.numbers("npc_cloth");
  for (size_t part = 0; part < clothes.size(); ++part)
    if (clothes[part] > 0) worn.append(list(static_cast<int>(part), clothes[part]));
  // [id, number in the table NPC, name, job, sex, -, clothes, -, -, is temporary, hired until]. This server
  // leaves the elements with a - empty.
  return list(id, npc.number("npc_id"), npc.text("nickname"), job, npc.number("gender"), list(), worn, 0, "", 0, "");
}

Json::Value clerk::createShopMaster(const std::string& name, int sex, Json::Value clothes, int id) {
  constexpr int noNpc = -1;
  return list(id, noNpc, name, shopMaster, sex, list(), std::move(clothes), 0, "", 0, "");
}

void clerk::addClothesToPlayer(Player& player, const Json::Value& clerkEntry) {
  for (const Json::Value& piece : clerkEntry[clothesWorn])
    player.addClothes(toSmallNumber(piece[0]), toSmallNumber(piece[1]));
}

namespace {

// The columns of the table JoblevelCap, in the order of Job. Jobs without a column have no limit.
constexpr std::array levelColumns{"", "hair", "makeup", "nail", "", "body"};

/// The level that the player needs before clerks can have this job.
int levelNeededFor(const Tables& tables, Job job) {
  int level = 0;
  for (const TableRow& row : tables.rows("JoblevelCap"))  // the table has only one row
    if (row.has(levelColumns[job])) level = row.number(levelColumns[job]);
  return level;
}

/// Returns how many pieces of furniture for this job the shop can have. Each is the workplace of one clerk.
/// `levelLimits` has the limit for each kind of furniture at the shop's level.
int countWorkplaces(const TableRow& levelLimits, Job job) {
  static const std::map<Job, std::vector<const char*>> workplaces{
      {hairStylist, {"cut", "shampoo", "perm"}},
      {makeupArtist, {"makUp"}},
      {nailArtist, {"nail"}},
      {therapist, {"massage", "tanning", "footcare", "spa", "henna"}}};
  int workplaceCount = 0;
  for (const char* kind : workplaces.at(job)) workplaceCount += levelLimits.number(kind);
  return workplaceCount;
}

}  // namespace

Json::Value clerk::createUsualStaff(const Tables& tables, int level, const std::function<int()>& createId) {
  // A growing shop needs clerks with these jobs, in this order.
  constexpr std::array jobOrder{hairStylist, hairStylist, makeupArtist, nailArtist,  therapist,  hairStylist,
                                therapist,   hairStylist, therapist,    hairStylist, hairStylist};
  const TableRow* levelLimits = tables.find("levelCap", "level", level);
  if (!levelLimits) return list();
  // At level 1, one clerk fewer is hired than allowed, because the player hires a clerk in the tutorial.
  constexpr int clerksBeforeTutorial = 2;
  const auto maxClerks = static_cast<size_t>(level == 1 ? clerksBeforeTutorial : levelLimits->number("Npc"));
  std::map<Job, int> clerksWithJob;
  Json::Value staff = list();
  for (const TableRow& npc : tables.rows("NPC")) {
    const bool isPermanent = npc.has("npc_id") && !npc.number("kind");
    if (!isPermanent || npc.number("levelcap") > level || staff.size() >= maxClerks) continue;
    Job job = jobOrder[staff.size() % jobOrder.size()];
    if (clerksWithJob[job] >= countWorkplaces(*levelLimits, job)) job = hairStylist;
    ++clerksWithJob[job];
    staff.append(create(npc, createId(), job));
  }
  return staff;
}

Job clerk::jobForLicenceKind(int licenceKind) {
  constexpr std::array jobs{hairStylist, hairStylist, hairStylist, nailArtist,
                            makeupArtist};  // all further kinds of licence need the job `therapist`
  return licenceKind < static_cast<int>(jobs.size()) ? jobs[static_cast<size_t>(licenceKind)] : therapist;
}

Json::Value clerk::ordinaryClothes(const Tables& tables, int sex) {
  const TableRow* npc = tables.find("NPC", "gender", sex);
  return npc ? create(*npc, 0, noJob)[clothesWorn] : list();
}

Json::Value& clerk::updateClerks(Player& player) {
  removeWhere(player.file["clerks"], [&](const Json::Value& clerkEntry) {
    const bool isContractOver =
        clerkEntry[isTemporary].asInt() && clerkEntry[hiredUntil].asString() <= timeStamp(player.now);
    return isContractOver && !isBusy(player, clerkEntry[id].asInt());
  });
  return player.file["clerks"];
}

// A comment such as [player, clerk, job] above a function shows the list that the game sends with the request. An
// element without a use is shown as "-".
namespace {

Json::Value& findClerk(Player& player, int id) {
  for (Json::Value& clerkEntry : player.file["clerks"])
    if (clerkEntry[clerk::id].asInt() == id) return clerkEntry;
  throw Refusal(Refusal::invalid, "no clerk with the id " + std::to_string(id));
}

ReplyContent listClerks(Player& player, const Json::Value&) { return {.data = clerk::updateClerks(player)}; }

/// [player, npc, currency, is temporary, days]: Hires the person with this number in the table NPC. The server only
/// uses the number, and reads everything else from the table.
ReplyContent hireClerk(Player& player, const Json::Value& data) {
  const TableRow& npc = player.tables.row("NPC", "npc_id", toSmallNumber(data[1]));
  const int npcId = npc.number("npc_id");
  if (npc.number("levelcap") > player.level()) throw Refusal(Refusal::invalid, "the player's level is too low");
  Json::Value& clerks = clerk::updateClerks(player);
  if (std::ranges::any_of(clerks, [&](const Json::Value& other) { return other[clerk::npcId].asInt() == npcId; }))
    throw Refusal(Refusal::invalid, "this clerk is hired already");

  player.pay(priceOf(npc, "cost_type", {"cost_gold", "cost_cash"}));
  Json::Value newClerk = clerk::create(npc, player.takeNextKey(), noJob);
  std::string hiredUntil;
  if (npc.number("kind")) {  // the clerk is only hired for some days
    constexpr int secondsPerDay = 24 * 60 * 60;
    hiredUntil = timeStamp(player.now + std::time_t{npc.number("Time")} * secondsPerDay);
    newClerk[clerk::isTemporary] = 1;
    newClerk[clerk::hiredUntil] = hiredUntil;
  } else {
    clerk::addClothesToPlayer(player, newClerk);
  }
  clerks.append(newClerk);
  // The game only reads the last element.
  return {.data = list(0, 0, 0, 0, 0, 0, 0, 0, 0, hiredUntil)};
}

/// [player, clerk, job]: Gives a clerk another job.
ReplyContent changeJob(Player& player, const Json::Value& data) {
  Json::Value& clerkEntry = findClerk(player, toSmallNumber(data[1]));
  const int job = toSmallNumber(data[2]);
  if (job < noJob || job > therapist || job == shopMaster || clerkEntry[clerk::job].asInt() == shopMaster)
    throw Refusal(Refusal::invalid, "this clerk can't have this job");
  if (levelNeededFor(player.tables, static_cast<Job>(job)) > player.level())
    throw Refusal(Refusal::invalid, "the player's level is too low");
  clerkEntry[clerk::job] = job;
  return {};
}

/// Returns a row [part of the body, item, count] for each piece of clothing that the player owns.
ReplyContent listClothes(Player& player, const Json::Value&) {
  Json::Value all = list();
  const Json::Value& parts = player.file["clothes"];
  for (auto part = parts.begin(); part != parts.end(); ++part)
    for (auto piece = part->begin(); piece != part->end(); ++piece)
      all.append(list(std::stoi(part.name()), std::stoi(piece.name()), *piece));
  return {.data = all};
}

/// Finds a piece of clothing in its table. `part` is the part of the body, `type` the item's number for this part.
const TableRow& clothesRow(const Tables& tables, int part, int type) {
  // The part of the body for each kind of item in the table: face, top, bottom, dress, shoes, hat, hair.
  static constexpr std::array partOfKind{0, 9, 10, 9, 6, 2, 1};
  for (const TableRow& row : tables.rows("CharacItems")) {
    const auto kind = static_cast<size_t>(row.number("Kind"));
    if (kind < partOfKind.size() && partOfKind[kind] == part && row.number("Type") == type) return row;
  }
  throw Refusal(Refusal::invalid, "no clothes of type " + std::to_string(type));
}

/// [player, gold, cash, {"trade": [[part, item, is bought, currency, -]], "equip": [[clerk, [[part, item]]]]}]: Buys
/// the clothes in "trade", then dresses each clerk in "equip". "trade" also contains clothes that the player already
/// owns; for these, `is bought` is 0.
ReplyContent saveClothes(Player& player, const Json::Value& data) {
  for (const Json::Value& trade : data[3]["trade"]) {
    const int part = toSmallNumber(trade[0]), type = toSmallNumber(trade[1]);
    const bool isBought = toSmallNumber(trade[2]) == 1;
    if (!isBought) {
      if (!player.countClothes(part, type)) throw Refusal(Refusal::invalid, "the player doesn't own these clothes");
      continue;
    }
    const TableRow& row = clothesRow(player.tables, part, type);
    if (row.number("Level") > player.level()) throw Refusal(Refusal::invalid, "the player's level is too low");
    if (const bool isFree = !row.number("price") && !row.number("cash"); !isFree) {
      const Price price = priceIn(toCurrency(toSmallNumber(trade[3])), row, {"price", "cash"});
      if (price.amount < 0) throw Refusal(Refusal::invalid, "it isn't sold for this currency");
      player.pay(price);
    }
    player.addClothes(part, type);
  }
  for (const Json::Value& outfit : data[3]["equip"]) {
    Json::Value worn = list();
    for (const Json::Value& piece : outfit[1])
      if (toSmallNumber(piece[1]) > 0) worn.append(piece);
    findClerk(player, toSmallNumber(outfit[0]))[clerk::clothesWorn] = worn;
  }
  return {};
}

}  // namespace

RequestHandlers clerkHandlers() {
  return {
      {"myclerk", listClerks},          {"myclerkhire", hireClerk}, {"myclerkjob", changeJob},
      {"myclothes", listClothes},       {"myclerkdp", saveClothes}, {"myclerkgift", doNothing},
      {"myclerkrewardlike", doNothing},
  };
}
