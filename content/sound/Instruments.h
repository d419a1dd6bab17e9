#pragma once

#include <string>
#include <vector>

#include "content/sound/Sound.h"

/// One of the tones that sound together in a note.
struct Partial {
  double ratio;
  double loudness = 1;
  /// How many times faster than the first it dies away.
  double haste = 1;
};

struct Instrument {
  const char* name;
  std::vector<Partial> partials;
  double loudness = 1;
  double attack = 0.002;
  /// Seconds in which a struck note loses two thirds of its strength. It rings on after its time; with 0 a note is
  /// held and ends with it.
  double ring = 0;
  /// Semitones that the pitch moves by during the note.
  double bend = 0;
  /// How much breath, brush or water goes with the tone, at its pitch.
  double noise = 0;
  /// Throats shape the tone: two pairs of frequencies, from one vowel to the next.
  std::vector<double> vowels = {};
  /// Semitones that a long note trembles by.
  double vibrato = 0;
};

/// Throws when there is no such instrument.
const Instrument& instrument(const std::string& name);

/// Adds a note to the sound, which grows when it has to.
void play(const Instrument& instrument, double frequency, double start, double seconds, Sound& sound);
