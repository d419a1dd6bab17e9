#pragma once

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <functional>

/// Kills this process, as a phone does that needs the memory. If the test has already failed, only ends the process,
/// because isKilled() would not notice the failure otherwise.
inline void killThisProcess() {
  if (testing::Test::HasFailure()) std::_Exit(EXIT_FAILURE);
  std::raise(SIGKILL);
}

/// Calls `action` in a new process. Returns whether it was killed there with killThisProcess().
inline bool isKilled(const std::function<void()>& action) {
  const pid_t process = fork();
  if (process == 0) {
    constexpr unsigned maxSeconds = 200;
    alarm(maxSeconds);
    action();
    std::exit(testing::Test::HasFailure());
  }
  int status = 0;
  waitpid(process, &status, 0);
  if (WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL) return true;
  EXPECT_EQ(status, 0);
  return false;
}
