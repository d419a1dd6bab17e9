#pragma once

#include <functional>

#include "src/data/Price.h"

class PopupTwoButton;
struct FurnitureData;

/// The messages and questions of the furniture shop and of the furnishing mode.
namespace decoratingMessages {

/// The numbers of messages that PopupManager shows.
enum Kind {
  limitReached = 10,
  levelTooLow = 11,
  lastDoorMustStay = 12,
  stillLoading = 17,
  shopGrowsAtLevel = 21,  // never shown, like the next four
  moreHangersAtLevel = 27,
  moreDressRoomsAtLevel = 28,
  moreMannequinsAtLevel = 29,
  moreMachinesAtLevel = 30,
  smallerExtensionFirst = 41,
  cityNeededForExtension = 42,  // never shown, like the next three
  extensionNeedsLevel = 45,
  tooManyOfKind = 78,
  needsSewingMachineAndHanger = 79,
  orderInCabinet = 87,          // must be collected before the cabinet is put into storage
  goldInStand = 88,             // must be collected before the stand is put into storage
  alreadyCoversWholeShop = 89,  // the whole shop already has the chosen floor or wallpaper
  uncollectedWorkGold = 90      // must be collected before the piece is put into storage
};

// Questions. `onOk` is called when the player agrees
PopupTwoButton* askToBuy(const FurnitureData& piece, const Price& price, const std::function<void()>& onOk);
/// For a floor or wallpaper that will cover the whole shop.
PopupTwoButton* askToBuyForWholeShop(const FurnitureData& floorOrWallpaper, const Price& price,
                                     const std::function<void()>& onOk);
PopupTwoButton* askToSell(const FurnitureData& piece, const Price& price, const std::function<void()>& onOk);
void askToExtendShop(const Price& price);

}  // namespace decoratingMessages
