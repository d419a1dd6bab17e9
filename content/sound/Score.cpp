#include "content/sound/Score.h"

#include <cmath>
#include <regex>
#include <sstream>
#include <stdexcept>

#include "content/sound/Instruments.h"

namespace {

/// "A4" is 440 Hz, "A#4" half a tone higher.
double frequency(const std::string& note) {
  static const std::regex form("([A-G])(#?)([0-9])");
  std::smatch parts;
  if (!std::regex_match(note, parts, form)) throw std::runtime_error("not a note: " + note);
  const int name = static_cast<int>(std::string("C D EF G A B").find(parts.str(1)));
  const int sharp = static_cast<int>(parts.length(2)), octave = std::stoi(parts.str(3));
  return 440 * std::exp2((name + sharp - 9) / 12.0 + octave - 4);
}

void performPart(const std::string& part, double step, Sound& sound) {
  std::istringstream in(part);
  std::string name;
  in >> name;
  const Instrument& player = instrument(name);
  double time = 0;
  for (std::string word; in >> word;) {
    const size_t equals = word.find('=');
    const double steps = equals == std::string::npos ? 1 : std::stod(word.substr(equals + 1));
    std::istringstream chord(word.substr(0, equals));
    for (std::string note; word[0] != '.' && std::getline(chord, note, '+');)
      play(player, frequency(note), time, steps * step, sound);
    time += steps * step;
  }
}

}  // namespace

void perform(const std::string& score, double step, Sound& sound) {
  std::istringstream parts(score);
  for (std::string part; std::getline(parts, part, '|');) performPart(part, step, sound);
}
