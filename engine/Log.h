#pragma once

#include <string>

/// Sends the log to the end of a file on this machine; without it, it goes to the terminal. Before the first line.
void logTo(const std::string& diskPath);
/// Writes one line to the log, printf-style, and flushes it. Any thread.
[[gnu::format(printf, 1, 2)]] void logLine(const char* format, ...);
