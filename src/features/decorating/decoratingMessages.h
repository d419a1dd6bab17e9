#pragma once

#include <functional>

#include "src/data/Price.h"

class PopupTwoButton;
struct FurnitureData;

/// What the furniture shop and the furnishing mode ask and say.
namespace decoratingMessages {

/// For PopupManager.
enum Kind {
  noMoreOfThem = 10,
  levelTooLow = 11,
  lastDoor = 12,
  onItsWay = 17,
  smallerFirst = 41,
  orderInCabinet = 87,
  goldInStand = 88,
  liesEverywhere = 89,
  goldAtLastPiece = 90
};

// `onOk` does what was agreed to
PopupTwoButton* askToBuy(const FurnitureData& piece, const Price& price, const std::function<void()>& onOk);
/// A floor or wallpaper for the whole shop.
PopupTwoButton* askToBuyEverywhere(const FurnitureData& cover, const Price& price, const std::function<void()>& onOk);
PopupTwoButton* askToSell(const FurnitureData& piece, const Price& price, const std::function<void()>& onOk);
void askToExtendShop(const Price& price);

}  // namespace decoratingMessages
