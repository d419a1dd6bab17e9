#pragma once

#include <cstdint>
#include <string>
#include <utility>

/// A WAV file with one second of silence. The game recognizes sounds by their content, so tests may name it .mp3.
inline std::string silence() {
  constexpr uint32_t rate = 8000;
  std::string sound = "RIFF";
  const auto number = [&](uint32_t value, int bytes) {
    for (int i = 0; i < bytes; ++i) sound += static_cast<char>(value >> (8 * i));
  };
  number(36 + rate, 4);
  sound += "WAVEfmt ";
  for (const auto& [value, bytes] : {std::pair(16u, 4), {1u, 2}, {1u, 2}, {rate, 4}, {rate, 4}, {1u, 2}, {8u, 2}})
    number(value, bytes);
  sound += "data";
  number(rate, 4);
  return sound + std::string(rate, '\x80');
}
