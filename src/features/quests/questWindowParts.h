#pragma once

#include <string>

#include "engine/Geometry.h"

class Label;
class Node;

/// Functions that the windows about quests share.
namespace questWindowParts {

enum Side { left, right };
/// Adds the portrait of a character in a lower corner of the window, `height` points above the lower edge.
void addCharacter(Node& screen, int character, Side side, float height);
/// Writes a character's name on a name plate. Does nothing if `plate` is null.
void writeName(const std::string& name, Node* plate);
/// Adds a text, and breaks it into lines that are at most `width` points wide.
Label* addWrappedText(Node& screen, const std::string& text, int fontSize, Color color, float width, Point position,
                      Point anchor = {0.5f, 0.5f});

/// Returns the id of a reward's icon in the layout script of a quest's window. Empty if the reward has no icon.
/// `rewardType` is a QuestData::Reward.
std::string rewardIconId(int rewardType);
/// Describes a reward. `value` is the amount, or the number of the furniture. Empty if `rewardType` is unknown.
std::string rewardText(int rewardType, int value);

}  // namespace questWindowParts
