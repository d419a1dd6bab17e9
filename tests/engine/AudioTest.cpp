#include "engine/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <dlfcn.h>
#include <gtest/gtest.h>

#include <atomic>
#include <csignal>
#include <cstdlib>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "tests/Silence.h"
#include "tests/Stage.h"

namespace {

std::atomic<int> begunEffects = 0, decodedEffects = 0;

template <class Function>
Function* libraryFunction(const char* name) {
  return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

}  // namespace

// The game calls these two instead of the sound library's functions, which they call in turn.

extern "C" Mix_Chunk* Mix_LoadWAV_RW(SDL_RWops* file, int closesFile) {
  ++begunEffects;
  begunEffects.notify_one();
  Mix_Chunk* effect = libraryFunction<decltype(Mix_LoadWAV_RW)>("Mix_LoadWAV_RW")(file, closesFile);
  ++decodedEffects;
  return effect;
}

extern "C" void Mix_CloseAudio() {
  EXPECT_EQ(decodedEffects, begunEffects) << "the library can crash if it decodes effects meanwhile";
  libraryFunction<decltype(Mix_CloseAudio)>("Mix_CloseAudio")();
}

namespace {

TEST(Audio, PlaysFilesByTheirContentNotTheirName) {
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
  gameClock::advance(0.1);
  const int laterEffect = audio::playEffect("/sound.mp3");
  EXPECT_NE(laterEffect, effect) << "a sound that is played again later must have a handle of its own";
  files::write("/other.mp3", silence());
  EXPECT_NE(audio::playEffect("/other.mp3"), laterEffect);
  EXPECT_EQ(audio::playEffect("/sound.mp3"), laterEffect)
      << "a sound that is asked for twice at the same moment is played once and has one handle";
  audio::stopEffect(effect);
  audio::stopEffect(effect);
  audio::unloadEffect("/sound.mp3");
  EXPECT_NE(audio::playEffect("/sound.mp3"), 0);
  EXPECT_EXIT(std::raise(SIGTERM), testing::KilledBySignal(SIGTERM), "")
      << "the sound library must not catch signals";
}

/// An MP3 file without sound. Each frame lasts about 1/40 second.
std::string silentMp3(int frames) {
  constexpr size_t frameSize = 417;
  std::string sound;
  for (int i = 0; i < frames; ++i) sound += "\xFF\xFB\x90\xC4" + std::string(frameSize - 4, '\0');
  return sound;
}

TEST(Audio, PlaysLongMp3FilesAsMusicButNotAsEffects) {
  const Stage stage;
  for (const auto& [frames, isShort] : {std::pair(100, true), {4000, false}}) {
    const std::string name = "/" + std::to_string(frames);
    files::write(name, silentMp3(frames));
    EXPECT_EQ(audio::playEffect(name) != 0, isShort);
    audio::playMusic(name, false);
    EXPECT_TRUE(audio::isMusicPlaying());
  }
}

TEST(Audio, PlaysANewEffectHoweverManyAreAlreadyPlaying) {
  const Stage stage;
  for (int i = 0; i < 20; ++i) {
    const std::string name = "/" + std::to_string(i);
    files::write(name, silentMp3(100));
    EXPECT_NE(audio::playEffect(name), 0) << "effect " << i;
  }
}

TEST(Audio, StaysSilentForFilesItCannotPlay) {
  const Stage stage;
  files::write("/noise.mp3", "no sound at all");
  constexpr size_t encoding = 20, samplesPerSecond = 24;
  constexpr char aLaw = 6;
  files::write("/packed.mp3", silence().replace(encoding, 1, 1, aLaw));
  files::write("/hoursLong.mp3", silence().replace(samplesPerSecond, 2, "\1\0", 2));
  for (const char* file : {"/noise.mp3", "/missing.mp3", "/packed.mp3", "/hoursLong.mp3"}) {
    SCOPED_TRACE(file);
    EXPECT_EQ(audio::playEffect(file), 0);
    audio::playMusic(file, true);
    EXPECT_FALSE(audio::isMusicPlaying());
  }
}

void loseTheSoundServer() {
  setenv("SDL_AUDIODRIVER", "gone", 1);
  SDL_Event event{SDL_AUDIODEVICEREMOVED};
  event.adevice.which = 2;
  SDL_PushEvent(&event);
}

TEST(Audio, DeviceCanDisappearWhileEffectsAreDecoded) {
  Stage stage;
  const std::string effects[] = {"/1", "/2", "/3", "/4", "/5", "/6"};
  constexpr int framesOfLongEffect = 1000;  // so many that decoding isn't over when the device disappears
  for (const std::string& effect : effects) files::write(effect, silentMp3(framesOfLongEffect));
  for (const std::string& effect : effects) audio::preloadEffect(effect);
  begunEffects.wait(0);
  loseTheSoundServer();
  stage.run(5);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  stage.run(5);
  for (const std::string& effect : effects) audio::preloadEffect(effect);
  audio::unloadEffect("/5");
  EXPECT_NE(audio::playEffect("/5"), 0);
  EXPECT_NE(audio::playEffect("/6"), 0);
}

TEST(Audio, ContinuesWhenTheSoundServerIsBack) {
  Stage stage;
  files::write("/sound.mp3", silence());
  audio::playMusic("/sound.mp3", true);
  for (const bool isPausedByGame : {false, true}) {
    loseTheSoundServer();
    stage.run(5);
    EXPECT_FALSE(audio::isMusicPlaying());
    EXPECT_EQ(audio::playEffect("/sound.mp3"), 0);
    if (isPausedByGame) audio::pauseMusic();

    setenv("SDL_AUDIODRIVER", "dummy", 1);
    stage.run(5);
    EXPECT_NE(audio::isMusicPlaying(), isPausedByGame);
    EXPECT_NE(audio::playEffect("/sound.mp3"), 0);
  }
  audio::resumeMusic();
  EXPECT_TRUE(audio::isMusicPlaying());
}

TEST(Audio, MusicBeginsWhenADeviceAppears) {
  Stage stage;
  files::write("/sound.mp3", silence());
  setenv("SDL_AUDIODRIVER", "gone", 1);
  audio::playMusic("/sound.mp3", true);
  stage.run(5);
  EXPECT_FALSE(audio::isMusicPlaying());
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  stage.run(5);
  EXPECT_TRUE(audio::isMusicPlaying());
  EXPECT_NE(audio::playEffect("/sound.mp3"), 0);
}

}  // namespace
