#include "sandbox/game/Player.h"

#include <algorithm>
#include <array>
#include <utility>

#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/maxPlayerLevel.h"

namespace {

/// Returns the key under which the player's file has the amount of this currency.
const char* totalKeyOf(Money currency) {
  static constexpr std::array keys{"", "gold", "cash", "heart", "bmitem_qty", "goldkeys"};
  const auto index = static_cast<size_t>(currency);
  if (index == 0 || index >= keys.size()) throw Refusal(Refusal::invalid, "unknown currency");
  return keys[index];
}

/// The game reads all totals except gold as 32-bit numbers. If a total were larger, the player could no longer enter
/// the shop.
constexpr int64_t maxGold = 1'000'000'000'000'000, maxOtherTotal = 1'000'000'000;

std::string formatTime(std::time_t time, const char* format) {
  std::tm parts{};
  localtime_r(&time, &parts);
  std::array<char, 16> text{};
  std::strftime(text.data(), text.size(), format, &parts);
  return text.data();
}

}  // namespace

int64_t Player::balance(Money currency) const { return std::as_const(file)[totalKeyOf(currency)].asInt64(); }

void Player::pay(const Price& price) {
  if (price.amount == 0) return;
  const char* key = totalKeyOf(price.currency);
  const int64_t available = balance(price.currency);
  if (price.amount < 0) throw Refusal(Refusal::invalid, "the price is negative");
  if (price.amount > available)
    throw Refusal(Refusal::notEnoughMoney, "the price is " + std::to_string(price.amount) + " " + key +
                                               ", the player has " + std::to_string(available));
  file[key] = available - price.amount;
}

void Player::earn(Money currency, int64_t amount) {
  const int64_t maximum = currency == Money::gold ? maxGold : maxOtherTotal;
  if (amount < 0 || amount > maximum) throw Refusal(Refusal::invalid, "the amount is out of range");
  file[totalKeyOf(currency)] = std::min(balance(currency) + amount, maximum);
}

void Player::addExperience(int64_t experience) {
  if (experience < 0 || experience > maxOtherTotal) throw Refusal(Refusal::invalid, "the experience is out of range");
  int64_t total = file["exp"].asInt64() + experience;  // counted from the beginning of the level
  while (level() < maxPlayerLevel) {
    const TableRow* levelRow = tables.find("levelEXP", "level", level());
    if (!levelRow || total < levelRow->number("expMAX")) break;
    total -= levelRow->number("expMAX");
    file["level"] = level() + 1;
  }
  file["exp"] = std::min(total, maxOtherTotal);
}

/// Gives the player more time with a service, such as wings for the clerks. If the service has ended, the new time
/// begins now. `endKey` is the key under which the player's file has the end of the service.
void Player::extendTime(const char* endKey, int minutes) {
  const Json::Value& oldEnd = file[endKey];
  const std::time_t start = oldEnd.isString() ? std::max(parseTimeStamp(oldEnd.asString()), now) : now;
  file[endKey] = timeStamp(start + std::time_t{minutes} * 60);
}

Json::Value Player::totals(std::initializer_list<const char*> keys) const {
  Json::Value totals;
  for (const char* key : keys) totals[key] = file[key];
  return totals;
}

int Player::countOwned(const char* kind, int number) const {
  return std::as_const(file)[kind][std::to_string(number)].asInt();
}

void Player::addOwned(const char* kind, int number, int count) {
  const int64_t newCount = int64_t{countOwned(kind, number)} + count;
  constexpr int maxCount = 1'000'000;
  if (newCount < 0 || newCount > maxCount)
    throw Refusal(Refusal::invalid,
                  "the player can't have " + std::to_string(newCount) + " of " + kind + " " + std::to_string(number));
  if (newCount == 0) file[kind].removeMember(std::to_string(number));
  else file[kind][std::to_string(number)] = newCount;
}

Json::Value Player::listOwned(const char* kind) const {
  Json::Value all = list();
  const Json::Value& things = std::as_const(file)[kind];
  for (auto thing = things.begin(); thing != things.end(); ++thing)
    all.append(list(std::stoi(thing.name()), thing->asInt()));
  return all;
}

int Player::countClothes(int part, int type) const {
  return std::as_const(file)["clothes"][std::to_string(part)][std::to_string(type)].asInt();
}

void Player::addClothes(int part, int type) {
  file["clothes"][std::to_string(part)][std::to_string(type)] = countClothes(part, type) + 1;
}

int Player::takeNextKey() {
  const int key = file["lastKey"].asInt() + 1;
  file["lastKey"] = key;
  return key;
}

Json::Value createTimeData(const Player& player) {
  Json::Value sdata;
  sdata["dttm"] = timeStamp(player.now);
  return sdata;
}

std::string timeStamp(std::time_t time) { return formatTime(time, "%y%m%d%H%M%S"); }
std::time_t parseTimeStamp(const std::string& stamp) {
  std::tm parts{};
  parts.tm_isdst = -1;
  return strptime(stamp.c_str(), "%y%m%d%H%M%S", &parts) ? std::mktime(&parts) : 0;
}

std::string dayStamp(std::time_t time) { return formatTime(time, "%y%m%d"); }
