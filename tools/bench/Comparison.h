#pragma once

#include <cstddef>
#include <functional>
#include <limits>

/// The time of ours over the time of theirs, the plainest way to do the same. Both take turns, and the best of many
/// turns counts: what else the machine is doing only ever adds time.
double ratio(int turns, const std::function<void()>& ours, const std::function<void()>& theirs);

/// For two that don't do the same: it is within no limit.
constexpr double different = std::numeric_limits<double>::quiet_NaN();

double secondsFor(const std::function<void()>& work);
/// The same without what other threads and programs do meanwhile.
double workFor(const std::function<void()>& work);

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
double drawing();
double taps();
double firstVisit();
double message();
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
