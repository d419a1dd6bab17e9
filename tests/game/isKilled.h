#pragma once

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <functional>

/// Calls `happens` in a new process. Returns whether that process was killed.
inline bool isKilled(const std::function<void()>& happens) {
  const pid_t process = fork();
  if (process == 0) {
    constexpr unsigned longest = 200;  // seconds
    alarm(longest);
    happens();
    std::exit(testing::Test::HasFailure());
  }
  int end = 0;
  waitpid(process, &end, 0);
  if (WIFSIGNALED(end) && WTERMSIG(end) == SIGKILL) return true;
  EXPECT_EQ(end, 0);
  return false;
}
