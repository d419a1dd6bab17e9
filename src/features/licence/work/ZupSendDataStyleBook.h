#pragma once

#include <cstdint>
#include <string>

#include "src/data/inventories/workRequests.h"

struct LicenseData;

/// Requests about the work that clerks are given in the style book.
namespace ZupSendDataStyleBook {

/// Gives a clerk work: to serve a number of customers with this licence. `choice` is the index of that number in
/// LicenseData::ServiceArray.
void callDataStyleBookOrder(const LicenseData& license, int clerkId, int choice);
/// Requests the list of the clerks' work.
void callDataStyleBookWorkList();
/// Pays for finishing some work at once. `price` is in cash.
void callWorkDoneInstant(int workId, int price);
/// Reports finished work. Not used, because the server learns of it when the player collects the pay.
void callWorkDo(int workId);
/// For developers: adds beauty products.
void call_devaddbmitem(int item);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataUser {

/// Requests a notification that the clerk has finished, to be shown after `seconds`.
void callSetPushclerkwork(int64_t seconds, const std::string& clerkName);

}  // namespace ZupSendDataUser
