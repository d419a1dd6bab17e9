#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <limits>
#include <vector>

/// Returns the CPU time of this thread for `work`, in seconds. Other programs hardly influence it.
double cpuSecondsFor(const std::function<void()>& work);
/// Like cpuSecondsFor(), but for all threads of the process. For work that is partly done in the background.
double cpuSecondsOfAllThreadsFor(const std::function<void()>& work);

/// Returns the time for `ours` divided by the time for `theirs`, which is the simplest code with the same result.
/// Both run alternately, `turns` times. The shortest time of each counts, because disturbances only make it longer.
double timeRatio(int turns, const std::function<void()>& ours, const std::function<void()>& theirs,
                 double (*cpuSecondsOf)(const std::function<void()>&) = cpuSecondsFor);

/// The result of a measurement that has failed, for example because `ours` and `theirs` have different results. As it
/// is not a number, it is never within the limit.
constexpr double failedMeasurement = std::numeric_limits<double>::quiet_NaN();

size_t allocationsIn(const std::function<void()>& work);

/// Returns the pixels of the window, to compare what was drawn.
std::vector<uint8_t> shownPixels();

constexpr int framesPerSecond = 60;

// The measurements that main.cpp lists. Each runs in a process of its own.
namespace measure {

double frame();
double frameOfTinyPictures();
double frameAllocations();
double hudAllocations();
double pathfinding();
double crowdUpdate();
double longestCrowdUpdate();
double crowdDrawnBySoftware();
double crowdDrawnByGraphicsCard();
double longestFrameBySoftware();
double longestFrameByGraphicsCard();
double drawCallsPerPicture();
double drawing();
double tappedFurniture();
double firstVisit();
double message();
double screen();
double staff();
double startToTitle();
double titleToShop();
double longestFrameToShop();
double wardrobeOpening();
double longestWardrobeFrame();
double wardrobeScrolling();
double garmentsFromServer();
double quests();
double tables();
double request();
double reply();
double unpacking();
double patching();

}  // namespace measure
