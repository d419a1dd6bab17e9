#pragma once

#include <cstddef>
#include <string>
#include <vector>

/// The samples of a sound with one channel. 1 is the loudest value that a file can contain.
using Sound = std::vector<float>;

constexpr int samplesPerSecond = 22050;

inline std::size_t samplesIn(double seconds) { return static_cast<std::size_t>(seconds * samplesPerSecond); }

/// Adds the echoes of a small room. They make the sound longer.
void addRoom(Sound& sound);
/// Changes the volume so that the loudest sample is `peak`.
void level(Sound& sound, float peak);
/// Removes the end of the sound that is too quiet to be heard.
void trim(Sound& sound);
void saveWave(const Sound& sound, const std::string& path);
