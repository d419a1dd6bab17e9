#pragma once

#include "engine/Value.h"

/// Requests about the materials for clothes, and the clothes on the hangers.
namespace ZupSendData {

void callMaterialPurchase(const Value::List& materials);
/// `materials` contains pairs of a material and its amount.
void callMaterialFree(const Value::List& materials, int type);
void callMaterialFreeDaily(const Value::List& materials);
/// Requests the clothes on the hangers.
void callHangerStackLoad();
void callBatchClothesSet(const Value::List& clothes);

}  // namespace ZupSendData
