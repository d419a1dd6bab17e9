#pragma once

#include <string>

/// Plays music and sound effects. Files are MP3 or uncompressed WAV; the file extension doesn't matter. If a file or
/// the sound device is missing, nothing is played, and the log says why.
namespace audio {

/// Replaces the current music. If `loop` is true, the music repeats until it is replaced.
void playMusic(const std::string& file, bool loop);
/// Reads the file on a background thread, so that playMusic() doesn't have to read it.
void preloadMusic(const std::string& file);
void pauseMusic();
void resumeMusic();
bool isMusicPlaying();

/// Returns a handle for stopEffect(), or 0 if the effect can't be played. An effect that was started less than 0.05
/// seconds ago isn't started a second time. In that case, the handle of the first one is returned.
int playEffect(const std::string& file);
void stopEffect(int handle);
/// Decodes the file on a background thread, so that the first playEffect() doesn't have to decode it.
void preloadEffect(const std::string& file);
void unloadEffect(const std::string& file);

/// Has to be called in every frame. If the sound device was lost, for example because the sound server was restarted,
/// this function tries from time to time to open it again. The music then continues.
void reopenDeviceIfLost();
void close();

}  // namespace audio
