#pragma once

/// Writes one line to the log, printf-style, and flushes it. Any thread.
[[gnu::format(printf, 1, 2)]] void logLine(const char* format, ...);
