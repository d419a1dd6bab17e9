#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <string>

// Formatted text for labels, paths and requests. Whatever is too long is cut between characters.

/// Formats into the next of 256 buffers of 511 bytes: the result is good for 255 further calls. Main thread only.
[[gnu::format(printf, 1, 2)]] const char* MakeStr(const char* format, ...);
/// The same in buffers of their own, so that a path outlives the texts made while it is used.
[[gnu::format(printf, 1, 2)]] const char* MakeStrForPath(const char* format, ...);
/// The same for names; prints which buffer it took.
[[gnu::format(printf, 1, 2)]] const char* MakeStrForName(const char* format, ...);

/// Up to 2,047 bytes, any thread.
[[gnu::format(printf, 1, 2)]] std::string MakeEngineString(const char* format, ...);
/// Up to 5,119 bytes, any thread.
[[gnu::format(printf, 1, 2)]] std::string MakeEngineStringIOS(const char* format, ...);

std::string IntToStr(int number);
/// The decimal number a text begins with, in any language of the machine; 0 for anything else.
float StrToFloat(const std::string& text);

/// Turns hexadecimal text into bytes, two characters each, and answers how many it wrote. Stops at the end of `out`
/// and at anything that is not a pair of hexadecimal digits.
size_t hex2byte(const std::string& text, std::span<uint8_t> out);

/// `count` characters from `start`; the empty text when there are not as many.
std::string spliteStr(const std::string& text, size_t start, size_t count);
