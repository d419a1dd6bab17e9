#include "src/app/koreanParticle.h"

#include <cctype>

#include "engine/Utf8.h"

namespace {

enum class Ending { vowel, consonant, rieul };

constexpr std::string_view rieul = "178LRlr", consonants = "036MNmn";

/// Digits and letters are pronounced with their names, for example 일 for 1 and 엘 for L.
Ending endingOf(char digitOrLetter) {
  if (rieul.find(digitOrLetter) != std::string_view::npos) return Ending::rieul;
  return consonants.find(digitOrLetter) != std::string_view::npos ? Ending::consonant : Ending::vowel;
}

Ending endingOf(char16_t character) {
  constexpr char16_t first = u'가', last = u'힣';
  constexpr int finalsPerSyllable = 28, finalRieul = 8;
  if (character < 0x80) return endingOf(static_cast<char>(character));
  if (character < first || character > last) return Ending::vowel;
  const int final = (character - first) % finalsPerSyllable;
  if (final == finalRieul) return Ending::rieul;
  return final == 0 ? Ending::vowel : Ending::consonant;
}

/// Brackets, punctuation marks and spaces aren't pronounced.
bool isSilent(char16_t character) { return character < 0x80 && !std::isalnum(character); }

}  // namespace

std::string koreanParticle(std::string_view word, const char* afterConsonant, const char* afterVowel) {
  std::u16string spoken = utf8::toUtf16(word);
  while (!spoken.empty() && isSilent(spoken.back())) spoken.pop_back();
  const Ending ending = spoken.empty() ? Ending::vowel : endingOf(spoken.back());
  // The particle 으로/로 is the only one that treats a final ㄹ like a vowel: 서울로, 물로.
  const bool isOpen =
      ending == Ending::vowel || (ending == Ending::rieul && std::string_view(afterConsonant) == "으로");
  return isOpen ? afterVowel : afterConsonant;
}
