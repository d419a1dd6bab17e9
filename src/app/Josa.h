#pragma once

#include <string>
#include <string_view>

/// A particle has two forms, and the last sound of the word before it decides: 컷을, 머리를. Names come from tables
/// and from players, so that sound may be a digit's or a letter's too: josa("레벨 3", "을", "를") is 을, as one says
/// 삼.
std::string josa(std::string_view word, const char* afterConsonant, const char* afterVowel);
