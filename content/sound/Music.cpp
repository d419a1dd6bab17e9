#include "content/sound/Music.h"

#include <cmath>
#include <stdexcept>
#include <string>

#include "content/sound/Piece.h"
#include "content/sound/Score.h"

namespace {

/// Replaces the letters in a pattern by the notes of a chord. See Accompanist for their meaning.
std::string inChord(const std::string& pattern, const Chord& chord) {
  const auto& [name, root, fifth, notes] = chord;
  std::string played;
  for (const char letter : pattern) switch (letter) {
      case 'r': played += root; break;
      case 'f': played += fifth; break;
      case 'a': played += notes[0]; break;
      case 'b': played += notes[1]; break;
      case 'c': played += notes[2]; break;
      case 'v': played += std::string(notes[0]) + "+" + notes[1] + "+" + notes[2]; break;
      default: played += letter;
    }
  return played;
}

/// Plays one instrument for one bar. Throws if the notes don't fill the bar exactly, because the instruments would no
/// longer play together.
void playBar(const char* instrument, const std::string& notes, double start, double length, Sound& sound) {
  const double end = perform(std::string(instrument) + " " + notes, musicStep, sound, start);
  if (std::abs(end - start - length) > 0.001) throw std::runtime_error("this doesn't fill a bar: " + notes);
}

}  // namespace

Sound music() {
  Sound sound;
  double now = 0;
  for (const Section& section : piece()) {
    const double length = section.stepsPerBar * musicStep;
    for (size_t i = 0; i < section.bars.size(); ++i, now += length) {
      const auto& [name, tune, answer] = section.bars[i];
      for (const auto& [instrument, bars] : section.band)
        playBar(instrument, inChord(bars[i % bars.size()], chord(name)), now, length, sound);
      playBar(section.singer, tune, now, length, sound);
      if (answer) playBar(section.answerer, answer, now, length, sound);
    }
  }
  addRoom(sound);
  // The music is repeated. Notes that still ring at its end are added to its beginning.
  const size_t round = samplesIn(now);
  for (size_t i = round; i < sound.size(); ++i) sound[i - round] += sound[i];
  sound.resize(round);
  level(sound, 0.45f);
  return sound;
}
