#pragma once

#include "src/net/ZupSendData.h"

struct NpcData;

/// Requests that hire clerks and give them other jobs. `row` is the place in the list that the reply refreshes.
class ZupSendEmployees : public ZupSendData {
 public:
  static void callDataEmployees(const NpcData& npc, int row);
  /// Job 0 lets the clerk go.
  static void callDataClerkJobChange(int clerk, int job, int row);
};
