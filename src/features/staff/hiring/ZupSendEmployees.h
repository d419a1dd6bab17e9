#pragma once

#include <string>

struct NpcData;

/// Requests that hire clerks and give them other jobs. `row`, the clerk's place in the list, returns with the reply.
namespace ZupSendEmployees {

void callDataEmployees(const NpcData& npc, int row);
/// Job 0 lets the clerk go.
void callDataClerkJobChange(int clerk, int job, int row);

}  // namespace ZupSendEmployees

namespace ZupSendData {

/// Hires a friend.
void callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash);

}  // namespace ZupSendData

namespace ZupSendDataClerk {

void callClerkHire();

}  // namespace ZupSendDataClerk
