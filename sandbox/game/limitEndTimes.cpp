#include "sandbox/game/limitEndTimes.h"

#include <algorithm>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Tables.h"
#include "src/app/FurnitureKind.h"

namespace {

constexpr std::time_t secondsPerHour = 60 * 60, secondsPerDay = 24 * secondsPerHour;

/// Moves a time back to `latest` if it is later. Times are kept as a number, as a stamp (see Player.h), or as
/// a day, which is the beginning of a stamp.
void limitToLatest(Json::Value& time, std::time_t latest) {
  if (time.isIntegral()) time = std::min<Json::Int64>(time.asInt64(), latest);
  else if (time.isString()) time = std::min(time.asString(), timeStamp(latest).substr(0, time.asString().size()));
}

/// Limits `end` to the waiting time in the table row, counted from now. The table has it in units of `unitSeconds`.
/// If the row no longer exists, `end` stays as it is.
void limitToTableTime(Json::Value& end, const Player& player, const TableRow* row, std::time_t unitSeconds) {
  if (row) limitToLatest(end, player.now + row->number("Time") * unitSeconds);
}

}  // namespace

void limitEndTimes(Player& player) {
  const Tables& tables = player.tables;
  Json::Value& file = player.file;
  for (Json::Value& piece : file["fitem"]) {  // cabinets and sales stands
    const bool isStand = piece["kind"].asInt() == furniture::stand;
    limitToTableTime(piece["end"], player,
                     isStand ? tables.find("ShopItems", "ObjectNum", piece["what"].asInt())
                             : tables.find("beautyMTRL", "num", piece.get("offer", 0).asInt()),
                     /*unitSeconds=*/1);
  }
  for (Json::Value& clerkEntry : file["clerks"])
    if (clerkEntry[clerk::isTemporary].asInt())
      limitToTableTime(clerkEntry[clerk::hiredUntil], player,
                       tables.find("NPC", "npc_id", clerkEntry[clerk::npc].asInt()), secondsPerDay);
  for (const char* jobs : {"jobsAsked", "jobsSent"})  // requests for part-time jobs
    for (Json::Value& request : file[jobs])
      if (request.isMember("end"))
        limitToTableTime(request["end"], player, tables.find("Trainning", "TrainningNum", request["job"].asInt()),
                         secondsPerHour);

  constexpr int workStart = 7;  // the element that says when the work began
  for (Json::Value& work : file["work"]) limitToLatest(work[workStart], player.now);
  for (Json::Value& invitation : file["invitations"]) limitToLatest(invitation, player.now);
  for (Json::Value* lastTime : {&file["lastCaller"], &file["visits"]["last"]}) limitToLatest(*lastTime, player.now);
}
