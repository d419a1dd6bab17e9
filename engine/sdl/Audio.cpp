#include "engine/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <map>
#include <memory>
#include <optional>
#include <string_view>

#include "engine/Ahead.h"
#include "engine/Files.h"
#include "engine/Log.h"

namespace {

/// What a file says of itself before anything is decoded.
struct Format {
  Mix_MusicType type;
  int bytesPerSecond;  // no fewer than these
};

unsigned numberAt(std::string_view bytes, size_t at, int length) {
  unsigned number = 0;
  for (int i = length - 1; i >= 0; --i) number = number << 8 | static_cast<uint8_t>(bytes[at + i]);
  return number;
}

std::optional<Format> readWavFormat(std::string_view bytes) {
  constexpr size_t fileHeader = 12, chunkHeader = 8, format = 16;
  for (size_t at = fileHeader; at + chunkHeader + format <= bytes.size();) {
    const size_t length = numberAt(bytes, at + 4, 4);
    if (bytes.substr(at, 4) == "fmt ") {
      constexpr unsigned plainSamples = 1, slowest = 8000, fastest = 48000;
      const unsigned channels = numberAt(bytes, at + 10, 2);
      const unsigned rate = numberAt(bytes, at + 12, 4);
      const unsigned bits = numberAt(bytes, at + 22, 2);
      const bool isPlain = numberAt(bytes, at + 8, 2) == plainSamples && (bits == 8 || bits == 16);
      if (!isPlain || channels < 1 || channels > 2 || rate < slowest || rate > fastest) return {};
      return Format{MUS_WAV, static_cast<int>(rate * channels * bits / 8)};
    }
    at += chunkHeader + length + length % 2;
  }
  return {};
}

/// Nothing for what the game has no sounds in: the library below has a decoder for everything.
std::optional<Format> readFormat(std::string_view bytes) {
  if (bytes.starts_with("RIFF")) return readWavFormat(bytes);
  const bool isMp3 = bytes.starts_with("ID3") || (bytes.size() > 2 && (numberAt(bytes, 0, 2) & 0xE0FF) == 0xE0FF);
  constexpr int slowestMp3 = 1000;
  return isMp3 ? std::optional(Format{MUS_MP3, slowestMp3}) : std::nullopt;
}

/// An effect is decoded whole: a small file of silence can be hours long.
bool fitsIntoMemory(std::string_view bytes, const Format& format) {
  constexpr int64_t decodedPerSecond = MIX_DEFAULT_FREQUENCY * MIX_DEFAULT_CHANNELS * 2;
  constexpr int64_t most = 200 << 20;
  return static_cast<int64_t>(bytes.size()) / format.bytesPerSecond * decodedPerSecond <= most;
}

/// A sound's bytes have to outlive whatever plays them.
struct Music {
  std::string bytes;
  Mix_Music* music = nullptr;
};

/// Null for a sound that can't be played; it is tried once.
using Effect = std::shared_ptr<Mix_Chunk>;

struct State {
  std::optional<bool> isOpen;
  Music music;
  std::map<std::string, Ahead<std::optional<std::string>>> nextMusic;  // until it is played
  std::map<std::string, Ahead<Effect>> effects;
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
    Mix_Init(MIX_INIT_MP3);  // or several threads would do it with their first effects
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

/// Any thread.
Effect decode(const std::string& file) {
  const auto bytes = readSound(file);
  const auto format = bytes ? readFormat(*bytes) : std::nullopt;
  if (format && fitsIntoMemory(*bytes, *format))
    if (Mix_Chunk* chunk = Mix_LoadWAV_RW(open(*bytes), 1)) return {chunk, Mix_FreeChunk};
  if (bytes) logLine("sound not readable: %s", file.c_str());
  return nullptr;
}

const Ahead<Effect>& effect(const std::string& file) {
  return state().effects.try_emplace(file, [file] { return decode(file); }).first->second;
}

}  // namespace

void audio::playMusic(const std::string& file, bool loop) {
  freeMusic();
  const auto read = state().nextMusic.extract(file);
  auto bytes = read ? std::move(read.mapped().get()) : readSound(file);
  if (!bytes) return;
  state().music.bytes = std::move(*bytes);
  if (const auto format = readFormat(state().music.bytes))
    state().music.music = Mix_LoadMUSType_RW(open(state().music.bytes), format->type, 1);
  if (!state().music.music || Mix_PlayMusic(state().music.music, loop ? -1 : 1) != 0)
    logLine("music not readable: %s", file.c_str());
}

void audio::preloadMusic(const std::string& file) {
  if (isOpen()) state().nextMusic.try_emplace(file, [file] { return readSound(file); }).first->second.begin();
}

void audio::pauseMusic() { Mix_PauseMusic(); }

void audio::resumeMusic() { Mix_ResumeMusic(); }

bool audio::isMusicPlaying() { return Mix_PlayingMusic() && !Mix_PausedMusic(); }

int audio::playEffect(const std::string& file) {
  Mix_Chunk* chunk = isOpen() ? effect(file).get().get() : nullptr;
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

void audio::preloadEffect(const std::string& file) {
  if (isOpen() && !state().effects.contains(file)) effect(file).begin();
}

void audio::unloadEffect(const std::string& file) { state().effects.erase(file); }

void audio::close() {
  if (!state().isOpen.value_or(false)) return;
  freeMusic();
  state().nextMusic.clear();
  state().effects.clear();
  Mix_CloseAudio();
  state().isOpen.reset();
}
