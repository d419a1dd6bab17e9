#pragma once

struct BeautyMtrlData;

/// Requests about beauty products and the shelves they are delivered to.
namespace ZupSendDataBeautyProducts {

// Until the reply has come the shelf that it is for can't be chosen again
void callDataBeautyProductsOrder(int shelf, const BeautyMtrlData& material, int count = 1);
/// `kind` is 1 to finish now, 2 to take a delivery, 3 to have a returned one back, or given up when `cash` is 0.
void callDataBeautyProductsgather(int shelf, int kind, int cash, int material);
void callDataSetReviveMtrlShelf(int value, int furniture);

}  // namespace ZupSendDataBeautyProducts
