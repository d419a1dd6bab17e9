#include "engine/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <map>
#include <optional>

#include "engine/Files.h"
#include "engine/Log.h"

namespace {

/// A sound's bytes have to outlive whatever plays them.
struct Music {
  std::string bytes;
  Mix_Music* music = nullptr;
};

struct State {
  std::optional<bool> isOpen;
  Music music;
  std::map<std::string, Mix_Chunk*> effects;
  // A handle names one playing of an effect: its channel may have gone on to another since.
  std::map<int, int> channels;
  int lastHandle = 0;
};

State& state() {
  static auto& state = *new State;
  return state;
}

bool isOpen() {
  if (!state().isOpen) {
    state().isOpen = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
                     Mix_OpenAudio(MIX_DEFAULT_FREQUENCY, MIX_DEFAULT_FORMAT, MIX_DEFAULT_CHANNELS, 1024) == 0;
    if (!*state().isOpen) logLine("no sound: %s", SDL_GetError());
  }
  return *state().isOpen;
}

std::optional<std::string> readSound(const std::string& file) {
  auto bytes = isOpen() ? files::read(file) : std::nullopt;
  if (!bytes && isOpen()) logLine("sound not found: %s", file.c_str());
  return bytes;
}

SDL_RWops* open(const std::string& bytes) { return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())); }

void freeMusic() {
  if (state().music.music) Mix_FreeMusic(state().music.music);
  state().music = {};
}

/// Null for a sound that cannot be played; it is tried once.
Mix_Chunk* effect(const std::string& file) {
  const auto known = state().effects.find(file);
  if (known != state().effects.end()) return known->second;
  const auto bytes = readSound(file);
  Mix_Chunk* chunk = bytes ? Mix_LoadWAV_RW(open(*bytes), 1) : nullptr;
  if (bytes && !chunk) logLine("sound not readable: %s: %s", file.c_str(), Mix_GetError());
  return state().effects[file] = chunk;
}

}  // namespace

void audio::playMusic(const std::string& file, bool loop) {
  freeMusic();
  auto bytes = readSound(file);
  if (!bytes) return;
  state().music.bytes = std::move(*bytes);
  state().music.music = Mix_LoadMUS_RW(open(state().music.bytes), 1);
  if (!state().music.music || Mix_PlayMusic(state().music.music, loop ? -1 : 1) != 0)
    logLine("music not readable: %s: %s", file.c_str(), Mix_GetError());
}

void audio::pauseMusic() { Mix_PauseMusic(); }

void audio::resumeMusic() { Mix_ResumeMusic(); }

bool audio::isMusicPlaying() { return Mix_PlayingMusic() && !Mix_PausedMusic(); }

int audio::playEffect(const std::string& file) {
  Mix_Chunk* chunk = effect(file);
  const int channel = chunk ? Mix_PlayChannel(-1, chunk, 0) : -1;
  if (channel < 0) return 0;
  std::erase_if(state().channels, [&](const auto& playing) { return playing.second == channel; });
  state().channels[++state().lastHandle] = channel;
  return state().lastHandle;
}

void audio::stopEffect(int handle) {
  const auto playing = state().channels.extract(handle);
  if (playing) Mix_HaltChannel(playing.mapped());
}

void audio::preloadEffect(const std::string& file) { effect(file); }

void audio::unloadEffect(const std::string& file) {
  const auto known = state().effects.extract(file);
  if (known && known.mapped()) Mix_FreeChunk(known.mapped());
}

void audio::close() {
  if (!state().isOpen.value_or(false)) return;
  freeMusic();
  while (!state().effects.empty()) unloadEffect(std::string(state().effects.begin()->first));
  Mix_CloseAudio();
  state().isOpen.reset();
}
