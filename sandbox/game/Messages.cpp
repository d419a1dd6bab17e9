#include "sandbox/game/Messages.h"

#include <algorithm>
#include <utility>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/jsonValues.h"

namespace {

/// `recipientsKey` is the part of the player's file that has the time of the last message to each person: "asked" for
/// players of the game, "invitations" for others.
void recordMessage(Player& player, const char* recipientsKey, const Json::Value& member) {
  const std::string memberKey = std::to_string(toNumber(member));
  const Json::Value rows = messages::blockedRecipients(player);
  if (std::ranges::any_of(rows, [&](const Json::Value& row) { return row[0] == memberKey; }))
    throw Refusal(Refusal::invalid, "it is too soon for another message to this person");
  player.file[recipientsKey][memberKey] = timeStamp(player.now);
}

}  // namespace

void messages::recordMessageToPlayer(Player& player, const Json::Value& member) {
  recordMessage(player, "asked", member);
}
void messages::recordMessageToNonPlayer(Player& player, const Json::Value& member) {
  recordMessage(player, "invitations", member);
}

Json::Value messages::blockedRecipients(const Player& player) {
  enum { withoutGame = 1, playsGame = 2 };
  constexpr int waitSeconds = 31 * 24 * 60 * 60;
  Json::Value rows = list();
  const auto add = [&](const char* recipientsKey, int kind, const auto& isRecent) {
    const Json::Value& lastMessages = std::as_const(player.file)[recipientsKey];
    for (auto message = lastMessages.begin(); message != lastMessages.end(); ++message)
      if (const std::string time = message->asString(); isRecent(time))
        rows.append(list(message.name(), time.substr(0, dayStamp(player.now).size()), kind));
  };
  add("invitations", withoutGame,
      [&](const std::string& time) { return parseTimeStamp(time) + waitSeconds > player.now; });
  add("asked", playsGame, [&](const std::string& time) { return time.starts_with(dayStamp(player.now)); });
  return rows;
}
