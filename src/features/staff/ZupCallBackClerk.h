#pragma once

#include "src/net/Reply.h"

/// Replies about who works in the shop that is shown.
class ZupCallBackClerk {
 public:
  static void processForClerkList(const Reply& clerks);
  static void callBackClerkList(const Reply& reply);
};

/// Replies about the clerks' clothes.
class ZupCallBackClerkDressShop {
 public:
  static void callBackBeautyClerkDressList(const Reply& reply);
  static void callBackBeautyClerkDressBuy(const Reply& reply);
};

/// Replies about hiring clerks and giving them other jobs.
class ZupCallBackEmployees {
 public:
  static void callBackEmployees(const Reply& reply);
  static void callBackClerkJobChange(const Reply& reply);
};
