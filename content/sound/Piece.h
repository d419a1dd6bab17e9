#pragma once

#include <string>
#include <vector>

// The music as it would stand on paper. Score.h says how notes are written.

struct Chord {
  const char* name;
  const char* root;
  const char* fifth;
  /// From below.
  std::vector<const char*> notes;
};

/// What an instrument does to go with the chords: a pattern for each bar, then again from the first. In it r and f
/// are the chord's root and fifth, a, b and c its notes, and v all of them together.
struct Accompanist {
  const char* instrument;
  std::vector<std::string> bars;
};

struct Bar {
  const char* chord;
  const char* tune;
  /// A second voice, where there is one.
  const char* answer = nullptr;
};

struct Section {
  int stepsPerBar;
  std::vector<Accompanist> band;
  const char* singer;
  const char* answerer;
  std::vector<Bar> bars;
};

/// Throws when there is no such chord.
const Chord& chord(const std::string& name);

/// From the first bar to the last, which leads back into the first.
const std::vector<Section>& piece();
/// Seconds to a step, which is an eighth note.
constexpr double musicStep = 0.25;
