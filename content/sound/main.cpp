#include <cstdio>
#include <exception>
#include <filesystem>
#include <iostream>
#include <stdexcept>

#include "content/sound/Effects.h"
#include "content/sound/Music.h"
#include "content/sound/Score.h"

namespace {

/// Saves a WAVE file with the ending mp3, because the game looks for files of that name. It recognises the format by
/// the content.
void save(const Sound& sound, const std::filesystem::path& folder, const std::string& name) {
  saveWave(sound, folder / (name + ".mp3"));
}

Sound played(const Effect& effect) {
  Sound sound;
  perform(effect.score, effectStep, sound);
  addRoom(sound);
  level(sound, effect.peak);
  trim(sound);
  return sound;
}

}  // namespace

/// make-sounds FOLDER: creates the folder, with the music and all sound effects.
int main(int count, char** arguments) try {
  if (count < 2) throw std::runtime_error("usage: make-sounds FOLDER");
  const std::filesystem::path folder = arguments[1];
  std::filesystem::create_directories(folder);
  save(music(), folder, "bg");
  for (const Effect& effect : effects()) {
    char name[16];
    std::snprintf(name, sizeof name, "effect_%03d", effect.number);
    save(played(effect), folder, name);
  }
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
