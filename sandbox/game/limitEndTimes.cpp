#include "sandbox/game/limitEndTimes.h"

#include <algorithm>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Tables.h"
#include "src/app/FurnitureKind.h"

namespace {

constexpr std::time_t secondsPerHour = 60 * 60, secondsPerDay = 24 * secondsPerHour;

/// Changes a time to `latest` if it is later. `time` is a number of seconds, a text YYMMDDhhmmss, or a day YYMMDD.
void limitToLatest(Json::Value& time, std::time_t latest) {
  if (time.isIntegral()) time = std::min<Json::Int64>(time.asInt64(), latest);
  else if (time.isString()) time = std::min(time.asString(), timeStamp(latest).substr(0, time.asString().size()));
}

/// Changes the end of a waiting time if it is too far in the future. `row` is the table row with the right waiting
/// time, in units of `unitSeconds`. If `row` is null, `end` stays as it is.
void limitToTableTime(Json::Value& end, const Player& player, const TableRow* row, std::time_t unitSeconds) {
  if (row) limitToLatest(end, player.now + row->number("Time") * unitSeconds);
}

}  // namespace

void limitEndTimes(Player& player) {
  const Tables& tables = player.tables;
  Json::Value& file = player.file;
  // "fitem" has the cabinets and sales stands. "what" is the piece's number in the table of furniture, and "offer"
  // the number of the products that were ordered for a cabinet.
  for (Json::Value& piece : file["fitem"]) {
    const bool isStand = piece["kind"].asInt() == furniture::salesStand;
    limitToTableTime(piece["end"], player,
                     isStand ? tables.find("ShopItems", "ObjectNum", piece["what"].asInt())
                             : tables.find("beautyMTRL", "num", piece.get("offer", 0).asInt()),
                     /*unitSeconds=*/1);
  }
  for (Json::Value& clerkEntry : file["clerks"])
    if (clerkEntry[clerk::isTemporary].asInt())
      limitToTableTime(clerkEntry[clerk::hiredUntil], player,
                       tables.find("NPC", "npc_id", clerkEntry[clerk::npcId].asInt()), secondsPerDay);
  for (const char* requestList : {"jobsAsked", "jobsSent"})  // the requests for part-time jobs
    for (Json::Value& request : file[requestList])
      if (request.isMember("end"))
        limitToTableTime(request["end"], player, tables.find("Trainning", "TrainningNum", request["job"].asInt()),
                         secondsPerHour);

  constexpr int workStart = 7;  // the index of the time at which a clerk began to work
  for (Json::Value& work : file["work"]) limitToLatest(work[workStart], player.now);
  for (Json::Value& invitationTime : file["invitations"]) limitToLatest(invitationTime, player.now);
  // The last visit of a neighbour, and the last day on which the player played
  for (Json::Value* lastTime : {&file["lastCaller"], &file["visits"]["last"]}) limitToLatest(*lastTime, player.now);
}
