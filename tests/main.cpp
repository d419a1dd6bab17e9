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

// Each test runs in a process of its own, because a process can only have one stage, and because no test may depend
// on what another one has left behind. Loading this program takes longer than most tests do. So it is loaded once,
// and the processes are forked from it.

/// Options for AddressSanitizer. The Java virtual machine handles its segmentation faults itself. Java and fontconfig
/// don't free all their memory, so leaks aren't reported. Only 16 MB of freed memory are kept in quarantine instead
/// of 256 MB, which saves a quarter of the time.
extern "C" [[gnu::visibility("default")]] const char* __asan_default_options() {
  return "handle_segv=0:detect_leaks=0:quarantine_size_mb=16";
}

namespace {

/// Ends the process without the final work of the sanitizers and of the test library, which takes longer than most
/// tests. Exit functions are called in reverse order. This one is registered early, so that it is called when all
/// objects of the game have been destroyed.
[[gnu::constructor(101)]] void endWithoutThem() {
  const auto leave = [](int status, void*) {
    std::fflush(nullptr);
    _exit(status);
  };
  testing::UnitTest::GetInstance();  // its destructor is registered before `leave`, and so never called
  on_exit(leave, nullptr);
}

constexpr unsigned longestTest = 300;  // seconds

/// The exit status of a test's process. `passed` isn't 0, so that a test doesn't pass if something calls exit(0) in
/// the middle of it.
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

/// Returns the names of the tests that the filter selects.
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

/// Does once what each test's process would have to repeat.
void prepareCopies() {
  setenv("TZ", "UTC", true);  // so that midnight comes at the same time in tests on all machines
  files::Locations places;
  places.package = SAMPLE_PACKAGE;
  files::setUp(places);  // reads the package's directory
}

}  // namespace

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  const int rounds = GTEST_FLAG_GET(repeat);
  GTEST_FLAG_SET(repeat, 0);  // so that RUN_ALL_TESTS() selects or lists the tests without running them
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
  // With this exit status, ctest reports the tests as skipped (see suites.cmake.in).
  constexpr int nothingPlayed = 77;
  return count[failed] > 0 ? 1 : count[passed] > 0 ? 0 : nothingPlayed;
}
