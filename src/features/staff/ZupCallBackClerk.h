#pragma once

#include "src/net/Reply.h"

/// Replies about who works in the shop that is shown.
namespace ZupCallBackClerk {

void processForClerkList(const Reply& clerks);
void callBackClerkList(const Reply& reply);

}  // namespace ZupCallBackClerk
