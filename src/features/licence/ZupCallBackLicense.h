#pragma once

#include "src/net/Reply.h"

/// Replies about licences and the rewards for complete sets of them.
class ZupCallBackLicense {
 public:
  /// The licences of the shop that is shown, as [[number, level]].
  static void processForLicenseList(const Reply& licences);

  static void callBackLicenseList(const Reply& reply);
  static void callBackLicenseLearn(const Reply& reply);
  static void callBackLicenseLevelup(const Reply& reply);
  static void callBackLicenseReward(const Reply& reply);
  static void callBackSetRewardExtra(const Reply& reply);
  static void callBackRewardSetList(const Reply& reply);
  static void callBackBaseLicenseMaterial(const Reply& reply);
};

/// Replies about the materials that licences are levelled up with.
class ZupCallBackLicenseMtrl {
 public:
  static void callBackLicenseMtrlList(const Reply& reply);
  static void callBackLicenseMtrlBuy(const Reply& reply);
  static void callBackTodayLicenseMtrl(const Reply& reply);
};
