#pragma once

/// Which quests run in which of the player's slots.
namespace questSlots {

inline constexpr int count = 21;
inline constexpr int main = 1;  // the tutorial, then the main story
inline constexpr int lastStory = 3;
inline constexpr int firstExtra = 4;
inline constexpr int lastExtra = 18;
inline constexpr int event = 19;

constexpr bool isStory(int slot) { return slot >= main && slot <= lastStory; }
constexpr bool isExtra(int slot) { return slot >= firstExtra && slot <= lastExtra; }

// How chains are named: an extra one is its level * extraLevel + its line, an event's its line * eventLine + its
// period.
inline constexpr int extraLevel = 100;
inline constexpr int eventLine = 1000000;
inline constexpr int eventLevel = 4242;  // under which the table lists events

}  // namespace questSlots
