#include "engine/Audio.h"

#include <gtest/gtest.h>

#include "engine/Files.h"
#include "tests/Silence.h"
#include "tests/Stage.h"

namespace {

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
