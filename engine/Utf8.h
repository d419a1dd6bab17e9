#pragma once

#include <string>
#include <string_view>

/// All texts are UTF-8. These functions cut them without splitting a character, and convert them to and from UTF-16.
namespace utf8 {

/// Returns how many bytes the character has that begins at the byte `start`: 1 to 4. An invalid byte counts as one
/// character.
size_t characterLength(std::string_view text, size_t start);
/// Returns the Unicode number of the character that begins at the byte `start`, or U+FFFD for an invalid byte.
char32_t characterAt(std::string_view text, size_t start);

/// The longest beginning of `text` that fits into `maxBytes` without splitting a character.
std::string_view truncated(std::string_view text, size_t maxBytes);
/// Like truncated(), with "…" added at the end if something was cut off.
std::string truncatedWithDots(std::string_view text, size_t maxBytes);

std::u16string toUtf16(std::string_view text);
std::string fromUtf16(std::u16string_view text);

}  // namespace utf8
