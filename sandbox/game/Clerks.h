#pragma once

#include <json/json.h>

#include <ctime>
#include <functional>
#include <string>

class TableRow;
class Tables;
struct Player;

/// The job of a clerk. `therapist` is the job for massages, tanning and other body treatments. `shopMaster` is the
/// clerk who stands for the player; there is only one in a shop.
enum Job { noJob = 0, hairStylist = 1, makeupArtist = 2, nailArtist = 3, shopMaster = 4, therapist = 5 };

/// Functions for clerks. A clerk is a JSON list with the fields below. It has the same form in the players' files and
/// in replies to the game.
namespace clerk {

/// The positions in a clerk's list.
enum Field {
  id = 0,
  npcId = 1,  // the clerk's number in the table NPC, which has everybody who can be hired
  name = 2,
  job = 3,
  clothesWorn = 6,  // a pair [part of the body, item] for each piece of clothing
  isTemporary = 9,  // 1 if the clerk is only hired until `hiredUntil`
  hiredUntil = 10,  // a time stamp
};

/// Returns a new clerk from a row of the table NPC.
Json::Value create(const TableRow& npc, int id, Job job);
/// Returns the shop master, wearing these clothes. `sex` is 0 for women and 1 for men.
Json::Value createShopMaster(const std::string& name, int sex, Json::Value clothes, int id);
/// Adds the clerk's clothes to those that the player owns. `clerkEntry` is the clerk's list.
void addClothesToPlayer(Player& player, const Json::Value& clerkEntry);
/// Whether the clerk still has work. The work only ends when the player has collected the experience that it has
/// brought.
bool isBusy(const Player& player, int id);
/// Gives the clerk work with this licence for a number of customers. The work began `secondsAgo` seconds before
/// now. `bonusPercent` is how much more gold it brings than usual. Returns the work in the form in which it is sent
/// to the game.
const Json::Value& startWork(Player& player, int id, const TableRow& licence, int customers, int bonusPercent = 0,
                             std::time_t secondsAgo = 0);
/// Removes clerks whose contract is over and who have no work left. Returns the player's other clerks.
Json::Value& updateClerks(Player& player);
/// Returns new clerks, as many as a shop of this level usually has. Each has a job for which there is enough
/// furniture. `createId` is called once for each clerk and returns the clerk's id.
Json::Value createUsualStaff(const Tables& tables, int level, const std::function<int()>& createId);
/// Returns the job that a clerk needs for work with a licence. `licenceKind` is the column Kind of the licence's row.
Job jobForLicenceKind(int licenceKind);
/// Returns clothes for somebody who hasn't chosen any: those of the first person of this sex in the table NPC. `sex`
/// is 0 for women and 1 for men.
Json::Value ordinaryClothes(const Tables& tables, int sex);

}  // namespace clerk
