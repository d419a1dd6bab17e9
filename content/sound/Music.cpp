#include "content/sound/Music.h"

#include <string>

#include "content/sound/Score.h"

namespace {

/// Eight steps of a bossa nova.
struct Bar {
  const char* root;
  const char* fifth;
  const char* chord;
  const char* tune;
};

constexpr Bar bars[] = {
    {"C2", "G2", "E3+B3+D4", "E6=3 G6 E6=2 B5=2"},    {"C2", "G2", "E3+A3+D4", "C6=2 B5 G5=5"},
    {"D2", "A2", "F3+C4+E4", "F6=3 A6 F6=2 C6=2"},    {"G2", "D2", "F3+B3+E4", "D6=2 B5 G5=5"},
    {"E2", "B2", "G3+D4+F#4", "G6=3 B6 G6=2 D6=2"},   {"A2", "E2", "G3+C#4+F#4", "E6=2 C#6 A5=5"},
    {"D2", "A2", "F3+C4+E4", "F6 A6 C7=2 A6=2 F6=2"}, {"G2", "D2", "F3+B3+E4", "E6=2 D6=2 B5=2 G5=2"},
    {"F2", "C2", "E3+A3+C4", "A6=3 C7 A6=2 E6=2"},    {"F2", "C2", "D3+G#3+C4", "G#6=3 C7 G#6=2 F6=2"},
    {"E2", "B2", "G3+B3+D4", "G6=3 B6 G6=2 E6=2"},    {"A2", "E2", "G3+C#4+E4", "G6=2 E6=2 C#6=2 A5=2"},
    {"D2", "A2", "F3+A3+C4", "F6 E6 D6=2 A6=4"},      {"G2", "D2", "F3+A3+D4", "G6 F6 E6=2 D6=2 B5=2"},
    {"C2", "G2", "E3+A3+D4", "C6=3 E6 G6=2 C7=2"},    {"G2", "D2", "F3+B3+D4", ".=3 G5 B5 D6 F6 G6"}};

std::string score() {
  std::string bass = "bass", guitar = "guitar", tune = "musicbox", shaker = "shaker", rim = "rim";
  for (size_t i = 0; i < std::size(bars); ++i) {
    const auto& [root, fifth, chord, melody] = bars[i];
    const bool answer = i % 2;
    const std::string strum = std::string(" ") + chord;
    bass += std::string(" ") + root + "=3 " + fifth + " " + fifth + "=3 " + root;
    guitar += answer ? " .=2" + strum + "=3" + strum + "=3" : strum + "=3" + strum + "=3" + strum + "=2";
    tune += std::string(" ") + melody;
    shaker += " A8 . E9 A8 A8 . E9 A8";
    rim += answer ? " .=2 A5=3 A5=3" : " A5=3 A5=3 A5=2";
  }
  return bass + "|" + guitar + "|" + tune + "|" + shaker + "|" + rim;
}

}  // namespace

Sound music() {
  constexpr double step = 0.24;
  Sound sound;
  perform(score(), step, sound);
  addRoom(sound);
  // What still rings at the end is heard at the beginning of the next round.
  const size_t round = samplesIn(std::size(bars) * 8 * step);
  for (size_t i = round; i < sound.size(); ++i) sound[i - round] += sound[i];
  sound.resize(round);
  level(sound, 0.5f);
  return sound;
}
