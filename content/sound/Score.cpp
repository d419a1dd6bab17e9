#include "content/sound/Score.h"

#include <algorithm>
#include <cmath>
#include <regex>
#include <sstream>
#include <stdexcept>

#include "content/sound/Instruments.h"

namespace {

/// "A4" is 440 Hz, "A#4" half a tone higher, "Ab4" half a tone lower.
double frequency(const std::string& note) {
  static const std::regex form("([A-G])([#b]?)([0-9])");
  std::smatch parts;
  if (!std::regex_match(note, parts, form)) throw std::runtime_error("not a note: " + note);
  const int name = static_cast<int>(std::string("C D EF G A B").find(parts.str(1)));
  const int raised = parts.str(2) == "#" ? 1 : parts.str(2) == "b" ? -1 : 0;
  return 440 * std::exp2((name + raised - 9) / 12.0 + std::stoi(parts.str(3)) - 4);
}

/// Plays the part of one instrument and returns the time at which it ends.
double performPart(const std::string& part, double step, double time, Sound& sound) {
  std::istringstream in(part);
  std::string name;
  in >> name;
  const Instrument& player = instrument(name);
  for (std::string word; in >> word;) {
    const size_t equals = word.find('=');
    const double steps = equals == std::string::npos ? 1 : std::stod(word.substr(equals + 1));
    std::istringstream chord(word.substr(0, equals));
    // The notes of a chord begin one shortly after the other, as if a hand played them.
    double reached = time;
    for (std::string note; word[0] != '.' && std::getline(chord, note, '+'); reached += 0.01)
      play(player, frequency(note), reached, steps * step, sound);
    time += steps * step;
  }
  return time;
}

}  // namespace

double perform(const std::string& score, double step, Sound& sound, double start) {
  std::istringstream parts(score);
  double end = start;
  for (std::string part; std::getline(parts, part, '|');) end = std::max(end, performPart(part, step, start, sound));
  return end;
}
