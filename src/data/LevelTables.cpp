#include "src/data/LevelTables.h"

#include <algorithm>
#include <array>
#include <span>

namespace {

constexpr int lastLevel = 60;

/// A value that applies from `level` on, until the next LevelStep.
struct LevelStep {
  int level;
  int value;
};

int valueAtLevel(int level, std::span<const LevelStep> steps) {
  int value = 0;
  for (const LevelStep& step : steps)
    if (step.level <= level) value = step.value;
  return value;
}

template <size_t size>
int entryOrNearest(const std::array<int, size>& table, int index) {
  return table[std::clamp<int>(index, 0, size - 1)];
}

// Action points (AP) are added at the end of each period. A period adds one point for each `millisecondsPerPoint`
// that it contains. The index of that table is the player's level.
constexpr LevelStep apLimits[] = {{1, 400},   {2, 700},   {5, 1150},  {8, 1500},  {10, 1700},
                                  {15, 2350}, {20, 2600}, {25, 2850}, {30, 3700}, {35, 4000},
                                  {40, 4300}, {45, 4600}, {50, 5700}, {55, 6050}, {60, 6400}};
constexpr LevelStep apPeriodMilliseconds[] = {{0, 9999999}, {1, 600000}, {2, 120000}, {3, 180000},
                                              {4, 240000},  {5, 300000}, {6, 600000}};
constexpr std::array millisecondsPerPoint = {
    0,    14421, 11539, 10285, 9261, 7786, 7081, 6553, 6039, 5598, 5214, 4847, 4553, 4269, 4018, 3793,
    3715, 3524,  3339,  3162,  3012, 2962, 2824, 2697, 2656, 2539, 2428, 2394, 2296, 2202, 2174, 2088,
    2062, 1983,  1907,  1884,  1815, 1794, 1730, 1710, 1650, 1632, 1576, 1559, 1507, 1490, 1442, 1426,
    1381, 1367,  1324,  1310,  1270, 1257, 1219, 1207, 1195, 1160, 1148, 1115, 1104};
static_assert(millisecondsPerPoint.size() == lastLevel + 1);

// At each of these levels, the shop may have one more sewing machine, mannequin and so on.
constexpr std::array machineLevels = {1, 2, 5, 8, 15, 30, 50};
constexpr std::array mannequinLevels = {1, 3, 7, 13, 25, 37, 48};
constexpr std::array dressRoomLevels = {1, 3, 9, 24, 39};
constexpr std::array hangerLevels = {1, 2, 5, 10, 15, 30, 50};
constexpr std::array clerkLevels = {2, 5, 8, 10, 15, 30, 42, 50};

int countLevelsUpTo(int level, std::span<const int> levels) {
  return static_cast<int>(std::ranges::count_if(levels, [level](int levelInList) { return levelInList <= level; }));
}

/// Returns the friendship points for an order of clothes. There is a row for each type of order. An order that is
/// paid with cash gets the points of the next row. The column is `step`, from 0 to 2.
int friendshipPointsForOrder(int row, int step) {
  constexpr int rewards[][3] = {{4, 5, 6}, {8, 10, 12}, {12, 15, 18}, {16, 20, 24}, {20, 24, 30}};
  return rewards[row][std::clamp(step, 0, 2)];
}

bool isOrderType(int type) { return type >= 1 && type <= 4; }

}  // namespace

int LevelTables::getAPLimit(int level) { return level < 1 ? 0 : 100; }

int LevelTables::getTotalAPLimitWithLevel(int level) { return valueAtLevel(level, apLimits); }

int LevelTables::getAddAPWaitTime(int level) { return valueAtLevel(std::max(level, 0), apPeriodMilliseconds); }

int LevelTables::getAddAPinterval(int level) { return entryOrNearest(millisecondsPerPoint, level); }

int LevelTables::getMachineLimit(int level) { return countLevelsUpTo(level, machineLevels); }

int LevelTables::getMannequinLimit(int level) { return countLevelsUpTo(level, mannequinLevels); }

int LevelTables::getDressRoomLimit(int level) { return countLevelsUpTo(level, dressRoomLevels); }

int LevelTables::getHangerLimit(int level) { return countLevelsUpTo(level, hangerLevels); }

int LevelTables::getLevelMachine(int ownedCount) { return entryOrNearest(machineLevels, ownedCount); }

int LevelTables::getLevelMannequin(int ownedCount) { return entryOrNearest(mannequinLevels, ownedCount); }

int LevelTables::getLevelDressRoom(int ownedCount) { return entryOrNearest(dressRoomLevels, ownedCount); }

int LevelTables::getLevelHanger(int ownedCount) { return entryOrNearest(hangerLevels, ownedCount); }

int LevelTables::getLevelUpPopupState(int level) {
  if (level <= 1) return 0;
  const std::pair<LevelUpContent, std::span<const int>> contents[] = {{clerkSlot, clerkLevels},
                                                                      {mannequinSlot, mannequinLevels},
                                                                      {dressRoomSlot, dressRoomLevels},
                                                                      {machineSlot, machineLevels},
                                                                      {hangerSlot, hangerLevels}};
  int flags = 0;
  for (const auto& [content, levels] : contents)
    if (std::ranges::find(levels, level) != levels.end()) flags |= newItemsPanel | content;
  return flags ? flags : plainPanel;
}

// The dress-up game (DPGame), in which the player chooses clothes for customers

int LevelTables::getDPGameLevelExpTable(int level) {
  return entryOrNearest(std::array{0, 3, 14, 24, 32, 39, 47, 54, 63, 71, 81}, level);
}

int LevelTables::getDPGameRewardExp(int level) { return level < 1 ? 0 : 400 + 80 * (std::min(level, 10) - 1); }

int LevelTables::getDPGameRewardGold(int level) { return getDPGameRewardExp(level) / 2; }

// Friendships (viral) and clothes orders (OrderManage)

int LevelTables::getViralFriendLevel(int friendshipPoints) { return std::clamp(friendshipPoints / 100 + 1, 1, 4); }

const char* LevelTables::getViralFriendLevelName(int friendshipPoints) {
  constexpr const char* names[] = {"이웃", "그냥 친구", "친한 친구", "절친한 친구"};
  return names[getViralFriendLevel(friendshipPoints) - 1];
}

int LevelTables::getOrderManageViral(int type, int step) {
  return isOrderType(type) ? friendshipPointsForOrder(type - 1, step) : 0;
}

int LevelTables::getOrderManageCashViral(int type, int step) {
  return isOrderType(type) ? friendshipPointsForOrder(type, step) : 0;
}

int LevelTables::getOrderManageTime(int type) { return type >= 0 && type <= 2 ? 4 * (type + 1) : 0; }
