#pragma once

#include <string>

#include "src/net/ZupSendData.h"

struct InvenTrainingInfo;
struct TrainingRequest;

/// Requests about part-time jobs at friends' shops.
class ZupSendDataTraining : public ZupSendData {
 public:
  /// The jobs that the player has (type 1), or the user with that id (type 2).
  static void callDataMyTrainingList(int type, int userId);
  static void callDataTrainingBuy(int job);
  static void callDataTrainingOrderList(int userId);
  /// Asks the friend whose shop is shown. The reward is that of his grade, and double once after a message to him.
  static void callDataTrainingOrder(const InvenTrainingInfo& job);
  static void callDataTrainingAccept(int asker, const std::string& id);
  static void callDataTrainingRefuse(int asker, const std::string& id);
  /// The pay for work that is done: for who asked for it, and for who let him.
  static void callDataTrainingGreceipt(const TrainingRequest& sent);
  static void callDataTrainingComplete(const TrainingRequest& received);
  static void callDataTrainingOrderExpand();
};
