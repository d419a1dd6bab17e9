#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <iostream>
#include <string>
#include <vector>

#include "engine/Files.h"

// The library has one stage a process, and no test may see what another has left. Loading this program takes longer
// than most tests do, so it is loaded once, and each test plays in a copy of it.

/// Java's machine handles its own segmentation faults, and neither it nor fontconfig frees all it takes. What was
/// freed is kept for 16 MB, not 256: fresh memory takes a quarter of a test's time.
extern "C" [[gnu::visibility("default")]] const char* __asan_default_options() {
  return "handle_segv=0:detect_leaks=0:quarantine_size_mb=16";
}

namespace {

/// Sanitizers end by going through all they know of the program, and the test library by taking every test apart,
/// which takes longer than most tests do. What is registered first comes last at the end: when everything of ours has
/// been tidied up.
[[gnu::constructor(101)]] void endWithoutThem() {
  const auto leave = [](int status, void*) {
    std::fflush(nullptr);
    _exit(status);
  };
  testing::UnitTest::GetInstance();  // registers its own end
  on_exit(leave, nullptr);
}

constexpr unsigned longestTest = 300;  // seconds

/// What a test's process ends with. Whoever leaves in the middle of a test hasn't passed, whatever he says.
enum Verdict { passed = 40, skipped, failed };

class Failures : public testing::EmptyTestEventListener {
  void OnTestPartResult(const testing::TestPartResult& result) override {
    if (!result.passed()) std::cout << result << std::flush;
  }
};

Verdict play(const std::string& test) {
  alarm(longestTest);
  GTEST_FLAG_SET(filter, test);
  GTEST_FLAG_SET(repeat, 1);
  auto& listeners = testing::UnitTest::GetInstance()->listeners();
  delete listeners.Release(listeners.default_result_printer());
  listeners.Append(new Failures);
  if (RUN_ALL_TESTS() != 0) return failed;
  return testing::UnitTest::GetInstance()->successful_test_count() > 0 ? passed : skipped;
}

Verdict playInACopy(const std::string& test) {
  std::fflush(nullptr);
  const pid_t copy = fork();
  if (copy == 0) std::exit(play(test));
  int end = 0;
  if (copy < 0 || waitpid(copy, &end, 0) != copy) {
    std::perror("no process for a test");
    return failed;
  }
  if (WIFSIGNALED(end)) {
    std::puts(WTERMSIG(end) == SIGALRM ? "It took too long." : strsignal(WTERMSIG(end)));
    return failed;
  }
  const int verdict = WEXITSTATUS(end);
  if (verdict == passed || verdict == skipped) return static_cast<Verdict>(verdict);
  if (verdict != failed) std::printf("Its process ended with status %d.\n", verdict);
  return failed;
}

/// Those that the filter lets through.
std::vector<std::string> chosenTests() {
  const auto& all = *testing::UnitTest::GetInstance();
  std::vector<std::string> chosen;
  for (int i = 0; i < all.total_test_suite_count(); ++i) {
    const testing::TestSuite& suite = *all.GetTestSuite(i);
    for (int j = 0; j < suite.total_test_count(); ++j)
      if (const testing::TestInfo& test = *suite.GetTestInfo(j); test.should_run())
        chosen.push_back(std::string(suite.name()) + "." + test.name());
  }
  return chosen;
}

/// What every copy would do anew, and none differently.
void prepareCopies() {
  setenv("TZ", "UTC", true);  // hours that are added to a test's clock cross the same midnights everywhere
  files::Places places;
  places.package = SAMPLE_PACKAGE;
  files::setUp(places);  // reads its directory
}

}  // namespace

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  const int rounds = GTEST_FLAG_GET(repeat);
  GTEST_FLAG_SET(repeat, 0);  // so that it chooses or lists the tests, and plays none
  if (const int problem = RUN_ALL_TESTS(); problem != 0 || GTEST_FLAG_GET(list_tests)) return problem;

  prepareCopies();
  int count[failed + 1] = {};
  std::string failures;
  const std::vector<std::string> tests = chosenTests();
  for (int round = 0; round < rounds; ++round)
    for (const std::string& test : tests) {
      std::printf("[ RUN      ] %s\n", test.c_str());
      const auto begin = std::chrono::steady_clock::now();
      const Verdict verdict = playInACopy(test);
      const std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - begin;
      const char* word = verdict == passed ? "      OK" : verdict == skipped ? " SKIPPED" : " FAILED ";
      std::printf("[ %s ] %s (%.1f s)\n", word, test.c_str(), seconds.count());
      ++count[verdict];
      if (verdict == failed) failures += "  " + test + "\n";
    }
  std::printf("%d passed, %d skipped, %d failed\n%s", count[passed], count[skipped], count[failed], failures.c_str());
  // What suites.cmake.in calls skipped
  constexpr int nothingPlayed = 77;
  return count[failed] > 0 ? 1 : count[passed] > 0 ? 0 : nothingPlayed;
}
