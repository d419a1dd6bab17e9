#pragma once

#include <string>

struct NpcData;

/// Requests that buy clerks and give them other jobs. `row` is the clerk's index in the list, and comes back with the
/// reply.
namespace ZupSendEmployees {

void callDataEmployees(const NpcData& npc, int row);
/// With job 0 the clerk stops working in the shop.
void callDataClerkJobChange(int clerk, int job, int row);

}  // namespace ZupSendEmployees

namespace ZupSendData {

/// Hires a friend.
void callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash);

}  // namespace ZupSendData

namespace ZupSendDataClerk {

void callClerkHire();

}  // namespace ZupSendDataClerk
