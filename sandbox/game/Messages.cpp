#include "sandbox/game/Messages.h"

#include <algorithm>
#include <utility>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"

namespace {

void write(Player& player, const char* book, const Json::Value& member) {
  const std::string whom = std::to_string(number(member));
  const Json::Value rows = messages::tooRecent(player);
  if (std::ranges::any_of(rows, [&](const Json::Value& row) { return row[0] == whom; }))
    throw Refusal(Refusal::wrong, "he was written to already");
  player.file[book][whom] = stamp(player.now);
}

}  // namespace

void messages::toPlayer(Player& player, const Json::Value& member) { write(player, "asked", member); }
void messages::toNewcomer(Player& player, const Json::Value& member) { write(player, "invitations", member); }

Json::Value messages::tooRecent(const Player& player) {
  enum { newcomer = 1, plays = 2 };
  constexpr int wait = 31 * 24 * 60 * 60;
  Json::Value rows = list();
  const auto add = [&](const char* book, int who, const auto& isRecent) {
    const Json::Value& written = std::as_const(player.file)[book];
    for (auto one = written.begin(); one != written.end(); ++one)
      if (const std::string when = one->asString(); isRecent(when))
        rows.append(list(one.name(), when.substr(0, day(player.now).size()), who));
  };
  add("invitations", newcomer, [&](const std::string& when) { return timeIn(when) + wait > player.now; });
  add("asked", plays, [&](const std::string& when) { return when.starts_with(day(player.now)); });
  return rows;
}
