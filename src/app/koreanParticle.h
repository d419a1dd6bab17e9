#pragma once

#include <string>
#include <string_view>

/// Returns the form of a Korean particle that fits the word before it. There is one form after a consonant and one
/// after a vowel: 컷을, 머리를. The names of things and players may also end with a digit or a letter, whose
/// pronunciation decides then: koreanParticle("레벨 3", "을", "를") returns 을, because 3 is pronounced 삼.
std::string koreanParticle(std::string_view word, const char* afterConsonant, const char* afterVowel);
