#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <limits>
#include <string_view>

#include "tools/bench/Comparison.h"

namespace {

struct Comparison {
  const char* what;
  double most;
  double (*measure)();
};

constexpr Comparison comparisons[] = {
    {"A full shop's frame / the same quads by SDL", 1.15, measure::frame},
    {"The same with pictures of 2 x 2 pixels", 1.2, measure::frameOfDots},
    {"Allocations in a frame", 0, measure::frameAllocations},
    {"The same by the HUD, while it shows nothing new", 0, measure::hudAllocations},
    {"Ways through the largest shop / by a plain A*", 0.5, measure::ways},
    {"300 people in a full shop, % of a frame", 5, measure::crowd},
    {"The longest of those frames, %", 20, measure::crowdAtWorst},
    {"Drawing them and their shop / the same quads by SDL", 1.3, measure::drawing},
    {"100 people drawn: 95 % of the frames within, ms", 1.5, measure::crowdDrawn},
    {"The same for a graphics card", 1.5, measure::crowdFed},
    {"300 people drawn: the longest frame, ms", 6, measure::largestCrowdDrawn},
    {"The same for 300 by a graphics card", 6, measure::largestCrowdFed},
    {"Calls for a graphics card / pictures in them, %", 12, measure::callsForCrowd},
    {"What a tap in a full shop hits, % of a frame", 2, measure::taps},
    {"The longest frame of a first visit, ms", 33, measure::firstVisit},
    {"The same while the staff glide past", 16.7, measure::staff},
    {"The same while a message, question or talk opens", 4, measure::message},
    {"The same while a screen opens", 8, measure::screen},
    {"500 garments open later than none, frames", 2, measure::wardrobeOpening},
    {"The longest frame while they are scrolled, ms", 16.7, measure::wardrobeAtWorst},
    {"Scrolling them / the same with one picture", 1.3, measure::wardrobe},
    {"The server tells of 5,000 garments, ms", 4, measure::garmentsTold},
    {"Quests in all slots, % of a frame", 1, measure::quests},
    {"All tables, from files to records / parsing them", 2, measure::tables},
    {"From the start to the title, ms of work", 100, measure::wayToTitle},
    {"From there into the shop, ms of work", 100, measure::wayToShop},
    {"The longest frame on that way, ms", 16, measure::wayToShopAtWorst},
    {"Building and writing a request / appending its text", 3, measure::request},
    {"Unpacking and handling a reply / unpacking it", 2, measure::reply},
    {"Unpacking the package / minizip alone", 2, measure::unpacking},
    {"Patching everything / libcurl alone", 2.5, measure::patching},
};

/// Measures in a new process, so that all measurements find the memory in the same state. If the process ends without
/// a result, the value is `different`.
double measureAlone(const Comparison& comparison) {
  double value = different;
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
  if (read(reading, &value, sizeof value) != sizeof value) value = different;
  close(reading);
  waitpid(child, nullptr, 0);
  return value;
}

/// Measures several times and returns the best value, because it changes by a few per cent with the position of the
/// process's memory. If one measurement fails, the result is `different`.
double measureWell(const Comparison& comparison) {
  constexpr int times = 3;
  double best = std::numeric_limits<double>::infinity();
  for (int i = 0; i < times; ++i) {
    const double value = measureAlone(comparison);
    if (std::isnan(value)) return different;
    best = std::min(best, value);
  }
  return best;
}

double secondsBy(clockid_t clock) {
  timespec time;
  clock_gettime(clock, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

double countedBy(clockid_t clock, const std::function<void()>& work) {
  const double start = secondsBy(clock);
  work();
  return secondsBy(clock) - start;
}

}  // namespace

double workFor(const std::function<void()>& work) { return countedBy(CLOCK_THREAD_CPUTIME_ID, work); }

double workOfAllFor(const std::function<void()>& work) { return countedBy(CLOCK_PROCESS_CPUTIME_ID, work); }

double ratio(int turns, const std::function<void()>& ours, const std::function<void()>& theirs,
             double (*workFor)(const std::function<void()>&)) {
  double ourBest = std::numeric_limits<double>::infinity();
  double theirBest = ourBest;
  for (int i = 0; i < turns; ++i) {
    ourBest = std::min(ourBest, workFor(ours));
    theirBest = std::min(theirBest, workFor(theirs));
  }
  return ourBest / theirBest;
}

/// Prints a table of all measurements, or of those whose description contains the argument. Many are ratios, because
/// absolute times would say more about the machine than about the game.
int main(int count, char** arguments) {
  const std::string_view wanted = count > 1 ? arguments[1] : "";
  // Temporary files are kept in memory, so that the speed of the disk doesn't matter.
  if (std::filesystem::exists("/dev/shm")) setenv("TMPDIR", "/dev/shm", 0);
  bool allHold = true;
  std::printf("%-54s %8s %8s\n", "", "measured", "at most");
  for (const Comparison& comparison : comparisons) {
    if (std::string_view(comparison.what).find(wanted) == std::string_view::npos) continue;
    std::fflush(stdout);
    const double value = measureWell(comparison);
    const bool holds = value <= comparison.most;
    allHold = allHold && holds;
    std::printf("%-54s %8.2f %8.2f%s\n", comparison.what, value, comparison.most, holds ? "" : "  TOO MUCH");
  }
  return allHold ? EXIT_SUCCESS : EXIT_FAILURE;
}
