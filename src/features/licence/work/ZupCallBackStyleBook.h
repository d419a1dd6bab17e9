#pragma once

#include "src/net/Reply.h"

/// Replies about the work that clerks are given in the style book.
namespace ZupCallBackStyleBook {

/// The work of the shop that is shown; taken once for each.
void processForStyleBookWorkListNew(const Reply& works);

void callBackStyleBookOrder(const Reply& reply);
void callBackStyleBookWorkList(const Reply& reply);
void callBackWorkCollect(const Reply& reply);
void callBackWorkDoneInstant(const Reply& reply);

}  // namespace ZupCallBackStyleBook
