#pragma once

#include "src/net/Reply.h"

/// Replies about the clerks of the current shop.
namespace ZupCallBackClerk {

/// Replaces the clerks of the shop that is shown with those in this list.
void processForClerkList(const Reply& clerks);
/// Called with the player's own clerks. Lets them come into the shop.
void callBackClerkList(const Reply& reply);

}  // namespace ZupCallBackClerk
