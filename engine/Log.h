#pragma once

#include <string>

/// From now on, appends the log to this file, a path on this machine. Has to be called before the first line is
/// written. Without this call, or if the file can't be opened, the log goes to the terminal.
void logTo(const std::string& diskPath);
/// Writes one line to the log, printf-style, and flushes it. Thread-safe.
[[gnu::format(printf, 1, 2)]] void logLine(const char* format, ...);
