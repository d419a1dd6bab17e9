#include "sandbox/game/Messages.h"

#include <algorithm>
#include <utility>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/jsonValues.h"

namespace {

/// Records a message, or refuses it if the last one was too recent. `recipientsKey` names the part of the sender's
/// file with the times of the last messages: "asked" for players of the game, "invitations" for other people.
void recordMessage(Player& sender, const char* recipientsKey, const Json::Value& memberNumber) {
  const std::string memberKey = std::to_string(toNumber(memberNumber));
  const Json::Value rows = messages::blockedRecipients(sender);
  if (std::ranges::any_of(rows, [&](const Json::Value& row) { return row[0] == memberKey; }))
    throw Refusal(Refusal::invalid, "it is too soon for another message to this person");
  sender.file[recipientsKey][memberKey] = timeStamp(sender.now);
}

}  // namespace

void messages::recordMessageToPlayer(Player& sender, const Json::Value& memberNumber) {
  recordMessage(sender, "asked", memberNumber);
}
void messages::recordMessageToNonPlayer(Player& sender, const Json::Value& memberNumber) {
  recordMessage(sender, "invitations", memberNumber);
}

Json::Value messages::blockedRecipients(const Player& sender) {
  enum { withoutGame = 1, playsGame = 2 };
  constexpr int secondsBetweenInvitations = 31 * 24 * 60 * 60;
  Json::Value rows = list();
  const auto addRecipients = [&](const char* recipientsKey, int kind, const auto& isRecent) {
    const Json::Value& lastMessages = std::as_const(sender.file)[recipientsKey];
    // Each value is the time of a message, and its key is the member number of the recipient.
    for (auto message = lastMessages.begin(); message != lastMessages.end(); ++message)
      if (const std::string time = message->asString(); isRecent(time))
        rows.append(list(message.name(), time.substr(0, dayStamp(sender.now).size()), kind));
  };
  addRecipients("invitations", withoutGame, [&](const std::string& time) {
    return parseTimeStamp(time) + secondsBetweenInvitations > sender.now;
  });
  addRecipients("asked", playsGame, [&](const std::string& time) { return time.starts_with(dayStamp(sender.now)); });
  return rows;
}
