#pragma once

#include "src/net/Reply.h"

/// The replies about part-time jobs that friends do in one another's shops.
struct ZupCallBackTraining {
  static void callBackMyTrainingList(const Reply& reply);
  static void callBackTrainingBuy(const Reply& reply);
  /// Who has asked whom, of the player or of the friend who is visited. Work that is done is announced.
  static void callBackTrainingOrderList(const Reply& reply);
  static void callBackTrainingOrder(const Reply& reply);
  static void callBackTrainingRefuse(const Reply& reply);
  static void callBackTrainingAccept(const Reply& reply);
  /// The pay of who worked, and of who let him.
  static void callBackTrainingGreceipt(const Reply& reply);
  static void callBackTrainingComplete(const Reply& reply);
};
