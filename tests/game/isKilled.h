#pragma once

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <functional>

/// Calls `action` in a new process. Returns whether that process was killed.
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
