#pragma once

#include <vector>

/// How the player gets a material: for the usual price, by sweeping up rubbish, or for today's lower price.
enum MSG_BUY_LMTRL { MSG_BUY_LMTRL_SHOP = 0, MSG_BUY_LMTRL_FOUND = 1, MSG_BUY_LMTRL_SALE = 2 };

/// Requests about the materials that licences are levelled up with.
namespace ZupSendDataLicenseMtrl {

/// A material that the player buys or has found.
struct ObtainedMaterial {
  int material = 0;  // number in the table of materials
  int count = 1;
  MSG_BUY_LMTRL source = MSG_BUY_LMTRL_SHOP;
};

constexpr int noLicence = 0;  // the materials aren't for a particular licence
/// Tells the server which materials the player buys or has found. `licence` is the number of the licence that needs
/// them. Another purchase for the same licence is ignored until the reply arrives, because the player may have tapped
/// twice by mistake.
void callLicenseMtrlBuy(const std::vector<ObtainedMaterial>& obtainedMaterials, int licence = noLicence);

}  // namespace ZupSendDataLicenseMtrl
