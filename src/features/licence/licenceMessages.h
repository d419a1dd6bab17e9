#pragma once

#include <cstdint>
#include <vector>

struct LicenseData;
struct Price;

/// The messages and questions of the style book and of the cabinets for beauty products.
namespace licenceMessages {

// Messages that are opened by their number: PopupXmlOneButton::open(licenceMessages::cabinetFullForOrder)
enum Kind {
  cabinetFullForOrder = 8,
  cabinetFull = 9,
  // The first numbers of two groups. workLimits::obstacle() adds the index of the furniture or of the service.
  noFurniture = 10,
  tooLittleFurniture = 20,
};
// Numbers of messages whose texts are only written when they are opened
enum { keptDeliveries = 37, orderPlaced = 87, newService = 89, levelTooLow = 90 };
// Questions are numbered separately
enum { finishWorkQuestion = 28, orderQuestion = 88 };

/// A message of PopupManager: there are too few beauty products.
inline constexpr int tooFewProducts = 85;

struct KeptDelivery {
  int cabinetKey;
  int furnitureId;
};
/// Tells the player that a friend has accepted deliveries that would have been returned. OK puts them back on the
/// player's cabinets.
void showKeptDeliveries(int64_t memberNo, const std::vector<KeptDelivery>& deliveries);
/// Asks whether the player wants to pay for finishing a clerk's work at once.
void askToFinishWork(int workId, const Price& price);
/// Tells the player from which level on a licence can be learnt.
void showRequiredLevel(const LicenseData& licence);

}  // namespace licenceMessages
