#pragma once

#include <string>

/// Appends the log to this file, a path on this machine. Otherwise the log goes to the terminal. Has to be called
/// before the first line is written.
void logTo(const std::string& diskPath);
/// Writes one line to the log, printf-style, and flushes it. Thread-safe.
[[gnu::format(printf, 1, 2)]] void logLine(const char* format, ...);
