#include "content/sound/Instruments.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>
#include <stdexcept>

namespace {

std::vector<Partial> voice() {
  std::vector<Partial> partials;
  for (int i = 1; i <= 24; ++i) partials.push_back({i * 1.0, 1 / std::sqrt(i)});
  return partials;
}

const Instrument instruments[] = {
    {"musicbox", {{1}, {0.5, 0.4}, {2, 0.12, 2}, {3, 0.2, 3}, {6.3, 0.08, 9}}, 0.8, 0.001, 0.3},
    {"bell", {{1}, {2, 0.5, 1.4}, {3.01, 0.3, 2.5}, {4.2, 0.15, 4}, {5.4, 0.1, 6}}, 0.7, 0.001, 0.28},
    {"coin", {{1}, {1.51, 0.7, 1.3}, {2.76, 0.5, 2}, {4.1, 0.2, 4}}, 0.6, 0.001, 0.16},
    {"marimba", {{1}, {3.9, 0.3, 4}, {9.2, 0.08, 9}}, 1, 0.001, 0.13},
    {"wood", {{1}, {2.4, 0.5, 2}, {4.3, 0.3, 3}}, 1, 0.001, 0.035, 0, 0.6},
    {"pop", {{1}, {2, 0.15}}, 1, 0.002, 0.035, 9},
    {"drop", {{1}}, 0.9, 0.003, 0.05, 14},
    {"guitar", {{1}, {2, 0.5, 1.6}, {3, 0.28, 2.4}, {4, 0.14, 3.4}, {5, 0.08, 5}}, 0.5, 0.004, 0.35},
    {"harp", {{1}, {2, 0.3, 1.5}, {3, 0.12, 2.5}, {4, 0.05, 4}}, 0.55, 0.004, 0.5},
    {"vibes", {{1}, {2, 0.1, 1.5}, {4, 0.22, 2.5}, {10, 0.04, 8}}, 0.6, 0.006, 0.6},
    {"strings", {{1}, {2, 0.35}, {3, 0.15}, {4, 0.06}}, 0.28, 0.25, 0.9},
    {"bass", {{1}, {2, 0.9, 1.3}, {3, 0.5, 2}, {4, 0.2, 3}}, 0.5, 0.006, 0.45},
    {"shaker", {}, 0.35, 0.008, 0.022, 0, 1},
    {"rim", {{1}, {1.7, 0.6}}, 0.3, 0.001, 0.014, 0, 0.5},
    {"flute", {{1}, {2, 0.2}, {3, 0.06}}, 0.7, 0.03, 0, 0, 0.05},
    {"whistle", {{1}, {2, 0.12}, {3, 0.04}}, 0.45, 0.05, 0, 0, 0.02, {}, 0.2},
    {"horn", {{1}, {2, 0.7}, {3, 0.5}, {4, 0.3}, {5, 0.2}, {6, 0.1}}, 0.45, 0.015, 0, 0},
    {"slide", {{1}, {2, 0.3}}, 0.6, 0.01, 0, -5},
    {"rise", {{1}, {2, 0.2}, {3, 0.1}}, 0.6, 0.01, 0, 12},
    {"blade", {{1, 0.3}, {1.47, 0.3}}, 0.6, 0.001, 0.03, 4, 1.2},
    {"wind", {}, 0.8, 0.08, 0, 10, 1},
    {"air", {}, 0.8, 0.12, 0, 0, 1},
    {"brush", {}, 0.8, 0.03, 0, -7, 1},
    {"woman", voice(), 0.5, 0.03, 0, 2, 0.02, {450, 1900, 900, 1400}},
    {"man", voice(), 0.5, 0.03, 0, 2, 0.02, {380, 1500, 720, 1150}}};

/// A filter that only lets frequencies near a given one pass.
class Band {
 public:
  double pass(double sample, double frequency) {
    const double step = 2 * std::sin(std::numbers::pi * std::min(frequency / samplesPerSecond, 0.16));
    low_ += step * band_;
    band_ += step * (sample - low_ - 0.6 * band_);
    return band_;
  }

 private:
  double low_ = 0, band_ = 0;
};

/// How loud a frequency is in a voice that changes from one vowel to another. `done` is how far it has changed, from
/// 0 to 1.
double carried(const std::vector<double>& vowels, double frequency, double done) {
  if (vowels.empty()) return 1;
  double carried = 0;
  for (const size_t i : {0, 1}) {
    const double away = (frequency - std::lerp(vowels[i], vowels[i + 2], done)) / 170;
    carried += std::exp(-away * away) / (i + 1.0);
  }
  return carried;
}

/// The volume at a moment of a note. It rises at the beginning; notes that are held also fade out at the end.
double strength(const Instrument& instrument, double time, double seconds) {
  constexpr double release = 0.04;
  const double attack = std::min(1.0, time / instrument.attack);
  return instrument.ring > 0 ? attack : attack * std::clamp((seconds - time) / release, 0.0, 1.0);
}

}  // namespace

const Instrument& instrument(const std::string& name) {
  const auto* found = std::ranges::find_if(instruments, [&](const Instrument& one) { return one.name == name; });
  if (found == std::end(instruments)) throw std::runtime_error("no instrument is called " + name);
  return *found;
}

void play(const Instrument& instrument, double frequency, double start, double seconds, Sound& sound) {
  constexpr double twoPi = 2 * std::numbers::pi;
  const double length = instrument.ring > 0 ? 6 * instrument.ring : seconds;
  const size_t first = samplesIn(start);
  sound.resize(std::max(sound.size(), first + samplesIn(length)));
  std::minstd_rand chance(static_cast<unsigned>(first) + 1);
  std::uniform_real_distribution<double> hiss(-1, 1);
  Band band;
  double turns = 0;
  for (size_t i = 0; i < samplesIn(length); ++i) {
    const double time = static_cast<double>(i) / samplesPerSecond;
    const double done = std::min(1.0, time / seconds);
    const double tremble = instrument.vibrato * std::min(1.0, time * 2) * std::sin(twoPi * 5 * time);
    const double pitch = frequency * std::exp2((instrument.bend * done + tremble) / 12);
    const double decay = instrument.ring > 0 ? time / instrument.ring : 0;
    turns += pitch / samplesPerSecond;
    double sample = instrument.noise > 0 ? instrument.noise * band.pass(hiss(chance), pitch) * std::exp(-decay) : 0;
    for (const Partial& partial : instrument.partials) {
      constexpr double inaudible = 9;
      if (pitch * partial.ratio > samplesPerSecond / 2.2 || decay * partial.decayFactor > inaudible) continue;
      sample += partial.loudness * carried(instrument.vowels, pitch * partial.ratio, done) *
                std::exp(-decay * partial.decayFactor) * std::sin(twoPi * turns * partial.ratio);
    }
    sound[first + i] += static_cast<float>(instrument.loudness * strength(instrument, time, seconds) * sample);
  }
}
