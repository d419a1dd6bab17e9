#pragma once

#include <cstdint>
#include <vector>

struct LicenseData;
struct Price;

namespace licenceMessages {

// Messages that are opened by their number: PopupXmlOneButton::open(licenceMessages::cabinetFullForOrder)
enum Kind {
  cabinetFullForOrder = 8,  // so the player can't order beauty products
  cabinetFull = 9,          // so the player can't take a delivery
  // The next two stand for several messages with consecutive numbers. Each is the number of the first message
  noFurniture = 10,         // one message for each kind of furniture
  tooLittleFurniture = 20,  // one message for each service
};
// Numbers of messages that functions fill in
enum { savedDeliveries = 37, orderPlaced = 87, newService = 89, levelTooLow = 90 };
// Questions are numbered separately
enum { finishWorkQuestion = 28, orderQuestion = 88 };

/// PopupManager shows this message, and numbers its messages separately.
inline constexpr int tooFewProducts = 85;

/// A delivery that a friend has saved from being returned.
struct SavedDelivery {
  int cabinetKey;   // the server's number for the cabinet
  int furnitureId;  // the game's number for the same cabinet
};
/// Tells the player that a friend has saved these deliveries. The OK button puts them back into the cabinets.
void showSavedDeliveries(int64_t friendMemberNo, const std::vector<SavedDelivery>& deliveries);
/// Asks whether the player wants to pay for finishing a clerk's work at once.
void askToFinishWork(int workId, const Price& price);
void showRequiredLevel(const LicenseData& licence);

}  // namespace licenceMessages
