#pragma once

#include <string>

struct NpcData;

/// Requests that buy clerks and give them other jobs. `cardIndex` is the index of the clerk's card in the list.
/// The reply contains it again.
namespace ZupSendEmployees {

/// Buys a clerk from the table of clerks for hire.
void callDataEmployees(const NpcData& npc, int cardIndex);
/// Gives a clerk who was bought a job in the shop. With job 0 the clerk stops working there.
void callDataClerkJobChange(int clerkId, int job, int cardIndex);

}  // namespace ZupSendEmployees

namespace ZupSendData {

/// Hires a friend, not one of the clerks for sale. The game doesn't offer this now.
void callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash);

}  // namespace ZupSendData

namespace ZupSendDataClerk {

/// Buys the clerk with the number 2 for cash. The game doesn't use it: callDataEmployees() buys any clerk.
void callClerkHire();

}  // namespace ZupSendDataClerk
