#include "src/app/Text.h"

#include <array>
#include <charconv>
#include <cstdarg>
#include <cstdio>
#include <cstring>

#include "engine/Utf8.h"
#include "engine/Value.h"

namespace {

/// The greatest length of a UTF-8 character in bytes. The buffer in formatted() has room for one more character than
/// the result. So utf8::truncated() can see whether cutting the text at `maxBytes` would split a character.
constexpr size_t maxCharacterBytes = 4;

/// Formats a text. If it is longer than `maxBytes`, it is cut between two characters.
template <size_t maxBytes>
std::string formatted(const char* format, va_list arguments) {
  std::array<char, maxBytes + maxCharacterBytes + 1> text;
  std::vsnprintf(text.data(), text.size(), format, arguments);
  return std::string(utf8::truncated(text.data(), maxBytes));
}

/// The buffers for the latest 256 texts. A new text replaces the oldest one.
class BufferRing {
 public:
  const char* write(const char* format, va_list arguments) {
    if (next_ >= buffers_.size()) next_ = 0;
    auto& buffer = buffers_[next_++];
    const std::string text = formatted<511>(format, arguments);
    std::memcpy(buffer.data(), text.c_str(), text.size() + 1);
    return buffer.data();
  }
  size_t lastUsedIndex() const { return next_ - 1; }

 private:
  std::array<std::array<char, 512>, 256> buffers_;
  size_t next_ = 0;
};

}  // namespace

const char* MakeStr(const char* format, ...) {
  static BufferRing ring;
  va_list arguments;
  va_start(arguments, format);
  const char* text = ring.write(format, arguments);
  va_end(arguments);
  return text;
}

const char* MakeStrForPath(const char* format, ...) {
  static BufferRing ring;
  va_list arguments;
  va_start(arguments, format);
  const char* text = ring.write(format, arguments);
  va_end(arguments);
  return text;
}

const char* MakeStrForName(const char* format, ...) {
  static BufferRing ring;
  va_list arguments;
  va_start(arguments, format);
  const char* text = ring.write(format, arguments);
  va_end(arguments);
  std::printf("makestr index:%zu \n", ring.lastUsedIndex());
  return text;
}

std::string MakeEngineString(const char* format, ...) {
  va_list arguments;
  va_start(arguments, format);
  std::string result = formatted<2047>(format, arguments);
  va_end(arguments);
  return result;
}

std::string MakeEngineStringIOS(const char* format, ...) {
  va_list arguments;
  va_start(arguments, format);
  std::string result = formatted<5119>(format, arguments);
  va_end(arguments);
  return result;
}

std::string IntToStr(int number) { return std::to_string(number); }

float StrToFloat(const std::string& text) { return leadingNumber(text); }

size_t hex2byte(const std::string& text, std::span<uint8_t> out) {
  size_t count = 0;
  for (; count < out.size() && 2 * count + 1 < text.size(); ++count) {
    const char* pair = text.data() + 2 * count;
    if (std::from_chars(pair, pair + 2, out[count], 16).ptr != pair + 2) break;
  }
  return count;
}

std::string spliteStr(const std::string& text, size_t start, size_t count) {
  return start + count <= text.size() ? text.substr(start, count) : "";
}
