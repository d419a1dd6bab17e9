#include "engine/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <atomic>
#include <map>
#include <memory>
#include <optional>
#include <shared_mutex>
#include <string_view>

#include "engine/BackgroundValue.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Log.h"

namespace {

/// The format of a sound file, as stated in its header.
struct Format {
  Mix_MusicType type;
  int bytesPerSecond;  // for MP3, where this varies, the lowest possible number
};

/// Reads a number of `length` bytes, beginning with its lowest byte.
unsigned numberAt(std::string_view bytes, size_t start, int length) {
  unsigned number = 0;
  for (int i = length - 1; i >= 0; --i) number = number << 8 | static_cast<uint8_t>(bytes[start + i]);
  return number;
}

std::optional<Format> readWavFormat(std::string_view bytes) {
  // A WAV file consists of chunks. Each begins with its name and its length, of four bytes each.
  constexpr size_t fileHeaderLength = 12, chunkHeaderLength = 8, formatLength = 16;
  for (size_t chunkStart = fileHeaderLength; chunkStart + chunkHeaderLength + formatLength <= bytes.size();) {
    const size_t length = numberAt(bytes, chunkStart + 4, 4);
    if (bytes.substr(chunkStart, 4) == "fmt ") {
      constexpr unsigned pcmFormat = 1, minRate = 8000, maxRate = 48000;
      const unsigned channels = numberAt(bytes, chunkStart + 10, 2);
      const unsigned rate = numberAt(bytes, chunkStart + 12, 4);  // samples per second
      const unsigned bits = numberAt(bytes, chunkStart + 22, 2);  // per sample
      const bool isUncompressed = numberAt(bytes, chunkStart + 8, 2) == pcmFormat && (bits == 8 || bits == 16);
      if (!isUncompressed || channels < 1 || channels > 2 || rate < minRate || rate > maxRate) return {};
      return Format{MUS_WAV, static_cast<int>(rate * channels * bits / 8)};
    }
    chunkStart += chunkHeaderLength + length + length % 2;  // each chunk has an even length
  }
  return {};
}

/// Returns nullopt for formats that the game doesn't use, although the library could decode them.
std::optional<Format> readFormat(std::string_view bytes) {
  if (bytes.starts_with("RIFF")) return readWavFormat(bytes);
  // An MP3 without an ID3 header begins with eleven bits that are 1: the byte 0xFF and three bits of the next byte.
  // In the result of numberAt(), the first byte is the lowest one.
  const bool isMp3 = bytes.starts_with("ID3") || (bytes.size() > 2 && (numberAt(bytes, 0, 2) & 0xE0FF) == 0xE0FF);
  constexpr int minMp3BytesPerSecond = 1000;
  return isMp3 ? std::optional(Format{MUS_MP3, minMp3BytesPerSecond}) : std::nullopt;
}

/// Whether the effect is short enough to be decoded as a whole into memory. A small file can be too long, because
/// hours of silence take little space in it.
bool fitsIntoMemory(std::string_view bytes, const Format& format) {
  constexpr int64_t bytesPerSample = 2;
  constexpr int64_t decodedBytesPerSecond = MIX_DEFAULT_FREQUENCY * MIX_DEFAULT_CHANNELS * bytesPerSample;
  constexpr int64_t maxDecodedBytes = 200 << 20;
  return static_cast<int64_t>(bytes.size()) / format.bytesPerSecond * decodedBytesPerSecond <= maxDecodedBytes;
}

struct Music {
  std::string file;
  std::string bytes;  // the content of the file; `sdlMusic` reads from here
  bool isLooped = false;
  bool isPaused = false;
  double startPosition = 0;  // where it starts, in seconds: above 0 if it continues after the device was lost
  /// The sound library's object for the music. It also exists after the music has ended. Null if the music isn't
  /// loaded.
  Mix_Music* sdlMusic = nullptr;
};

/// A decoded sound effect. Null if its file can't be played; then the game doesn't read the file again.
using Effect = std::shared_ptr<Mix_Chunk>;

enum class DeviceState { untried, open, missing };

struct PlayingEffect {
  int channel;
  double startedAt;  // in seconds of the game's clock
};

struct State {
  DeviceState deviceState = DeviceState::untried;
  double nextTryAt = 0;  // when to try again to open the device, in seconds of the game's clock
  double secondsBetweenTries = 0;
  Music music;
  std::map<std::string, BackgroundValue<std::optional<std::string>>> preloadedMusic;  // files not played yet
  std::map<std::string, BackgroundValue<Effect>> effects;
  // The keys are the handles that playEffect() returns. A handle stands for one playback, not for a channel, because
  // the channel may play another effect later.
  std::map<int, PlayingEffect> playingEffects;
  int lastHandle = 0;
};

State& state() {
  static auto& state = *new State;
  return state;
}

/// Set on another thread when the device is lost, for example because the sound server has ended.
std::atomic<bool> isDeviceLost;

int handleDeviceEvent(void*, SDL_Event* event) {
  // `iscapture` is true for microphones. `which` is 0 for devices that are not open.
  const SDL_AudioDeviceEvent& device = event->adevice;
  if (event->type == SDL_AUDIODEVICEREMOVED && !device.iscapture && device.which != 0) isDeviceLost = true;
  return 0;
}

/// Several threads can share this lock while they decode or free effects. Opening or closing the device waits until
/// they have finished.
std::shared_mutex deviceMutex;

void closeDevice() {
  const std::lock_guard lock(deviceMutex);
  SDL_DelEventWatch(handleDeviceEvent, nullptr);
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

bool openDevice() {
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
  isDeviceLost = false;
  SDL_AddEventWatch(handleDeviceEvent, nullptr);
  constexpr int samplesPerBuffer = 1024;
  if (const std::lock_guard lock(deviceMutex);
      Mix_OpenAudio(MIX_DEFAULT_FREQUENCY, MIX_DEFAULT_FORMAT, MIX_DEFAULT_CHANNELS, samplesPerBuffer) == 0) {
    Mix_Init(MIX_INIT_MP3);  // now, so that several threads don't do it at the same time later
    // From now on, only this driver is used. While a sound server is restarting, another driver could open the same
    // device directly, and the server would then find it in use.
    SDL_SetHint(SDL_HINT_AUDIODRIVER, SDL_GetCurrentAudioDriver());
    return true;
  }
  closeDevice();
  return false;
}

/// Returns whether the device is open now. Each failed try delays a frame, so the time until the next try gets longer
/// and longer.
bool tryToOpenDevice() {
  constexpr double minSeconds = 2, maxSeconds = 60;
  State& current = state();
  current.deviceState = openDevice() ? DeviceState::open : DeviceState::missing;
  current.secondsBetweenTries = current.deviceState == DeviceState::open
                                    ? 0
                                    : std::clamp(2 * current.secondsBetweenTries, minSeconds, maxSeconds);
  current.nextTryAt = gameClock::now() + current.secondsBetweenTries;
  return current.deviceState == DeviceState::open;
}

bool ensureDeviceOpen() {
  if (state().deviceState == DeviceState::untried && !tryToOpenDevice()) logLine("no sound: %s", SDL_GetError());
  return state().deviceState == DeviceState::open;
}

std::optional<std::string> readSound(const std::string& file) {
  auto bytes = files::read(file);
  if (!bytes) logLine("sound not found: %s", file.c_str());
  return bytes;
}

SDL_RWops* streamOf(const std::string& bytes) {
  return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
}

void startMusic() {
  Music& music = state().music;
  if (const auto format = readFormat(music.bytes))
    music.sdlMusic = Mix_LoadMUSType_RW(streamOf(music.bytes), format->type, /*closeStream=*/1);
  constexpr int endless = -1, once = 1, fadeMilliseconds = 0;
  if (!music.sdlMusic ||
      Mix_FadeInMusicPos(music.sdlMusic, music.isLooped ? endless : once, fadeMilliseconds, music.startPosition) != 0)
    logLine("music not readable: %s", music.file.c_str());
  if (music.isPaused) Mix_PauseMusic();
}

void stopMusic() {
  if (state().music.sdlMusic) Mix_FreeMusic(state().music.sdlMusic);
  state().music.sdlMusic = nullptr;
}

/// Removes all effects, because the next device may need another sample format.
void unloadEffects() {
  state().effects.clear();
  state().playingEffects.clear();
}

void handleDeviceLoss() {
  logLine("the sound device was lost");
  Music& music = state().music;
  if (!Mix_PlayingMusic()) music.bytes.clear();  // the music had already ended, so it must not start again
  if (music.sdlMusic) music.startPosition = std::max(0.0, Mix_GetMusicPosition(music.sdlMusic));
  stopMusic();
  unloadEffects();
  closeDevice();
  state().deviceState = DeviceState::missing;
}

/// Can be called on any thread: an effect that is unloaded while it is being decoded is freed on the decoding thread.
void freeEffect(Mix_Chunk* chunk) {
  const std::shared_lock lock(deviceMutex);
  Mix_FreeChunk(chunk);
}

/// Can be called on any thread.
Effect decodeEffect(const std::string& file) {
  const std::shared_lock lock(deviceMutex);
  if (Mix_QuerySpec(nullptr, nullptr, nullptr) == 0) return nullptr;  // the device was closed in the meantime
  const auto bytes = readSound(file);
  const auto format = bytes ? readFormat(*bytes) : std::nullopt;
  if (format && fitsIntoMemory(*bytes, *format))
    if (Mix_Chunk* chunk = Mix_LoadWAV_RW(streamOf(*bytes), /*closeStream=*/1)) return {chunk, freeEffect};
  if (bytes) logLine("sound not readable: %s", file.c_str());
  return nullptr;
}

/// Returns the effect, which may not be decoded yet: get() waits for it, and begin() decodes it in the background.
const BackgroundValue<Effect>& findOrAddEffect(const std::string& file) {
  return state().effects.try_emplace(file, [file] { return decodeEffect(file); }).first->second;
}

}  // namespace

void audio::playMusic(const std::string& file, bool loop) {
  stopMusic();
  state().music = {};
  const auto preloaded = state().preloadedMusic.extract(file);
  auto bytes = preloaded ? std::move(preloaded.mapped().get()) : readSound(file);
  if (!bytes) return;
  state().music = {file, std::move(*bytes), loop};
  if (ensureDeviceOpen()) startMusic();
}

void audio::preloadMusic(const std::string& file) {
  if (ensureDeviceOpen())
    state().preloadedMusic.try_emplace(file, [file] { return readSound(file); }).first->second.begin();
}

void audio::pauseMusic() {
  state().music.isPaused = true;
  Mix_PauseMusic();
}

void audio::resumeMusic() {
  state().music.isPaused = false;
  Mix_ResumeMusic();
}

bool audio::isMusicPlaying() { return Mix_PlayingMusic() && !Mix_PausedMusic(); }

int audio::playEffect(const std::string& file) {
  Mix_Chunk* chunk = ensureDeviceOpen() ? findOrAddEffect(file).get().get() : nullptr;
  if (!chunk) return 0;
  // If the same effect has only just started, it isn't started again. The two would sound like one effect, but so
  // loud that it is distorted.
  constexpr double minSecondsBetweenStarts = 0.05;
  const double now = gameClock::now();
  for (const auto& [handle, playing] : state().playingEffects)
    if (now - playing.startedAt < minSecondsBetweenStarts && Mix_Playing(playing.channel) &&
        Mix_GetChunk(playing.channel) == chunk)
      return handle;
  constexpr int anyFreeChannel = -1, allChannels = -1, noRepetitions = 0;
  int channel = Mix_PlayChannel(anyFreeChannel, chunk, noRepetitions);
  // If all channels are in use, the oldest effect is stopped. Players hardly notice that. But if a button made no
  // sound, they would think that it doesn't work.
  if (channel < 0) channel = Mix_PlayChannel(Mix_GroupOldest(allChannels), chunk, noRepetitions);
  if (channel < 0) return 0;
  std::erase_if(state().playingEffects, [&](const auto& playing) { return playing.second.channel == channel; });
  state().playingEffects[++state().lastHandle] = {channel, now};
  return state().lastHandle;
}

void audio::stopEffect(int handle) {
  const auto playing = state().playingEffects.extract(handle);
  if (playing) Mix_HaltChannel(playing.mapped().channel);
}

void audio::preloadEffect(const std::string& file) {
  if (ensureDeviceOpen() && !state().effects.contains(file)) findOrAddEffect(file).begin();
}

void audio::unloadEffect(const std::string& file) { state().effects.erase(file); }

void audio::reopenDeviceIfLost() {
  if (state().deviceState == DeviceState::open && isDeviceLost) handleDeviceLoss();
  if (state().deviceState != DeviceState::missing || gameClock::now() < state().nextTryAt || !tryToOpenDevice())
    return;
  logLine("the sound device is open again");
  if (!state().music.bytes.empty()) startMusic();
}

void audio::close() {
  stopMusic();
  unloadEffects();
  if (state().deviceState == DeviceState::open) closeDevice();
  state() = {};
}
