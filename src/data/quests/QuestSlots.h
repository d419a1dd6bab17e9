#pragma once

/// The player has up to 19 quests at the same time, one in each slot. These are the numbers of the slots.
namespace questSlots {

inline constexpr int count = 21;     // the server accepts 21 slots, but 20 and 21 are never used
inline constexpr int main = 1;       // the tutorial, then the main story
inline constexpr int lastStory = 3;  // slots 2 and 3 have the stories of other characters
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

// The number of an extra chain is `level * extraLevelFactor + line`. `level` is the player's level at which the chain
// begins, and `line` distinguishes the chains that begin at the same level.
// The number of an event's chain is `line * eventLineFactor + period`. Each new event has a higher `period`.
// `line` would distinguish events that run at the same time, but there is only one.
inline constexpr int extraLevelFactor = 100;
inline constexpr int eventLineFactor = 1000000;
/// In the table of events, the column "lev" always contains this number. It isn't a level of the player.
inline constexpr int eventTableLevel = 4242;

}  // namespace questSlots
