#pragma once

struct BeautyMtrlData;

/// Requests about beauty products and the cabinets that they are delivered to.
namespace ZupSendDataBeautyProducts {

/// Orders beauty products for a cabinet. Taps on the cabinet are ignored until the reply has arrived.
void callDataBeautyProductsOrder(int cabinetKey, const BeautyMtrlData& products);
/// Ends an order. `outcome` is a cabinetOrder::Outcome, and `cash` the price that the player pays. Taps on the
/// cabinet are ignored until the reply has arrived.
void callDataBeautyProductsgather(int cabinetKey, int outcome, int cash, int orderedAmount);
/// Puts a delivery that a friend has saved from being returned back into its cabinet. `cabinetKey` is the server's
/// number for the cabinet, and `furnitureId` the game's number for the same cabinet.
void callDataSetReviveMtrlShelf(int cabinetKey, int furnitureId);

}  // namespace ZupSendDataBeautyProducts
