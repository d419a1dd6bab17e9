#pragma once

#include <cstdint>
#include <string>

#include "src/data/inventories/workRequests.h"

struct LicenseData;

/// Requests about the work that clerks are given in the style book.
namespace ZupSendDataStyleBook {

/// `style` is one of the licence's choices.
void callDataStyleBookOrder(const LicenseData& license, int clerk, int style);
void callDataStyleBookWorkList();
void callWorkDoneInstant(int work, int price);
void callWorkDo(int work);
/// For developers: adds to the beauty products.
void call_devaddbmitem(int item);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataUser {

/// The device tells it, in so many seconds.
void callSetPushclerkwork(int64_t seconds, const std::string& clerkName);

}  // namespace ZupSendDataUser
