#include <algorithm>
#include <array>
#include <map>
#include <vector>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

Json::Value clerk::hired(const TableRow& npc, int id, Job job) {
  Json::Value worn = list();
  const std::vector<int> clothes = npc.numbers("npc_cloth");
  for (size_t part = 0; part < clothes.size(); ++part)
    if (clothes[part] > 0) worn.append(list(static_cast<int>(part), clothes[part]));
  return list(id, npc.number("npc_id"), npc.text("nickname"), job, npc.number("gender"), list(), worn, 0, "", 0, "");
}

Json::Value clerk::owner(const std::string& name, int sex, Json::Value worn, int id) {
  constexpr int nobodysNumber = -1;
  return list(id, nobodysNumber, name, master, sex, list(), std::move(worn), 0, "", 0, "");
}

void clerk::addClothesToPlayer(Player& player, const Json::Value& someone) {
  for (const Json::Value& piece : someone[worn]) player.addClothes(smallNumber(piece[0]), smallNumber(piece[1]));
}

namespace {

// The columns of the table JoblevelCap, in the order of Job
constexpr std::array trades{"", "hair", "makeup", "nail", "", "body"};

/// The level from which on clerks can learn the job.
int levelFor(const Tables& tables, Job job) {
  int level = 0;
  for (const TableRow& levels : tables.rows("JoblevelCap"))
    if (levels.has(trades[job])) level = levels.number(trades[job]);
  return level;
}

/// The number of clerks with this job for whom a level allows enough furniture.
int roomFor(const TableRow& cap, Job job) {
  static const std::map<Job, std::vector<const char*>> workplaces{
      {hair, {"cut", "shampoo", "perm"}},
      {makeup, {"makUp"}},
      {nail, {"nail"}},
      {body, {"massage", "tanning", "footcare", "spa", "henna"}}};
  int room = 0;
  for (const char* kind : workplaces.at(job)) room += cap.number(kind);
  return room;
}

}  // namespace

Json::Value clerk::staffOf(const Tables& tables, int level, const std::function<int()>& newId) {
  constexpr std::array wanted{hair, hair, makeup, nail, body, hair, body, hair, body, hair, hair};
  const TableRow* cap = tables.find("levelCap", "level", level);
  if (!cap) return list();
  // At level 1 one place stays free, because the player hires a clerk in the lessons.
  constexpr int beforeLessons = 2;
  const auto most = static_cast<size_t>(level == 1 ? beforeLessons : cap->number("Npc"));
  std::map<Job, int> employed;
  Json::Value staff = list();
  for (const TableRow& npc : tables.rows("NPC")) {
    const bool staysForGood = npc.has("npc_id") && !npc.number("kind");
    if (!staysForGood || npc.number("levelcap") > level || staff.size() >= most) continue;
    Job job = wanted[staff.size() % wanted.size()];
    if (employed[job] >= roomFor(*cap, job)) job = hair;
    ++employed[job];
    staff.append(hired(npc, newId(), job));
  }
  return staff;
}

Job clerk::jobFor(int licenceKind) {
  constexpr std::array jobs{hair, hair, hair, nail, makeup};
  return licenceKind < static_cast<int>(jobs.size()) ? jobs[static_cast<size_t>(licenceKind)] : body;
}

Json::Value clerk::anyClothes(const Tables& tables, int sex) {
  const TableRow* npc = tables.find("NPC", "gender", sex);
  return npc ? hired(*npc, 0, without)[worn] : list();
}

Json::Value& clerk::present(Player& player) {
  removeWhere(player.file["clerks"], [&](const Json::Value& someone) {
    const bool isOver = someone[isLimited].asInt() && someone[until].asString() <= stamp(player.now);
    return isOver && !isBusy(player, someone[id].asInt());
  });
  return player.file["clerks"];
}

