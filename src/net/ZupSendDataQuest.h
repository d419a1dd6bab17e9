#pragma once

#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

/// Requests about quests and daily bonuses.
class ZupSendDataQuest : public ZupSendData {
 public:
  static void callGameJoinDays() { Request("dailycnt").id().send(Procedure::quest); }
};
