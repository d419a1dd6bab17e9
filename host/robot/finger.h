#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

class cUIButton;
class Node;

/// Taps and swipes as a player would, and finds out what can be tapped.
namespace finger {

void tap(Point point);
void swipe(Point from, Point to);
/// Taps the middle of a button.
void press(const Node& button);

using Buttons = std::vector<const cUIButton*>;
/// All visible buttons on a node. In most questions, the first one means yes and the last one no.
Buttons buttonsOf(const Node& node);
/// The message in front that waits for an answer, or null.
const Node* frontMessage();
Buttons buttonsOfFrontMessage();
/// The first visible label on a node with exactly this text, or null.
const Node* findLabel(const Node& node, const std::string& words);
/// Whether a visible label on a node contains these words.
bool containsText(const Node& node, const std::string& words);
using Nodes = std::vector<const Node*>;
/// The labels on a node that have exactly this text and can be touched now. The last one is in front.
Nodes labelsWithText(const Node& node, const std::string& words);
bool canBeTouched(const Node& node);
/// Whether a shop is being loaded. Until this is done, nothing can be touched.
bool isShopLoading();
/// Whether the game shows that something is still being loaded for the current screen.
bool isLoadingSymbolShown();

/// A person or a thing on the map: the tile where it is, and the point where it can be tapped.
struct Target {
  IntPoint tile;
  Point positionOnMap;
  bool canBeTapped = true;  // nothing in front of it would take the tap
};
void tap(const Target& target);
/// Whether a coin or a star is in front of the target. It has to be collected first.
bool isBehindEarnings(const Target& target);

using TargetFinder = std::optional<Target> (*)();
/// `what` is a word that follows "touch" in Tour.h. Returns null for any other word.
TargetFinder finderOf(const std::string& what);

}  // namespace finger
