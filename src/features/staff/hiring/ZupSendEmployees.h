#pragma once

#include <string>

struct NpcData;

/// Requests that buy clerks and give them other jobs. `cardIndex` is the index of the clerk's card on the staff
/// screen, or -1. The server sends it back, but nothing uses it.
namespace ZupSendEmployees {

/// Buys a clerk from the table of clerks for hire.
void callDataEmployees(const NpcData& npc, int cardIndex);
/// Hires a clerk whom the player has already bought, changes the clerk's job, or dismisses the clerk. `job` is a
/// people::Job, and noJob dismisses the clerk.
void callDataClerkJobChange(int clerkId, int job, int cardIndex);

}  // namespace ZupSendEmployees

namespace ZupSendData {

/// Hires a friend as a clerk. No part of the game uses this function.
void callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash);

}  // namespace ZupSendData

namespace ZupSendDataClerk {

/// Buys the clerk with the id 2 for cash. No part of the game uses this function: callDataEmployees() buys any clerk.
void callClerkHire();

}  // namespace ZupSendDataClerk
