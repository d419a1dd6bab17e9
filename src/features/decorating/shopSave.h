#pragma once

#include <functional>

#include "src/app/Money.h"

class Reply;

/// Tells the server how the player's shop stands, and with it what he trades in furniture. The server charges and
/// pays; what it refuses has not happened.
namespace shopSave {

struct Trade {
  enum Deal { bought = 1, sold = 2 };
  int item = 0;  // its number in the catalogue
  Deal deal = bought;
  Money money = Money::gold;
  int count = 1;
};
using Answered = std::function<void(bool isAgreed)>;

/// A shop that changes while another save is under way is told once that has been answered.
void send(bool isLeaving = false);
/// Nothing else can be traded until the answer has come.
void send(const Trade& trade, const Answered& answered);
bool isUnderWay();
/// Not while a friend's is shown, or any is being opened.
bool isOwnShopThere();

/// The server has told how the player's shop stands. Where an earlier run's save never got there, and nothing has
/// changed since, it opens as he had left it, and that is saved again.
void shopIsTold();
/// When the shop has opened, and before it closes: nobody knows whether the last one was carried out.
void sendWhatIsInDoubt();

/// Cabinets and stands that were new have keys now.
void answer(const Reply& reply);

}  // namespace shopSave
