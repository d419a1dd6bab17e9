#pragma once

#include "engine/Value.h"

/// Requests about the materials for clothes, and the clothes on the hangers. The game has no screen for making
/// clothes, so it only uses callHangerStackLoad().
namespace ZupSendData {

void callMaterialPurchase(const Value::List& materials);
/// Requests materials that cost nothing. `materials` contains pairs of a material and its amount. `type` is the
/// server's number for the reason why the player gets them.
void callMaterialFree(const Value::List& materials, int type);
/// Like callMaterialFree(), for the materials of the daily bonus.
void callMaterialFreeDaily(const Value::List& materials);
/// Requests the list of the clothes on the hangers.
void callHangerStackLoad();
/// Saves changes to several clothes with one request.
void callBatchClothesSet(const Value::List& clothes);

}  // namespace ZupSendData
