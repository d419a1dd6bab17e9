#pragma once

#include <cstdint>
#include <string>

#include "src/data/inventories/workRequests.h"

struct LicenseData;

/// Requests about the work that clerks are given in the style book.
namespace ZupSendDataStyleBook {

/// Gives a clerk work: to serve some customers with this licence. `customerCountIndex` is the index of the number of
/// customers in LicenseData::ServiceArray.
void callDataStyleBookOrder(const LicenseData& license, int clerkId, int customerCountIndex);
/// Requests the list of the clerks' work.
void callDataStyleBookWorkList();
/// Pays for finishing some work at once. `price` is in cash.
void callWorkDoneInstant(int workId, int price);
/// Reports that some work is finished. Not used, because the server finds out when the player collects the pay.
void callWorkDo(int workId);
/// Not used. Asks the server for beauty products without paying, for tests by developers.
void call_devaddbmitem(int item);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataUser {

/// Asks the server to send a push notification after `seconds`, which says that the clerk has finished.
void callSetPushclerkwork(int64_t seconds, const std::string& clerkName);

}  // namespace ZupSendDataUser
