#pragma once

#include <string>
#include <string_view>

/// Returns the form of a Korean particle that fits the word before it. There is one form for words that end with a
/// consonant and one for words that end with a vowel: 컷을, 머리를. If a word ends with a digit or a Latin letter,
/// its pronunciation decides: koreanParticle("레벨 3", "을", "를") returns 을, because 3 is pronounced 삼.
std::string koreanParticle(std::string_view word, const char* afterConsonant, const char* afterVowel);
