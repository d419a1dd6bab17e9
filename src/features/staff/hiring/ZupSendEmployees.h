#pragma once

#include <string>

struct NpcData;

/// Requests that buy clerks and give them other jobs. `cardIndex` is the index of the clerk's card in the list.
/// The reply contains it again.
namespace ZupSendEmployees {

void callDataEmployees(const NpcData& npc, int cardIndex);
/// With job 0 the clerk stops working in the shop.
void callDataClerkJobChange(int clerkId, int job, int cardIndex);

}  // namespace ZupSendEmployees

namespace ZupSendData {

/// Hires a friend.
void callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash);

}  // namespace ZupSendData

namespace ZupSendDataClerk {

void callClerkHire();

}  // namespace ZupSendDataClerk
