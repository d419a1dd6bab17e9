#pragma once

#include <functional>

#include "src/app/Money.h"

class Reply;

/// Saves the layout of the player's shop on the server, together with purchases and sales of furniture. The server
/// takes and pays the money. If it refuses a save, its purchase or sale doesn't count either.
namespace shopSave {

/// A purchase or sale of furniture.
struct Trade {
  enum Deal { bought = 1, sold = 2 };
  int type = 0;  // the number of the furniture in the catalogue
  Deal deal = bought;
  Money money = Money::gold;
  int count = 1;
};
using ReplyCallback = std::function<void(bool isAccepted)>;

/// Saves the shop. If another save is still waiting for its reply, the shop is saved after that reply.
/// `hasStoppedFurnishing` tells the server whether the player has left the furnishing mode.
void saveLayout(bool hasStoppedFurnishing = false);
/// Saves the shop with a purchase or sale. Does nothing if another save is still waiting for its reply.
void saveTrade(const Trade& trade, const ReplyCallback& onReplied);
bool isSavePending();
/// Whether the player's own shop is shown. False while any shop is being loaded.
bool isOwnShopShown();

/// Call this when the server has sent the player's shop. The last save of an earlier run may not have reached the
/// server. If the shop hasn't changed since, it opens with the layout of that save, which is then sent again.
void onShopReceived();
/// Sends the last save again if nobody knows whether the server has carried it out. Call this when the shop has
/// opened, and before it closes.
void resendUnconfirmedSave();

/// Handles the reply to a save. It contains the keys (the server's numbers) of new cabinets and stands.
void handleReply(const Reply& reply);

}  // namespace shopSave
