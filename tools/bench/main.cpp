#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <limits>
#include <string_view>

#include "tools/bench/Comparison.h"

namespace {

struct Comparison {
  const char* description;
  double limit;
  double (*measure)();
};

constexpr Comparison comparisons[] = {
    {"A full shop's frame / the same quads by SDL", 1.15, measure::frame},
    {"The same with pictures of 2 x 2 pixels", 1.2, measure::frameOfTinyPictures},
    {"Allocations in a frame", 0, measure::frameAllocations},
    {"The same in the HUD while nothing changes", 0, measure::hudAllocations},
    {"Finding paths in the largest shop / plain A*", 0.5, measure::pathfinding},
    {"300 people in a full shop, % of a frame", 5, measure::crowdUpdate},
    {"The longest of those frames, %", 20, measure::longestCrowdUpdate},
    {"Drawing them and their shop / the same quads by SDL", 1.3, measure::drawing},
    {"100 people drawn: 95 % of the frames are below, ms", 1.5, measure::crowdDrawnBySoftware},
    {"The same with a graphics card", 1.5, measure::crowdDrawnByGraphicsCard},
    {"300 people drawn: the longest frame, ms", 6, measure::longestFrameBySoftware},
    {"The same with a graphics card, 300 people", 6, measure::longestFrameByGraphicsCard},
    {"Draw calls per picture with a graphics card, %", 12, measure::drawCallsPerPicture},
    {"Finding what a tap in a full shop hits, % of a frame", 2, measure::tappedFurniture},
    {"The longest frame of a first visit, ms", 33, measure::firstVisit},
    {"The same while the list of staff is scrolled, ms", 16.7, measure::staff},
    {"The same while a message or question opens, ms", 4, measure::message},
    {"The same while a screen opens, ms", 8, measure::screen},
    {"Extra time to open a list of 500 garments, frames", 2, measure::wardrobeOpening},
    {"The longest frame while they are scrolled, ms", 16.7, measure::longestWardrobeFrame},
    {"Scrolling them / the same with one picture", 1.3, measure::wardrobeScrolling},
    {"Storing 5,000 garments that the player owns, ms", 4, measure::garmentsFromServer},
    {"Quests in all slots, % of a frame", 1, measure::quests},
    {"Loading all tables / only parsing their files", 2, measure::tables},
    {"CPU time from the start to the title, ms", 100, measure::startToTitle},
    {"CPU time from the title into the shop, ms", 100, measure::titleToShop},
    {"The longest frame from the title into the shop, ms", 16, measure::longestFrameToShop},
    {"Building and writing a request / appending its text", 3, measure::request},
    {"Unpacking and handling a reply / unpacking it", 2, measure::reply},
    {"Unpacking the package / minizip alone", 2, measure::unpacking},
    {"Patching everything / libcurl alone", 2.5, measure::patching},
};

/// Measures in a new process, so that all measurements find the memory in the same state. If the process ends without
/// a result, the value is `failedMeasurement`.
double measureInNewProcess(const Comparison& comparison) {
  double value = failedMeasurement;
  std::array<int, 2> ends;
  if (pipe(ends.data()) != 0) return value;
  const auto& [reading, writing] = ends;
  const pid_t child = fork();
  if (child == 0) {
    (void)!std::freopen("/dev/null", "w", stderr);  // keeps the game's log out of the table
    value = comparison.measure();
    std::_Exit(write(writing, &value, sizeof value) == sizeof value ? EXIT_SUCCESS : EXIT_FAILURE);
  }
  close(writing);
  if (read(reading, &value, sizeof value) != sizeof value) value = failedMeasurement;
  close(reading);
  waitpid(child, nullptr, 0);
  return value;
}

/// Measures several times and returns the best value, because it changes by a few per cent with the position of the
/// process's memory. If one measurement fails, the result is `failedMeasurement`.
double bestOfThree(const Comparison& comparison) {
  constexpr int times = 3;
  double best = std::numeric_limits<double>::infinity();
  for (int i = 0; i < times; ++i) {
    const double value = measureInNewProcess(comparison);
    if (std::isnan(value)) return failedMeasurement;
    best = std::min(best, value);
  }
  return best;
}

double secondsOf(clockid_t clock) {
  timespec time;
  clock_gettime(clock, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

double secondsFor(clockid_t clock, const std::function<void()>& work) {
  const double start = secondsOf(clock);
  work();
  return secondsOf(clock) - start;
}

}  // namespace

double cpuSecondsFor(const std::function<void()>& work) { return secondsFor(CLOCK_THREAD_CPUTIME_ID, work); }

double cpuSecondsOfAllThreadsFor(const std::function<void()>& work) {
  return secondsFor(CLOCK_PROCESS_CPUTIME_ID, work);
}

double timeRatio(int turns, const std::function<void()>& ours, const std::function<void()>& theirs,
                 double (*cpuSecondsOf)(const std::function<void()>&)) {
  double ourBest = std::numeric_limits<double>::infinity();
  double theirBest = ourBest;
  for (int i = 0; i < turns; ++i) {
    ourBest = std::min(ourBest, cpuSecondsOf(ours));
    theirBest = std::min(theirBest, cpuSecondsOf(theirs));
  }
  return ourBest / theirBest;
}

/// Prints a table of all measurements, or of those whose description contains the argument. Many are ratios, because
/// absolute times would say more about the machine than about the game.
int main(int count, char** arguments) {
  const std::string_view wanted = count > 1 ? arguments[1] : "";
  bool areAllWithinLimit = true;
  std::printf("%-54s %8s %8s\n", "", "measured", "at most");
  for (const Comparison& comparison : comparisons) {
    if (std::string_view(comparison.description).find(wanted) == std::string_view::npos) continue;
    std::fflush(stdout);
    const double value = bestOfThree(comparison);
    const bool isWithinLimit = value <= comparison.limit;
    areAllWithinLimit = areAllWithinLimit && isWithinLimit;
    std::printf("%-54s %8.2f %8.2f%s\n", comparison.description, value, comparison.limit,
                isWithinLimit ? "" : "  TOO MUCH");
  }
  return areAllWithinLimit ? EXIT_SUCCESS : EXIT_FAILURE;
}
