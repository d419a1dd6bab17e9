#pragma once

#include "src/net/Reply.h"

/// Replies about the work that clerks are given in the style book.
namespace ZupCallBackStyleBook {

/// Reads the work in the current shop. Once a list has contained any, later ones for the same shop are ignored.
void processForStyleBookWorkListNew(const Reply& works);

void callBackStyleBookOrder(const Reply& reply);
void callBackStyleBookWorkList(const Reply& reply);
void callBackWorkCollect(const Reply& reply);
void callBackWorkDoneInstant(const Reply& reply);

}  // namespace ZupCallBackStyleBook
