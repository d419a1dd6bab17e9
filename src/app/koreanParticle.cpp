#include "src/app/koreanParticle.h"

#include <cctype>

#include "engine/Utf8.h"

namespace {

/// The last sound of a word. The consonant ㄹ (rieul) is treated differently from the others.
enum class Ending { vowel, consonant, rieul };

/// The digits and letters whose Korean names end with ㄹ, and those whose names end with another consonant.
constexpr std::string_view endWithRieul = "178LRlr", endWithConsonant = "036MNmn";

/// Digits and letters are pronounced with their names, for example 일 for 1 and 엘 for L.
Ending endingOf(char digitOrLetter) {
  if (endWithRieul.find(digitOrLetter) != std::string_view::npos) return Ending::rieul;
  return endWithConsonant.find(digitOrLetter) != std::string_view::npos ? Ending::consonant : Ending::vowel;
}

Ending endingOf(char16_t character) {
  constexpr char16_t firstSyllable = u'가', lastSyllable = u'힣';
  // Unicode has the Korean syllables in groups of 28. The syllables of a group differ only in their final consonant,
  // and the first one has none.
  constexpr int groupSize = 28, rieulIndex = 8;
  if (character < 0x80) return endingOf(static_cast<char>(character));
  if (character < firstSyllable || character > lastSyllable) return Ending::vowel;
  const int indexInGroup = (character - firstSyllable) % groupSize;
  if (indexInGroup == rieulIndex) return Ending::rieul;
  return indexInGroup == 0 ? Ending::vowel : Ending::consonant;
}

/// Whether a character isn't pronounced, such as a bracket, a punctuation mark or a space.
bool isSilent(char16_t character) { return character < 0x80 && !std::isalnum(character); }

}  // namespace

std::string koreanParticle(std::string_view word, const char* afterConsonant, const char* afterVowel) {
  std::u16string spoken = utf8::toUtf16(word);
  while (!spoken.empty() && isSilent(spoken.back())) spoken.pop_back();
  const Ending ending = spoken.empty() ? Ending::vowel : endingOf(spoken.back());
  // After a final ㄹ, only the particle 으로/로 has the form for vowels: 서울로, 물로.
  const bool countsAsVowel =
      ending == Ending::vowel || (ending == Ending::rieul && std::string_view(afterConsonant) == "으로");
  return countsAsVowel ? afterVowel : afterConsonant;
}
