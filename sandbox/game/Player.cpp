#include "sandbox/game/Player.h"

#include <algorithm>
#include <array>
#include <utility>

#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

const char* keyOf(Money money) {
  static constexpr std::array keys{"", "gold", "cash", "heart", "bmitem_qty", "goldkeys"};
  const auto index = static_cast<size_t>(money);
  if (index == 0 || index >= keys.size()) throw Refusal(Refusal::wrong, "nobody pays with that");
  return keys[index];
}

/// The game reads all totals except gold as 32-bit numbers. With a larger one, the player could no longer enter the
/// shop.
constexpr int64_t mostGold = 1'000'000'000'000'000, mostOfOthers = 1'000'000'000;

std::string written(std::time_t time, const char* format) {
  std::tm parts{};
  localtime_r(&time, &parts);
  std::array<char, 16> text{};
  std::strftime(text.data(), text.size(), format, &parts);
  return text.data();
}

}  // namespace

int64_t Player::purse(Money money) const { return std::as_const(file)[keyOf(money)].asInt64(); }

void Player::pay(const Price& price) {
  if (price.amount == 0) return;
  const char* key = keyOf(price.money);
  const int64_t has = purse(price.money);
  if (price.amount < 0) throw Refusal(Refusal::wrong, "a price below 0");
  if (price.amount > has)
    throw Refusal(Refusal::tooDear,
                  std::to_string(price.amount) + " " + key + " asked, " + std::to_string(has) + " there");
  file[key] = has - price.amount;
}

void Player::earn(Money money, int64_t amount) {
  const int64_t most = money == Money::gold ? mostGold : mostOfOthers;
  if (amount < 0 || amount > most) throw Refusal(Refusal::wrong, "nobody earns that");
  file[keyOf(money)] = std::min(purse(money) + amount, most);
}

void Player::learn(int64_t experience) {
  if (experience < 0 || experience > mostOfOthers) throw Refusal(Refusal::wrong, "nobody learns that");
  int64_t has = file["exp"].asInt64() + experience;
  constexpr int highest = 60;
  while (level() < highest) {
    const TableRow* needed = tables.find("levelEXP", "level", level());
    if (!needed || has < needed->number("expMAX")) break;
    has -= needed->number("expMAX");
    file["level"] = level() + 1;
  }
  file["exp"] = std::min(has, mostOfOthers);
}

void Player::prolong(const char* end, int minutes) {
  const Json::Value& until = file[end];
  const std::time_t start = until.isString() ? std::max(timeIn(until.asString()), now) : now;
  file[end] = stamp(start + std::time_t{minutes} * 60);
}

Json::Value Player::totals(std::initializer_list<const char*> keys) const {
  Json::Value totals;
  for (const char* key : keys) totals[key] = file[key];
  return totals;
}

int Player::owned(const char* kind, int what) const {
  return std::as_const(file)[kind][std::to_string(what)].asInt();
}

void Player::add(const char* kind, int what, int count) {
  const int64_t left = int64_t{owned(kind, what)} + count;
  constexpr int most = 1'000'000;
  if (left < 0 || left > most)
    throw Refusal(Refusal::wrong, "no " + std::to_string(-count) + " of " + kind + " " + std::to_string(what));
  if (left == 0) file[kind].removeMember(std::to_string(what));
  else file[kind][std::to_string(what)] = left;
}

Json::Value Player::owned(const char* kind) const {
  Json::Value all = list();
  const Json::Value& things = std::as_const(file)[kind];
  for (auto thing = things.begin(); thing != things.end(); ++thing)
    all.append(list(std::stoi(thing.name()), thing->asInt()));
  return all;
}

int Player::ownedClothes(int part, int what) const {
  return std::as_const(file)["clothes"][std::to_string(part)][std::to_string(what)].asInt();
}

void Player::addClothes(int part, int what) {
  file["clothes"][std::to_string(part)][std::to_string(what)] = ownedClothes(part, what) + 1;
}

int Player::newKey() {
  const int key = file["lastKey"].asInt() + 1;
  file["lastKey"] = key;
  return key;
}

Json::Value timeOf(const Player& player) {
  Json::Value sdata;
  sdata["dttm"] = stamp(player.now);
  return sdata;
}

std::string stamp(std::time_t time) { return written(time, "%y%m%d%H%M%S"); }
std::time_t timeIn(const std::string& stamp) {
  std::tm parts{};
  parts.tm_isdst = -1;
  return strptime(stamp.c_str(), "%y%m%d%H%M%S", &parts) ? std::mktime(&parts) : 0;
}

std::string day(std::time_t time) { return written(time, "%y%m%d"); }
