#pragma once

#include <vector>

/// How a material is come by.
enum MSG_BUY_LMTRL { MSG_BUY_LMTRL_SHOP = 0, MSG_BUY_LMTRL_FOUND = 1, MSG_BUY_LMTRL_SALE = 2 };

/// Requests about the materials that licences are levelled up with.
namespace ZupSendDataLicenseMtrl {

struct Unit {
  int material = 0;
  int count = 1;
  MSG_BUY_LMTRL kind = MSG_BUY_LMTRL_SHOP;
};

constexpr int forNone = 0;  // as they lay in the shop
/// Two licences may miss the same: each gets its own.
void callLicenseMtrlBuy(const std::vector<Unit>& units, int licence = forNone);

}  // namespace ZupSendDataLicenseMtrl
