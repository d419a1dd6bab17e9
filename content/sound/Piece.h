#pragma once

#include <string>
#include <vector>

// The notes of the music. Score.h explains how they are written.

struct Chord {
  const char* name;
  const char* root;
  const char* fifth;
  /// The lowest note comes first.
  std::vector<const char*> notes;
};

/// An instrument that accompanies the melody. `bars` contains a pattern for each bar; after the last one, the first
/// is used again. In a pattern, r and f are the root and the fifth of the chord, a, b and c are its notes, and v
/// stands for all notes together.
struct Accompanist {
  const char* instrument;
  std::vector<std::string> bars;
};

struct Bar {
  const char* chord;
  const char* tune;
  /// The notes of a second voice, or null.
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

/// The sections of the music, in the order in which they are played.
const std::vector<Section>& piece();
/// The length of a step in seconds. A step is an eighth note.
constexpr double musicStep = 0.25;
