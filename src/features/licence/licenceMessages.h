#pragma once

/// What the style book and the shelves of beauty products ask and say.
namespace licenceMessages {

// By their numbers: PopupXmlOneButton::open(licenceMessages::shelfFullForOrder)
enum Kind {
  shelfFullForOrder = 8,
  shelfFull = 9,
  orderRefused = 86,
  // ... and these with the service added: 0 cut, 1 shampoo and dye, 2 perm, 3 nail art, 4 make-up, 5 massage,
  // 6 tanning, 7 foot care, 8 spa, 9 henna
  noFurniture = 10,
  tooLittleFurniture = 20,
};
// ... and what others fill in
enum { ordered = 87, aboutOrder = 88, newService = 89 };

/// A friend has taken in what was about to go back from that shelf.
void showReturnedMaterials(int shelf, int furniture);
/// The other way round: `friendId` has materials that are about to go back.
void askToRestoreMaterials(int friendId);

}  // namespace licenceMessages
