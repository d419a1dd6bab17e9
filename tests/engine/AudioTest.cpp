#include "engine/Audio.h"

#include <gtest/gtest.h>

#include "engine/Files.h"
#include "tests/Stage.h"

namespace {

/// A second of silence: a WAV file whatever it is called.
std::string silence() {
  constexpr uint32_t rate = 8000;
  std::string sound = "RIFF";
  const auto number = [&](uint32_t value, int bytes) {
    for (int i = 0; i < bytes; ++i) sound += static_cast<char>(value >> (8 * i));
  };
  number(36 + rate, 4);
  sound += "WAVEfmt ";
  for (const auto& [value, bytes] : {std::pair(16u, 4), {1u, 2}, {1u, 2}, {rate, 4}, {rate, 4}, {1u, 2}, {8u, 2}})
    number(value, bytes);
  sound += "data";
  number(rate, 4);
  return sound + std::string(rate, '\x80');
}

TEST(Audio, PlaysByContent) {
  const Stage stage;
  files::write("/sound.mp3", silence());
  audio::playMusic("/sound.mp3", true);
  EXPECT_TRUE(audio::isMusicPlaying());
  audio::pauseMusic();
  EXPECT_FALSE(audio::isMusicPlaying());
  audio::resumeMusic();
  EXPECT_TRUE(audio::isMusicPlaying());

  const int effect = audio::playEffect("/sound.mp3");
  EXPECT_NE(effect, 0);
  audio::stopEffect(effect);
  audio::stopEffect(effect);
  audio::unloadEffect("/sound.mp3");
  EXPECT_NE(audio::playEffect("/sound.mp3"), 0);
}

TEST(Audio, WhatCannotBePlayedIsSilence) {
  const Stage stage;
  files::write("/noise.mp3", "no sound at all");
  for (const char* file : {"/noise.mp3", "/missing.mp3"}) {
    EXPECT_EQ(audio::playEffect(file), 0);
    audio::playMusic(file, true);
    EXPECT_FALSE(audio::isMusicPlaying());
  }
}

}  // namespace
