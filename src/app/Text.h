#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <string>

// Formatted texts for labels, paths and requests. If a text is too long, it is cut between two characters.

/// Formats a text of up to 511 bytes. The result stays valid during the next 255 calls. Main thread only.
[[gnu::format(printf, 1, 2)]] const char* MakeStr(const char* format, ...);
/// Like MakeStr(), but with separate buffers for paths. Calls of MakeStr() don't overwrite them.
[[gnu::format(printf, 1, 2)]] const char* MakeStrForPath(const char* format, ...);
/// Like MakeStr(), but with separate buffers for names. Also prints the index of the buffer, for developers.
[[gnu::format(printf, 1, 2)]] const char* MakeStrForName(const char* format, ...);

/// Formats a text of up to 2,047 bytes. Thread-safe.
[[gnu::format(printf, 1, 2)]] std::string MakeEngineString(const char* format, ...);
/// Formats a text of up to 5,119 bytes. Thread-safe. In spite of its name, it isn't only for iOS.
[[gnu::format(printf, 1, 2)]] std::string MakeEngineStringIOS(const char* format, ...);

std::string IntToStr(int number);
/// Returns the decimal number at the beginning of a text, or 0 if there is none. The decimal separator is always a
/// point.
float StrToFloat(const std::string& text);

/// Converts hexadecimal text to bytes. Each byte is two characters. Stops at the end of `out`, and at the first two
/// characters that aren't a hexadecimal number. Returns the number of bytes written.
size_t hex2byte(const std::string& text, std::span<uint8_t> out);

/// Returns `count` bytes of a text, beginning with the byte `start`. Returns an empty text if there aren't that many.
std::string spliteStr(const std::string& text, size_t start, size_t count);
