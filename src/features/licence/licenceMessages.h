#pragma once

#include <cstdint>
#include <vector>

struct LicenseData;
struct Price;

/// What the style book and the shelves of beauty products ask and say.
namespace licenceMessages {

// By their numbers: PopupXmlOneButton::open(licenceMessages::shelfFullForOrder)
enum Kind {
  shelfFullForOrder = 8,
  shelfFull = 9,
  // A piece or a service is added to these: workLimits.h says which, and when.
  noFurniture = 10,
  tooLittleFurniture = 20,
};
// ... and what others fill in
enum { ordered = 87, aboutOrder = 88, newService = 89, notYet = 90 };

/// One of the numbered messages of PopupManager.
inline constexpr int materialsShort = 85;

struct KeptDelivery {
  int shelf;
  int furniture;
};
/// That friend has taken in what was about to go back from those shelves.
void showReturnedMaterials(int64_t member, const std::vector<KeptDelivery>& deliveries);
/// A clerk's, at once.
void askToFinishWork(int work, const Price& price);
/// From which level on it can be learnt.
void showLevel(const LicenseData& licence);

}  // namespace licenceMessages
