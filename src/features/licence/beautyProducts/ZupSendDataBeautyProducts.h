#pragma once

struct BeautyMtrlData;

/// Requests about beauty products and the cabinets that they are delivered to.
namespace ZupSendDataBeautyProducts {

// After these two requests, taps on the cabinet are ignored until the reply has arrived
void callDataBeautyProductsOrder(int cabinetKey, const BeautyMtrlData& material, int count = 1);
/// Ends an order. `outcome` is a cabinetOrder::Outcome.
void callDataBeautyProductsgather(int cabinetKey, int outcome, int cash, int orderedAmount);
/// Puts a delivery that a friend has saved back into its cabinet.
void callDataSetReviveMtrlShelf(int cabinetKey, int furnitureId);

}  // namespace ZupSendDataBeautyProducts
