#include "content/sound/Sound.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <fstream>
#include <stdexcept>

namespace {

/// Writes the lowest bytes of a value in little-endian order.
void write(std::ofstream& file, uint32_t value, int bytes) {
  for (int i = 0; i < bytes; ++i) file.put(static_cast<char>(value >> 8 * i & 255));
}

}  // namespace

void addRoom(Sound& sound) {
  sound.resize(sound.size() + samplesIn(0.25));
  Sound echoes(sound.size());
  for (const double delay : {0.0297, 0.0371, 0.0411}) {
    const size_t away = samplesIn(delay);
    Sound wall(sound.size());
    for (size_t i = away; i < sound.size(); ++i) {
      wall[i] = sound[i - away] + 0.6f * wall[i - away];
      echoes[i] += 0.12f * wall[i];
    }
  }
  for (size_t i = 0; i < sound.size(); ++i) sound[i] += echoes[i];
}

void level(Sound& sound, float peak) {
  float loudest = 0;
  for (const float sample : sound) loudest = std::max(loudest, std::abs(sample));
  if (loudest == 0) throw std::runtime_error("a sound is silent");
  for (float& sample : sound) sample *= peak / loudest;
}

void trim(Sound& sound) {
  constexpr float audible = 0.006f;
  while (!sound.empty() && std::abs(sound.back()) < audible) sound.pop_back();
  const size_t fade = std::min(sound.size(), samplesIn(0.02));
  for (size_t i = 0; i < fade; ++i) sound[sound.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
}

void saveWave(const Sound& sound, const std::string& path) {
  constexpr int bytes = 2;
  const auto size = static_cast<uint32_t>(sound.size() * bytes);
  std::ofstream file(path, std::ios::binary);
  file << "RIFF";
  write(file, 36 + size, 4);
  file << "WAVEfmt ";
  write(file, 16, 4);
  write(file, 1, 2);  // plain samples
  write(file, 1, 2);  // one channel
  write(file, samplesPerSecond, 4);
  write(file, samplesPerSecond * bytes, 4);
  write(file, bytes, 2);
  write(file, 8 * bytes, 2);
  file << "data";
  write(file, size, 4);
  for (const float sample : sound) write(file, static_cast<uint32_t>(std::lround(sample * 32767)), bytes);
  if (!file.flush()) throw std::runtime_error("cannot write " + path);
}
