#pragma once

struct BeautyMtrlData;

/// Requests about beauty products and the shelves they are delivered to.
namespace ZupSendDataBeautyProducts {

// After these two requests, taps on the shelf are ignored until the reply has arrived
void callDataBeautyProductsOrder(int shelf, const BeautyMtrlData& material, int count = 1);
/// `kind` is 1 to have an order delivered now, 2 to take a delivery, and 3 to buy a returned one back. If `cash` is
/// 0, 3 gives the order up.
void callDataBeautyProductsgather(int shelf, int kind, int cash, int material);
void callDataSetReviveMtrlShelf(int value, int furniture);

}  // namespace ZupSendDataBeautyProducts
