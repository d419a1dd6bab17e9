#pragma once

#include <cstddef>
#include <functional>
#include <limits>

/// What the thread itself works, in seconds. What else the machine does meanwhile hardly adds to it.
double workFor(const std::function<void()>& work);
/// With all other threads of the game, for what is done beside the frame.
double workOfAllFor(const std::function<void()>& work);

/// The work for ours over the work for theirs, the plainest way to do the same. Both take turns, and the best of many
/// turns counts: whatever disturbs them only ever adds work.
double ratio(int turns, const std::function<void()>& ours, const std::function<void()>& theirs,
             double (*workOf)(const std::function<void()>&) = workFor);

/// For two that don't do the same: it is within no limit.
constexpr double different = std::numeric_limits<double>::quiet_NaN();

size_t allocationsIn(const std::function<void()>& work);

constexpr int framesPerSecond = 60;

// What main.cpp lists, each measured in a process of its own.
namespace measure {

double frame();
double frameOfDots();
double frameAllocations();
double hudAllocations();
double ways();
double crowd();
double crowdAtWorst();
double crowdDrawn();
double crowdFed();
double largestCrowdDrawn();
double largestCrowdFed();
double callsForCrowd();
double drawing();
double taps();
double firstVisit();
double message();
double screen();
double staff();
double wayToTitle();
double wayToShop();
double wayToShopAtWorst();
double wardrobeOpening();
double wardrobeAtWorst();
double wardrobe();
double garmentsTold();
double quests();
double tables();
double request();
double reply();
double unpacking();
double patching();

}  // namespace measure
