#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

class cUIButton;
class Node;

/// What a player's finger does, and what he finds for it to do.
namespace finger {

void tap(Point point);
/// Pushes what lies there, such as a list.
void swipe(Point from, Point to);
/// In its middle.
void press(const Node& button);

using Buttons = std::vector<const cUIButton*>;
/// All that are shown on a node: of a question the first says yes and the last no.
Buttons buttonsOf(const Node& node);
/// The uppermost that waits for an answer; null without one.
const Node* message();
Buttons buttonsOfMessage();
/// The first label shown on a node that says just this; null without one.
const Node* written(const Node& node, const std::string& words);
/// Whether a label shown on a node has these words in it.
bool mentions(const Node& node, const std::string& words);
using Nodes = std::vector<const Node*>;
/// The labels that say just this and can be touched now, the uppermost last.
Nodes saying(const Node& node, const std::string& words);
bool isInReach(const Node& node);
/// Whether a shop is on its way, and nothing can be touched before it.
bool isShopLoading();
/// Whether the game shows that something is still on its way to what is in front.
bool isMarkTurning();

/// What lies anywhere, and those who walk about: where they are, and where they are touched.
struct Target {
  IntPoint tile;
  Point onMap;
  bool isFree = true;  // nothing lies before it that would take the tap
};
void tap(const Target& target);
/// Gold or a star hangs before it, until it is taken.
bool isBehindEarnings(const Target& target);

using Find = std::optional<Target> (*)();
/// What Tour.h names; null for anything else.
Find finderOf(const std::string& what);

}  // namespace finger
