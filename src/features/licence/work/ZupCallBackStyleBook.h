#pragma once

#include "src/net/Reply.h"

/// Replies about the work that clerks are given in the style book.
namespace ZupCallBackStyleBook {

/// Reads the list of the clerks' work. Ignores the list if the game already knows some work of this shop.
void processForStyleBookWorkListNew(const Reply& workList);

/// The server has accepted or refused new work for a clerk.
void callBackStyleBookOrder(const Reply& reply);
/// The list of the clerks' unfinished or unpaid work.
void callBackStyleBookWorkList(const Reply& reply);
/// The server has replied to a tap on the gold or the experience that some work has earned.
void callBackWorkCollect(const Reply& reply);
/// The server has replied to the player's payment for finishing some work at once.
void callBackWorkDoneInstant(const Reply& reply);

}  // namespace ZupCallBackStyleBook
