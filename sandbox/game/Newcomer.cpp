#include "sandbox/game/Newcomer.h"

#include <map>
#include <sstream>
#include <vector>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Jobs.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Room.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"

namespace {

/// Whoever has come far was away for a while, and half of the stands have sold all they had.
void earnMeanwhile(Player& player) {
  bool isSold = false;
  for (Json::Value& piece : player.file["fitem"])
    if (piece["kind"].asInt() == furniture::stand && (isSold = !isSold)) piece["end"] = player.now;
}

void furnish(Player& player, int sex) {
  const int size = shopSizeAt(player.level(), player.tables);
  player.file["shopsize"] = size;
  const Json::Value shop = furnished({size, player.level(), sex == 1}, player.tables, player.now);
  for (const char* part : {"tmap", "fmap", "fitem"}) player.file[part] = shop[part];
  if (player.level() > 1) earnMeanwhile(player);
  player.file["lastKey"] = shop["fitem"].size();

  Json::Value pieces;
  std::istringstream(shop["fmap"].asString()) >> pieces;
  for (const Json::Value& piece : pieces)
    if (piece[3].asInt() != furniture::wall) player.add("furniture", piece[2].asInt());
  int stored = 0;
  for (const TableRow& item : player.tables.rows("ShopItems"))
    if (item.number("kind") == furniture::floorDecoration && item.number("Level") <= 1 && !item.number("view") &&
        ++stored <= 3)
      player.add("furniture", item.number("ObjectNum"));
}

void employ(Player& player, const std::string& name, int sex, const Json::Value& worn) {
  Json::Value& clerks = player.file["clerks"];
  clerks = list(clerk::owner(name, sex, worn, player.newKey()));
  for (const Json::Value& someone : clerk::staffOf(player.tables, player.level(), [&] { return player.newKey(); }))
    clerks.append(someone);
  for (const Json::Value& someone : clerks) clerk::hangUpClothes(player, someone);
}

/// Licences, and what it takes to get better at them. In turn a clerk has a little work left, needs some, or was done
/// yesterday.
void teach(Player& player) {
  std::map<int, std::vector<const TableRow*>> ofJob;
  for (const TableRow& licence : player.tables.rows("license")) {
    const bool isBasic = !licence.number("IcType") && licence.number("Level") <= player.level();
    if (!isBasic || (player.level() == 1 && !ofJob.empty())) continue;
    player.add("licences", licence.number("LicenseNum"));
    for (const int material : licence.numbers("mtrl")) player.add("materials", material);
    ofJob[clerk::jobFor(licence.number("Kind"))].push_back(&licence);
  }
  enum Turn { hasSome = 0, needsWork = 1, isDone = 2, turns = 3 };
  constexpr int customers = 6, aDay = 24 * 60 * 60;
  size_t turn = 0;
  const Json::Value clerks = player.file["clerks"];
  for (Json::ArrayIndex i = 1; i < clerks.size(); ++i)
    if (const auto& licences = ofJob[clerks[i][clerk::job].asInt()]; !licences.empty()) {
      const TableRow& licence = *licences[turn % licences.size()];
      const size_t his = turn++ % turns;
      if (his != needsWork)
        clerk::begin(player, clerks[i][clerk::id].asInt(), licence, customers, 0, his == isDone ? aDay : 0);
    }
}

/// For those who have finished the tutorial the stories begin.
void tellStories(Player& player) {
  constexpr int mainStory = 1, firstAfterTutorial = 6;
  if (player.file["isTaught"].asBool())
    player.file["quests"][std::to_string(mainStory)] = list(mainStory, 0, firstAfterTutorial, 0, 0, 0, 0, 0, 0);
}

void introduce(Player& player) {
  Json::Value& file = player.file;
  for (const Neighbour& neighbour : neighbours()) {
    const std::string member = std::to_string(neighbour.member);
    if (neighbour.met == Neighbour::start) file["friends"][member]["since"] = day(player.now);
    if (neighbour.met == Neighbour::asks) file["requests"].append(member);
  }
  const Neighbour& writer = neighbours()[1];
  file["guestbook"].append(list(std::to_string(player.newKey()), std::to_string(writer.member), writer.name, "",
                                "개업 축하해요! 자주 놀러 올게요.", stamp(player.now), 0));
  file["gbnew"] = 1;
  file["gifts"].append(list(writer.name, "3"));

  const TableRow& firstJob = player.tables.rows("Trainning").front();
  player.add("jobs", firstJob.number("TrainningNum"));
  wantJob(firstJob, player);
}

}  // namespace

void openShop(Player& player, const std::string& name, int sex, const Json::Value& worn) {
  Json::Value& file = player.file;
  file["name"] = name;
  file["sex"] = sex;
  const int level = file["level"].asInt();
  file["exp"] = 0;
  file["gold"] = 3000 * level;
  file["cash"] = 20 * level;
  file["heart"] = 10 * level;
  file["bmitem_qty"] = 50 * level;
  file["goldkeys"] = 0;
  file["popularity"] = "0";
  file["lastseen"] = stamp(player.now);
  for (const char* number : {"buyflag", "orderexpand", "invited"}) file[number] = 0;
  for (const char* empty : {"friendreward", "work", "jobsSent", "jobsAsked", "setsRewarded"}) file[empty] = list();
  furnish(player, sex);
  employ(player, name, sex, worn);
  teach(player);
  tellStories(player);
  introduce(player);
}