namespace {

Json::Value& clerkOf(Player& player, int id) {
  for (Json::Value& someone : player.file["clerks"])
    if (someone[clerk::id].asInt() == id) return someone;
  throw Refusal(Refusal::wrong, "no clerk " + std::to_string(id));
}

Answer clerks(Player& player, const Json::Value&) { return {.data = clerk::present(player)}; }

/// [player, npc, money, is special, days]
Answer hire(Player& player, const Json::Value& data) {
  const TableRow& npc = player.tables.row("NPC", "npc_id", smallNumber(data[1]));
  const int who = npc.number("npc_id");
  if (npc.number("levelcap") > player.level()) throw Refusal(Refusal::wrong, "the player's level is too low");
  Json::Value& clerks = clerk::present(player);
  if (std::ranges::any_of(clerks, [&](const Json::Value& other) { return other[clerk::npc].asInt() == who; }))
    throw Refusal(Refusal::wrong, "he works here already");

  player.pay(priceIn(moneyOf(npc.number("cost_type")), npc, {"cost_gold", "cost_cash"}));
  Json::Value newcomer = clerk::hired(npc, player.newKey(), without);
  std::string until;
  if (npc.number("kind")) {
    constexpr int aDay = 24 * 60 * 60;
    until = stamp(player.now + std::time_t{npc.number("Time")} * aDay);
    newcomer[clerk::isLimited] = 1;
    newcomer[clerk::until] = until;
  } else {
    clerk::addClothesToPlayer(player, newcomer);
  }
  clerks.append(newcomer);
  return {.data = list(0, 0, 0, 0, 0, 0, 0, 0, 0, until)};
}

/// [player, clerk, job]
Answer changeJob(Player& player, const Json::Value& data) {
  Json::Value& someone = clerkOf(player, smallNumber(data[1]));
  const int job = smallNumber(data[2]);
  if (job < without || job > body || job == master || someone[clerk::job].asInt() == master)
    throw Refusal(Refusal::wrong, "that is not for him");
  if (levelFor(player.tables, static_cast<Job>(job)) > player.level())
    throw Refusal(Refusal::wrong, "the player's level is too low");
  someone[clerk::job] = job;
  return {};
}

Answer clothes(Player& player, const Json::Value&) {
  Json::Value all = list();
  const Json::Value& parts = player.file["clothes"];
  for (auto part = parts.begin(); part != parts.end(); ++part)
    for (auto piece = part->begin(); piece != part->end(); ++piece)
      all.append(list(std::stoi(part.name()), std::stoi(piece.name()), *piece));
  return {.data = all};
}

const TableRow& clothesRow(const Tables& tables, int part, int what) {
  // For each kind of the table CharacItems, the part of the body: face, top, bottom, one-piece, shoes, hat, hair.
  static constexpr std::array partOfKind{0, 9, 10, 9, 6, 2, 1};
  for (const TableRow& row : tables.rows("CharacItems")) {
    const auto kind = static_cast<size_t>(row.number("Kind"));
    if (kind < partOfKind.size() && partOfKind[kind] == part && row.number("Type") == what) return row;
  }
  throw Refusal(Refusal::wrong, "no clothes " + std::to_string(what));
}

/// [player, gold, cash, {"trade": [[part, item, is new, money, is new]], "equip": [[clerk, [[part, item]]]]}]
Answer dress(Player& player, const Json::Value& data) {
  for (const Json::Value& trade : data[3]["trade"]) {
    const int part = smallNumber(trade[0]), what = smallNumber(trade[1]);
    const bool isBought = smallNumber(trade[2]) == 1;
    if (!isBought) {
      if (!player.ownedClothes(part, what)) throw Refusal(Refusal::wrong, "the player doesn't own these clothes");
      continue;
    }
    const TableRow& row = clothesRow(player.tables, part, what);
    if (row.number("Level") > player.level()) throw Refusal(Refusal::wrong, "the player's level is too low");
    if (const bool isFree = !row.number("price") && !row.number("cash"); !isFree) {
      const Price price = priceIn(moneyOf(smallNumber(trade[3])), row, {"price", "cash"});
      if (price.amount < 0) throw Refusal(Refusal::wrong, "it isn't sold for that");
      player.pay(price);
    }
    player.addClothes(part, what);
  }
  for (const Json::Value& dressed : data[3]["equip"]) {
    Json::Value worn = list();
    for (const Json::Value& piece : dressed[1])
      if (smallNumber(piece[1]) > 0) worn.append(piece);
    clerkOf(player, smallNumber(dressed[0]))[clerk::worn] = worn;
  }
  return {};
}

}  // namespace

Modes clerkModes() {
  return {
      {"myclerk", clerks},  {"myclerkhire", hire}, {"myclerkjob", changeJob},   {"myclothes", clothes},
      {"myclerkdp", dress}, {"myclerkgift", fine}, {"myclerkrewardlike", fine},
  };
}
