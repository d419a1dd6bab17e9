#pragma once

#include <map>
#include <string>
#include <vector>

/// Says whether one more clerk can begin a service, such as haircuts. That depends on the shop's furniture, and on
/// how many clerks already work at it. Also creates the messages about missing furniture.
namespace workLimits {

struct Counts {
  /// The number of pieces for each furniture::Kind. A piece that covers two tiles counts once.
  std::map<int, int> pieces;
  std::map<int, int> clerks;  // the number of clerks at work, for each kind of licence

  static Counts ofShop();
};

/// If furniture is missing for one more clerk, returns the number of the message that says so. Otherwise returns 0.
int missingFurnitureMessage(int licenceKind, const Counts& counts);
/// Says in a few words which furniture is missing for one more clerk. Empty if none is missing.
std::string missingFurnitureText(int licenceKind, const Counts& counts);

/// A message about missing furniture, in two lines. `kind` is its number.
struct Message {
  int kind;
  std::string firstLine, secondLine;
};
/// All messages whose numbers missingFurnitureMessage() can return.
std::vector<Message> createMessages();

}  // namespace workLimits
