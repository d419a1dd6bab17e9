#include "engine/Utf8.h"

namespace {

/// The character that is shown for invalid bytes.
constexpr char32_t replacementCharacter = 0xFFFD;

/// In UTF-8, the first byte of a character tells how many bytes the character has. Returns 1 for any other byte.
int lengthFromFirstByte(unsigned char firstByte) {
  if (firstByte >= 0xF0 && firstByte < 0xF5) return 4;
  if (firstByte >= 0xE0 && firstByte < 0xF0) return 3;
  if (firstByte >= 0xC2 && firstByte < 0xE0) return 2;
  return 1;
}

/// Whether the byte is a later byte of a character, not its first.
bool isContinuation(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) == 0x80; }

/// Adds the character with this Unicode number to a UTF-8 text.
void append(std::string& text, char32_t number) {
  if (number < 0x80) {
    text += static_cast<char>(number);
    return;
  }
  const int length = number < 0x800 ? 2 : number < 0x10000 ? 3 : 4;
  // These are the same bits that characterAt() reads. 0xF00 >> length puts `length` 1 bits at the beginning of the
  // first byte. The conversion to char drops the bits above this byte.
  text += static_cast<char>((0xF00 >> length) | (number >> (6 * (length - 1))));
  for (int i = length - 2; i >= 0; --i) text += static_cast<char>(0x80 | ((number >> (6 * i)) & 0x3F));
}

}  // namespace

size_t utf8::characterLength(std::string_view text, size_t start) {
  const size_t length = lengthFromFirstByte(text[start]);
  if (start + length > text.size()) return 1;
  for (size_t i = 1; i < length; ++i)
    if (!isContinuation(text[start + i])) return 1;
  return length;
}

char32_t utf8::characterAt(std::string_view text, size_t start) {
  const size_t length = characterLength(text, start);
  const auto firstByte = static_cast<unsigned char>(text[start]);
  if (length == 1) return firstByte < 0x80 ? firstByte : replacementCharacter;
  // The first byte begins with as many 1 bits as the character has bytes. Each later byte contains six bits of the
  // number.
  char32_t number = firstByte & (0x7F >> length);
  for (size_t i = 1; i < length; ++i) number = number << 6 | (text[start + i] & 0x3F);
  return number;
}

std::string_view utf8::truncated(std::string_view text, size_t maxBytes) {
  if (text.size() <= maxBytes) return text;
  // Goes back to the first byte of the character at the limit. There are at most three bytes after it.
  size_t end = maxBytes;
  while (end > 0 && maxBytes - end < 3 && isContinuation(text[end])) --end;
  // Cuts before this character if the limit would split it, otherwise at the limit.
  return text.substr(0, end + characterLength(text, end) > maxBytes ? end : maxBytes);
}

std::string utf8::truncatedWithDots(std::string_view text, size_t maxBytes) {
  return std::string(truncated(text, maxBytes)) + (text.size() > maxBytes ? "…" : "");
}

std::u16string utf8::toUtf16(std::string_view text) {
  std::u16string result;
  for (size_t start = 0; start < text.size(); start += characterLength(text, start)) {
    const char32_t number = characterAt(text, start);
    if (number < 0x10000) {
      result += static_cast<char16_t>(number);
    } else {  // UTF-16 writes this character as two units
      result += static_cast<char16_t>(0xD800 + ((number - 0x10000) >> 10));
      result += static_cast<char16_t>(0xDC00 + ((number - 0x10000) & 0x3FF));
    }
  }
  return result;
}

std::string utf8::fromUtf16(std::u16string_view text) {
  std::string result;
  for (size_t i = 0; i < text.size(); ++i) {
    const char32_t unit = text[i];
    // Characters above 0xFFFF are written as two units.
    const bool isFirstHalf = unit >= 0xD800 && unit < 0xDC00;
    const bool isSecondHalf = unit >= 0xDC00 && unit < 0xE000;
    const bool isWholePair = isFirstHalf && i + 1 < text.size() && text[i + 1] >= 0xDC00 && text[i + 1] < 0xE000;
    if (isWholePair) {
      append(result, 0x10000 + ((unit - 0xD800) << 10) + (text[++i] - 0xDC00));
    } else {
      append(result, isFirstHalf || isSecondHalf ? replacementCharacter : unit);
    }
  }
  return result;
}
