#pragma once

#include <cstddef>
#include <string>
#include <vector>

/// One ear's worth of samples; 1 is as loud as a file can hold.
using Sound = std::vector<float>;

constexpr int samplesPerSecond = 22050;

inline std::size_t samplesIn(double seconds) { return static_cast<std::size_t>(seconds * samplesPerSecond); }

/// Echoes of a small room. What rings on after the end is added.
void addRoom(Sound& sound);
/// Scales it so that its loudest moment reaches `peak`.
void level(Sound& sound, float peak);
/// Drops what nobody would hear at its end.
void trim(Sound& sound);
void saveWave(const Sound& sound, const std::string& path);
