#pragma once

struct BeautyMtrlData;

/// Requests about beauty products and the shelves they are delivered to.
namespace ZupSendDataBeautyProducts {

// After these two requests, taps on the shelf are ignored until the reply has arrived
void callDataBeautyProductsOrder(int shelfKey, const BeautyMtrlData& material, int count = 1);
/// `outcome` is 1 to have an order delivered now, 2 to take a delivery, and 3 to buy a returned one back. If `cash`
/// is 0, 3 gives the order up.
void callDataBeautyProductsgather(int shelfKey, int outcome, int cash, int orderedAmount);
void callDataSetReviveMtrlShelf(int shelfKey, int furniture);

}  // namespace ZupSendDataBeautyProducts
