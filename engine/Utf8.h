#pragma once

#include <string>
#include <string_view>

/// Texts are UTF-8 everywhere; these keep a cut between characters and translate for Java.
namespace utf8 {

/// How many bytes the character at `at` takes: 1 to 4; a stray byte counts as one character.
size_t characterLength(std::string_view text, size_t at);

/// As much of `text` as fits into `bytes` without cutting a character in two.
std::string_view cut(std::string_view text, size_t bytes);
/// The same, with "…" for what is missing.
std::string shortened(std::string_view text, size_t bytes);

std::u16string toUtf16(std::string_view text);
std::string fromUtf16(std::u16string_view text);

}  // namespace utf8
