#pragma once

#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

/// Requests about part-time jobs at friends' shops.
class ZupSendDataTraining : public ZupSendData {
 public:
  static void callDataTrainingOrderList(int userId) {
    Request("trainingorderlist").num(userId).echoData().send(Procedure::social);
  }
};
