#pragma once

#include "src/net/Reply.h"

/// Replies about the work that clerks are given in the style book.
namespace ZupCallBackStyleBook {

/// Reads the work in the current shop. Once a list has contained any, later ones for the same shop are ignored.
void processForStyleBookWorkListNew(const Reply& works);

/// The server has accepted or refused new work for a clerk.
void callBackStyleBookOrder(const Reply& reply);
void callBackStyleBookWorkList(const Reply& reply);
/// The server has replied to a tap on the gold or the experience that some work has earned.
void callBackWorkCollect(const Reply& reply);
/// The player has paid for finishing some work at once.
void callBackWorkDoneInstant(const Reply& reply);

}  // namespace ZupCallBackStyleBook
