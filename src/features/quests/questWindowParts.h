#pragma once

#include <string>

#include "engine/Geometry.h"

class Label;
class Node;

/// Functions for all windows about quests.
namespace questWindowParts {

enum Side { left, right };
/// Adds a character in a lower corner of the window, `height` points above the lower edge.
void addCharacter(Node& screen, int character, Side side, float height);
/// Writes a character's name on its plate. Does nothing if there is no plate.
void writeName(const std::string& name, Node* plate);
/// Adds a text that is broken into lines of this width.
Label* addWrappedText(Node& screen, const std::string& text, int fontSize, Color color, float width, Point at,
                      Point anchor = {0.5f, 0.5f});

/// The element of a quest's window that shows a kind of reward (QuestData::Reward). Empty if there is none.
std::string rewardIconId(int type);
/// Describes a reward. Empty if the kind is unknown.
std::string rewardText(int type, int value);

}  // namespace questWindowParts
