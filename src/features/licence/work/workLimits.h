#pragma once

#include <map>
#include <string>
#include <vector>

/// Says whether another clerk can work with a kind of licence. That depends on the shop's furniture, and on how many
/// clerks already use it. The messages about missing furniture are made from the same tables.
namespace workLimits {

struct Counts {
  /// The number of pieces for each furniture::Kind. Nail tables, beds and spas, which cover two tiles, count once.
  std::map<int, int> pieces;
  std::map<int, int> clerks;  // the number of clerks at work, for each kind of licence

  static Counts ofShop();
};

/// Returns the number of the message that says why no other clerk can work with that kind of licence. Returns 0 if
/// one can.
int obstacleMessage(int licenceKind, const Counts& counts);
/// The same reason in a few words, for a card. Empty if another clerk can work.
std::string shortageText(int licenceKind, const Counts& counts);

/// A message about missing furniture, in two lines. `kind` is its number.
struct Message {
  int kind;
  std::string firstLine, secondLine;
};
/// All messages whose numbers obstacleMessage() can return.
std::vector<Message> createMessages();

}  // namespace workLimits
