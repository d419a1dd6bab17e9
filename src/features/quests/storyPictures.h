#pragma once

#include <string>

#include "engine/Geometry.h"

class Label;
class Node;

/// What the windows of quests have in common.
namespace storyPictures {

enum Side { left, right };
/// Puts somebody of the stories into a corner of the window, so high above its lower edge.
void addTeller(Node& screen, int character, Side side, float height = 0);
/// Where there is a plate.
void write(const std::string& name, Node* plate);
/// A text that goes on in the next line where it is too wide.
Label* addLines(Node& screen, const std::string& text, int fontSize, Color color, float width, Point at,
                Point anchor = {0.5f, 0.5f});

/// By the kind of a reward (QuestData::Reward). The element of a quest's window; "" for those without one.
std::string rewardIcon(int type);
/// "" when there is no such reward.
std::string rewardText(int type, int value);

}  // namespace storyPictures
