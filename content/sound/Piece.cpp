#include "content/sound/Piece.h"

#include <algorithm>
#include <stdexcept>

namespace {

const Chord chords[] = {{"C", "C2", "G2", {"E3", "A3", "D4"}},     {"Cmaj7", "C2", "G2", {"E3", "B3", "D4"}},
                        {"C9", "C2", "G2", {"E3", "Bb3", "D4"}},   {"Cm7", "C2", "G2", {"G3", "Bb3", "Eb4"}},
                        {"Dm7", "D2", "A2", {"F3", "A3", "C4"}},   {"Dm7b5", "D2", "Ab2", {"F3", "Ab3", "C4"}},
                        {"D9", "D2", "A2", {"F#3", "C4", "E4"}},   {"Ebmaj7", "Eb2", "Bb2", {"G3", "Bb3", "D4"}},
                        {"Em7", "E2", "B2", {"G3", "B3", "D4"}},   {"E7", "E2", "B2", {"G#3", "B3", "D4"}},
                        {"Fmaj7", "F2", "C2", {"E3", "A3", "C4"}}, {"Fm6", "F2", "C2", {"D3", "Ab3", "C4"}},
                        {"G7", "G2", "D2", {"F3", "B3", "D4"}},    {"Gsus", "G2", "D2", {"F3", "A3", "D4"}},
                        {"Gm7", "G2", "D2", {"F3", "Bb3", "D4"}},  {"Abmaj7", "Ab2", "Eb2", {"G3", "C4", "Eb4"}},
                        {"Am7", "A2", "E2", {"E3", "G3", "C4"}},   {"A7", "A2", "E2", {"G3", "C#4", "E4"}},
                        {"Bb7", "Bb2", "F2", {"Ab3", "D4", "F4"}}};

const std::vector<Accompanist> bossaNova{{"bass", {"r=3 f f=3 r"}},
                                         {"guitar", {"v=3 v=3 v=2", ".=2 v=3 v=3"}},
                                         {"shaker", {"A8 . E9 A8 A8 . E9 A8"}},
                                         {"rim", {"A5=3 A5=3 A5=2", ".=2 A5=3 A5=3"}}};
const std::vector<Accompanist> ballad{{"bass", {"r=6 f=2", "r=8"}},
                                      {"guitar", {"a b c b a b c b", "a b c b c b a=2"}}};
const std::vector<Accompanist> stroll{{"bass", {"r=3 r=3 f=2"}},
                                      {"strings", {"v=8"}},
                                      {"guitar", {". a b c . c b=2", ". a b c=5"}},
                                      {"shaker", {"A8=2 E9=2 A8=2 E9 A8"}}};
const std::vector<Accompanist> waltz{{"bass", {"r=6", "f=6"}}, {"guitar", {".=2 v=2 v=2", ".=2 v=4"}}};
const std::vector<Accompanist> sway{{"bass", {"r=3 f=5", "r=3 f=3 r=2"}},
                                    {"guitar", {".=2 v=3 v=3", "v=3 v=5"}},
                                    {"shaker", {"A8=2 E9=2 A8=2 E9=2"}}};
const std::vector<Accompanist> evening{{"bass", {"r=8"}}, {"strings", {"v=8"}}, {"guitar", {".=2 a=2 b=2 c=2"}}};

const std::vector<Section> sections{
    // The first theme, in C, and its answer.
    {8,
     bossaNova,
     "musicbox",
     "vibes",
     {{"Cmaj7", "E5=3 G5 E5=2 B4=2"},
      {"Am7", "C5=2 B4 G4=5"},
      {"Dm7", "F5=3 A5 F5=2 C5=2"},
      {"G7", "D5=2 B4 G4=5"},
      {"Em7", "G5=3 B5 G5=2 D5=2"},
      {"A7", "E5=2 C#5 A4=5"},
      {"Dm7", "F5 A5 C6=2 A5=2 F5=2"},
      {"G7", "E5=2 D5=2 B4=2 G4=2"},
      {"Fmaj7", "A5=3 C6 A5=2 E5=2"},
      {"Fm6", "Ab5=3 C6 Ab5=2 F5=2"},
      {"Em7", "G5=3 B5 G5=2 E5=2"},
      {"A7", "G5=2 E5=2 C#5=2 A4=2"},
      {"Dm7", "F5 E5 D5=2 A5=4"},
      {"G7", "G5 F5 E5=2 D5=2 B4=2"},
      {"C", "C5=3 E5 G5=4", ".=6 D5 E5"},
      {"C9", "E5=8", ".=4 G4=2 Bb4=2"}}},
    // The second theme, without drums.
    {8,
     ballad,
     "vibes",
     "musicbox",
     {{"Fmaj7", ". A4 C5 E5=5"},
      {"Em7", "D5=3 C5 B4=4"},
      {"Dm7", ". F4 A4 C5=5"},
      {"Cmaj7", "B4=3 A4 G4=4", ".=4 D5 E5 G5=2"},
      {"Fmaj7", ". A4 C5 E5=3 F5 G5"},
      {"E7", "G#5=3 F5 E5=4"},
      {"Am7", "A5=3 G5 E5=2 C5=2"},
      {"D9", "E5=2 D5=6", ".=4 F#5 A5 C6=2"},
      {"Fmaj7", ". C5 E5 G5=5"},
      {"Fm6", "Ab5=3 G5 F5=4"},
      {"Em7", "E5=2 G5 B5=5"},
      {"Am7", "A5=3 G5 E5=4"},
      {"Dm7", ". F5 E5 D5 A4=4"},
      {"G7", ". E5 D5 B4 G4=4"},
      {"C", ". G4 A4 D5 E5=4"},
      {"Bb7", "D5=8", ".=4 F5 Ab5 Bb5=2"}}},
    // The bridge, in E flat.
    {8,
     stroll,
     "marimba",
     "vibes",
     {{"Ebmaj7", "G4 Bb4 D5=2 C5 Bb4 G4=2"},
      {"Cm7", "Eb5=3 D5 C5=2 Bb4=2"},
      {"Abmaj7", "C5 Eb5 G5=2 F5 Eb5 C5=2"},
      {"Bb7", "Ab5=3 G5 F5=2 D5=2"},
      {"Gm7", "D5 F5 Bb5=3 G5 F5=2"},
      {"Abmaj7", "Eb5=3 F5 G5=4", ".=4 C5=2 Eb5=2"},
      {"Dm7b5", "F5=3 Eb5 D5=2 C5=2", "Ab4=8"},
      {"G7", "B4=2 D5 F5 E5=2 D5=2", "G4=8"}}},
    // The first theme as a waltz.
    {6,
     waltz,
     "harp",
     "musicbox",
     {{"Cmaj7", "E5=2 G5=2 E5=2"},
      {"Am7", "B4=2 C5=4", ".=3 E5 G5=2"},
      {"Dm7", "F5=2 A5=2 F5=2"},
      {"G7", "D5=2 B4=4", ".=3 D5 G5=2"},
      {"Em7", "G5=2 B5=2 G5=2"},
      {"A7", "E5=2 C#5=4", ".=3 E5 A5=2"},
      {"Dm7", "F5 A5 C6=2 A5=2"},
      {"G7", "B5=2 A5 G5 F5 D5"},
      {"Fmaj7", "A5=3 G5 A5 C6"},
      {"Fm6", "Ab5=4 F5=2"},
      {"Em7", "G5=3 F#5 G5 B5"},
      {"A7", "G5=2 E5=2 C#5=2"},
      {"Dm7", "F5=2 E5=2 D5=2"},
      {"G7", "F5=2 E5=2 B4=2"},
      {"C", "C5=2 E5=2 G5=2"},
      {"C9", "E5=6", ".=2 G5=2 Bb5=2"}}},
    // The second theme again, in the rhythm of the first.
    {8,
     sway,
     "whistle",
     "musicbox",
     {{"Fmaj7", "E5=3 F5 E5=2 C5=2"},
      {"Em7", "D5=3 E5 D5=2 B4=2"},
      {"Dm7", "C5=3 D5 C5=2 A4=2"},
      {"Cmaj7", "B4=2 A4=2 G4=4", ".=4 E5 G5 B5=2"},
      {"Fmaj7", "A4=3 B4 C5=2 E5=2"},
      {"E7", "G#5=3 F5 E5=2 D5=2"},
      {"Am7", "C5=3 D5 E5=4", ".=4 C5 E5 A5=2"},
      {"Gsus", "D5=8", ".=4 A5=2 G5=2"}}},
    // The end, which is quiet and uses parts of the first theme. It leads back to the first bar.
    {8,
     evening,
     "musicbox",
     "vibes",
     {{"Cmaj7", "E5=6 G5=2"},
      {"Am7", "E5=4 B4=4"},
      {"Fmaj7", "C5=8", ".=4 E5=4"},
      {"Fm6", ".=4 Ab4=2 C5=2", "F5=8"},
      {"Em7", "D5=6 B4=2"},
      {"Am7", "C5=4 A4=4"},
      {"Dm7", "A4=4 C5=4", ".=2 F5=6"},
      {"G7", "G4=2 B4=2 D5=2 F5=2"}}}};

}  // namespace

const Chord& chord(const std::string& name) {
  const auto* found = std::ranges::find_if(chords, [&](const Chord& one) { return one.name == name; });
  if (found == std::end(chords)) throw std::runtime_error("no chord is called " + name);
  return *found;
}

const std::vector<Section>& piece() { return sections; }
