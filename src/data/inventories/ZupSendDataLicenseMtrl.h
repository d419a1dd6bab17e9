#pragma once

#include <vector>

/// Where the player gets a material from.
enum MSG_BUY_LMTRL { MSG_BUY_LMTRL_SHOP = 0, MSG_BUY_LMTRL_FOUND = 1, MSG_BUY_LMTRL_SALE = 2 };

/// Requests about the materials that licences are levelled up with.
namespace ZupSendDataLicenseMtrl {

/// A material that the player buys or has found.
struct ObtainedMaterial {
  int material = 0;
  int count = 1;
  MSG_BUY_LMTRL source = MSG_BUY_LMTRL_SHOP;
};

constexpr int noLicence = 0;  // the materials aren't for a particular licence
/// Tells the server which materials the player buys or has found. `licence` is the licence that needs them. If the
/// player taps again before the reply, nothing more is bought for the same licence. Another licence may need the same
/// materials, and gets its own.
void callLicenseMtrlBuy(const std::vector<ObtainedMaterial>& obtainedMaterials, int licence = noLicence);

}  // namespace ZupSendDataLicenseMtrl
