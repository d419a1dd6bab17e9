#pragma once

#include <string>
#include <vector>

#include "content/sound/Sound.h"

/// One of the tones of which a note consists. `ratio` is its frequency divided by that of the note.
struct Partial {
  double ratio;
  double loudness = 1;
  /// How many times faster than the first tone it fades away.
  double decayFactor = 1;
};

struct Instrument {
  const char* name;
  std::vector<Partial> partials;
  double loudness = 1;
  double attack = 0.002;
  /// Seconds in which a note loses two thirds of its loudness. It may ring longer than the score says. If this is 0,
  /// the note is held at the same loudness and ends when the score says.
  double ring = 0;
  /// How many semitones the pitch rises during the note.
  double bend = 0;
  /// How much noise is mixed with the tone, such as the sound of breath, a brush or water. It has the pitch of the
  /// note.
  double noise = 0;
  /// For voices: two frequencies that make up the first vowel, and two for the second. The voice changes from one to
  /// the other during the note.
  std::vector<double> vowels = {};
  /// How many semitones the pitch of a long note trembles.
  double vibrato = 0;
};

/// Throws when there is no such instrument.
const Instrument& instrument(const std::string& name);

/// Adds a note to the sound. The sound becomes longer if necessary. `start` is in seconds.
void play(const Instrument& instrument, double frequency, double start, double seconds, Sound& sound);
