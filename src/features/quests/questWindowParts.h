#pragma once

#include <string>

#include "engine/Geometry.h"

class Label;
class Node;

/// Functions for all windows about quests.
namespace questWindowParts {

enum Side { left, right };
/// Adds the portrait of a character in a lower corner of the window, `height` points above the lower edge.
void addCharacter(Node& screen, int character, Side side, float height);
/// Writes a character's name on its plate. Does nothing if there is no plate.
void writeName(const std::string& name, Node* plate);
/// Adds a text that is broken into lines of this width.
Label* addWrappedText(Node& screen, const std::string& text, int fontSize, Color color, float width, Point position,
                      Point anchor = {0.5f, 0.5f});

/// The id of the icon for a kind of reward (QuestData::Reward) in a quest's layout script. Empty if it has no icon.
std::string rewardIconId(int type);
/// Describes a reward. `value` is the amount, or the number of the furniture. Empty if `type` is unknown.
std::string rewardText(int type, int value);

}  // namespace questWindowParts
