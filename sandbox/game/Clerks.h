#pragma once

#include <json/json.h>

#include <ctime>
#include <functional>
#include <string>

class TableRow;
class Tables;
struct Player;

/// The job of a clerk. `body` is for massages, tanning and other body treatments. `shopMaster` is the clerk who
/// stands for the player; there is only one in a shop.
enum Job { withoutJob = 0, hair = 1, makeup = 2, nail = 3, shopMaster = 4, body = 5 };

/// Clerks, in the form in which they are sent to the game and kept in the players' files: a list with the fields
/// below.
namespace clerk {

/// `npc` is the number of the clerk's row in the table NPC. `clothesWorn` has a pair [part of the body, item] for
/// each piece of clothing. `isTemporary` is 1 if the clerk is only hired until `hiredUntil`, which is a time stamp.
enum Field { id = 0, npc = 1, name = 2, job = 3, clothesWorn = 6, isTemporary = 9, hiredUntil = 10 };

/// Returns a new clerk from a row of the table NPC.
Json::Value create(const TableRow& npc, int id, Job job);
/// Returns the shop master, wearing these clothes. `sex` is 0 for women and 1 for men.
Json::Value createShopMaster(const std::string& name, int sex, Json::Value clothes, int id);
/// Adds the clerk's clothes to those that the player owns.
void addClothesToPlayer(Player& player, const Json::Value& clerkEntry);
/// Whether the clerk can't take new work yet. This is the case until the player has collected the experience that the
/// last work has brought.
bool isBusy(const Player& player, int id);
/// Gives the clerk work with this licence for a number of customers, as if that had happened `secondsAgo`. Returns
/// the work in the form in which it is sent to the game. `bonusPercent` is how much more gold it brings.
const Json::Value& startWork(Player& player, int id, const TableRow& licence, int customers, int bonusPercent = 0,
                             std::time_t secondsAgo = 0);
/// Returns the player's clerks. Before that it removes those whose contract is over and who have no work left.
Json::Value& currentClerks(Player& player);
/// Returns the clerks that a shop of this level usually has, each with a job for which there is enough furniture.
/// `createId` is called once for each clerk and returns the id.
Json::Value createUsualStaff(const Tables& tables, int level, const std::function<int()>& createId);
/// Returns the job that a clerk needs for work with a licence. `licenceKind` is from the column Kind of the licences.
Job jobForLicenceKind(int licenceKind);
/// Returns the clothes of the first person of this sex in the table NPC. `sex` is 0 for women and 1 for men.
Json::Value ordinaryClothes(const Tables& tables, int sex);

}  // namespace clerk
