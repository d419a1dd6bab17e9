#pragma once

#include "src/net/Reply.h"

/// Replies about the clerks of the current shop.
namespace ZupCallBackClerk {

void processForClerkList(const Reply& clerks);
void callBackClerkList(const Reply& reply);

}  // namespace ZupCallBackClerk
