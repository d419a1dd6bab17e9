#pragma once

#include <map>
#include <string>
#include <vector>

/// What the shop needs before somebody can be sent to work, and for how many clerks there is room at once. The
/// messages about it are written from the same table.
namespace workLimits {

struct Counts {
  /// By furniture::Kind. Nail tables, beds and spas lie on two tiles: what the map keeps as two pieces is one place
  /// to work at, and one here.
  std::map<int, int> pieces;
  std::map<int, int> clerks;  // at work, by the kind of their licence

  static Counts ofShop();
};

/// Why nobody else can work with a licence of that kind: the number of the message. 0 when somebody can.
int obstacle(int licenceKind, const Counts& counts);
/// The same in a few words, for a card; none when somebody can.
std::string shortage(int licenceKind, const Counts& counts);

struct Message {
  int kind;
  std::string first, second;
};
std::vector<Message> messages();

}  // namespace workLimits
