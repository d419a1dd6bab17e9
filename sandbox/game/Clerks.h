#pragma once

#include <json/json.h>

#include <ctime>
#include <functional>
#include <string>

class TableRow;
class Tables;
struct Player;

/// The trades a clerk can have. Nobody but the player is the shop's master.
enum Job { without = 0, hair = 1, makeup = 2, nail = 3, master = 4, body = 5 };

/// A clerk as the game is told of him and as the files keep him.
namespace clerk {

enum Field { id = 0, npc = 1, name = 2, job = 3, worn = 6, isLimited = 9, until = 10 };

/// One who can be hired.
Json::Value hired(const TableRow& npc, int id, Job job);
/// The shop's owner. `worn` has a pair [part of the body, item] for each piece.
Json::Value owner(const std::string& name, int sex, Json::Value worn, int id);
/// What he wears belongs to the player from now on.
void hangUpClothes(Player& player, const Json::Value& someone);
/// Whether he has been given work that isn't wholly paid yet.
bool isBusy(const Player& player, int id);
/// He begins to work with that licence, for so many customers; the work as the game is told of it.
const Json::Value& begin(Player& player, int id, const TableRow& licence, int customers, int bonusPercent = 0,
                         std::time_t secondsAgo = 0);
/// The player's clerks. Whoever was hired for a time leaves after it, once his work is paid.
Json::Value& present(Player& player);
/// Those whom a shop of that level has hired, each with a trade that it has room for. `newId` numbers them.
Json::Value staffOf(const Tables& tables, int level, const std::function<int()>& newId);
/// The trade that a licence of that kind belongs to.
Job jobFor(int licenceKind);
/// What anybody of that sex might wear.
Json::Value anyClothes(const Tables& tables, int sex);

}  // namespace clerk
