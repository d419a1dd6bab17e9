#pragma once

#include <cstdint>
#include <string>

#include "src/data/inventories/workRequests.h"

struct LicenseData;

/// Requests about the work that clerks are given in the style book.
namespace ZupSendDataStyleBook {

/// `choice` is the index of the player's choice in LicenseData::ServiceArray.
void callDataStyleBookOrder(const LicenseData& license, int clerkId, int choice);
void callDataStyleBookWorkList();
void callWorkDoneInstant(int workId, int price);
void callWorkDo(int workId);
/// For developers: adds to the beauty products.
void call_devaddbmitem(int item);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataUser {

/// Requests a notification that the clerk has finished, to be shown after `seconds`.
void callSetPushclerkwork(int64_t seconds, const std::string& clerkName);

}  // namespace ZupSendDataUser
