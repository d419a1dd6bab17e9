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

// Each test runs in its own process, because a process can only have one stage (see Stage.h), and because no test may
// depend on the state that another test has left behind. Loading this program takes longer than most tests do, so it
// is loaded once, and the processes are forked from it.

/// Options for AddressSanitizer. The Java virtual machine handles its segmentation faults itself. Java and fontconfig
/// don't free all their memory, so leaks aren't reported. Only 16 MB of freed memory are kept in quarantine instead
/// of 256 MB, which saves a quarter of the time.
extern "C" [[gnu::visibility("default")]] const char* __asan_default_options() {
  return "handle_segv=0:detect_leaks=0:quarantine_size_mb=16";
}

namespace {

/// Ends the process without the clean-up of the sanitizers and of the test library, which takes longer than most
/// tests. Exit functions are called in reverse order. This one is registered early, so that it is called when all
/// objects of the game have been destroyed.
[[gnu::constructor(101)]] void exitWithoutCleanUp() {
  const auto exitNow = [](int status, void*) {
    std::fflush(nullptr);
    _exit(status);
  };
  testing::UnitTest::GetInstance();  // its destructor is registered before `exitNow`, and so never called
  on_exit(exitNow, nullptr);
}

constexpr unsigned maxTestSeconds = 300;

/// The exit status of a test's process. `passed` isn't 0, so that a test doesn't pass if something calls exit(0) in
/// the middle of it.
enum Verdict { passed = 40, skipped, failed };

class FailurePrinter : public testing::EmptyTestEventListener {
  void OnTestPartResult(const testing::TestPartResult& result) override {
    if (!result.passed()) std::cout << result << std::flush;
  }
};

Verdict runTest(const std::string& test) {
  alarm(maxTestSeconds);
  GTEST_FLAG_SET(filter, test);
  GTEST_FLAG_SET(repeat, 1);
  auto& listeners = testing::UnitTest::GetInstance()->listeners();
  delete listeners.Release(listeners.default_result_printer());
  listeners.Append(new FailurePrinter);
  if (RUN_ALL_TESTS() != 0) return failed;
  return testing::UnitTest::GetInstance()->successful_test_count() > 0 ? passed : skipped;
}

Verdict runTestInNewProcess(const std::string& test) {
  std::fflush(nullptr);
  const pid_t process = fork();
  if (process == 0) std::exit(runTest(test));
  int status = 0;
  if (process < 0 || waitpid(process, &status, 0) != process) {
    std::perror("Can't start a process for the test");
    return failed;
  }
  if (WIFSIGNALED(status)) {
    std::puts(WTERMSIG(status) == SIGALRM ? "The test took too long." : strsignal(WTERMSIG(status)));
    return failed;
  }
  const int verdict = WEXITSTATUS(status);
  if (verdict == passed || verdict == skipped) return static_cast<Verdict>(verdict);
  if (verdict != failed) std::printf("The test's process ended with status %d.\n", verdict);
  return failed;
}

std::vector<std::string> selectedTests() {
  const auto& all = *testing::UnitTest::GetInstance();
  std::vector<std::string> selected;
  for (int i = 0; i < all.total_test_suite_count(); ++i) {
    const testing::TestSuite& suite = *all.GetTestSuite(i);
    for (int j = 0; j < suite.total_test_count(); ++j)
      if (const testing::TestInfo& test = *suite.GetTestInfo(j); test.should_run())
        selected.push_back(std::string(suite.name()) + "." + test.name());
  }
  return selected;
}

/// Prepares everything that is the same for all tests. Otherwise each process would have to repeat it.
void prepareForAllTests() {
  setenv("TZ", "UTC", true);  // so that midnight comes at the same time in tests on all machines
  files::Locations locations;
  locations.packageDiskPath = SAMPLE_PACKAGE;
  files::setUp(locations);  // reads the package's directory
}

}  // namespace

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  const int rounds = GTEST_FLAG_GET(repeat);
  GTEST_FLAG_SET(repeat, 0);  // so that RUN_ALL_TESTS() selects or lists the tests without running them
  if (const int error = RUN_ALL_TESTS(); error != 0 || GTEST_FLAG_GET(list_tests)) return error;

  prepareForAllTests();
  int count[failed + 1] = {};
  std::string failures;
  const std::vector<std::string> tests = selectedTests();
  for (int round = 0; round != rounds; ++round)  // without an end if `rounds` is -1
    for (const std::string& test : tests) {
      std::printf("[ RUN      ] %s\n", test.c_str());
      const auto begin = std::chrono::steady_clock::now();
      const Verdict verdict = runTestInNewProcess(test);
      const std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - begin;
      const char* word = verdict == passed ? "      OK" : verdict == skipped ? " SKIPPED" : " FAILED ";
      std::printf("[ %s ] %s (%.1f s)\n", word, test.c_str(), seconds.count());
      ++count[verdict];
      if (verdict == failed) failures += "  " + test + "\n";
    }
  std::printf("%d passed, %d skipped, %d failed\n%s", count[passed], count[skipped], count[failed], failures.c_str());
  // With this exit status, ctest reports the tests as skipped (see suites.cmake.in).
  constexpr int allSkipped = 77;
  return count[failed] > 0 ? 1 : count[passed] > 0 ? 0 : allSkipped;
}
