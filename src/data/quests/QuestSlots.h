#pragma once

/// The player has up to 19 quests at the same time, one in each slot. These are the numbers of the slots.
namespace questSlots {

inline constexpr int count = 21;     // slots 20 and 21 exist, but nothing begins a quest there
inline constexpr int main = 1;       // the tutorial, then the main story
inline constexpr int lastStory = 3;  // the slots after `main` have stories of friends
// Extra quests belong to no story. Their chains begin when the player reaches certain levels.
inline constexpr int firstExtra = 4;
inline constexpr int lastExtra = 18;
inline constexpr int event = 19;  // quests that are only available for some weeks

/// The chain number of all quests that belong to a story.
inline constexpr int storyChain = 0;
/// The number of the first quest in each chain.
inline constexpr int firstQuest = 1;

constexpr bool isStory(int slot) { return slot >= main && slot <= lastStory; }
constexpr bool isExtra(int slot) { return slot >= firstExtra && slot <= lastExtra; }

// How the number of a chain is made: `level * extraLevelFactor + line` for an extra chain, and
// `line * eventLineFactor + period` for an event. `line` distinguishes the chains of one level, and `period` the
// events that follow each other.
inline constexpr int extraLevelFactor = 100;
inline constexpr int eventLineFactor = 1000000;
inline constexpr int eventTableLevel = 4242;  // the column "lev" of all events in their table; no player's level

}  // namespace questSlots
