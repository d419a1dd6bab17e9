#pragma once

#include <string>

/// Music and sound effects, by file name. A file is a plain WAV or an MP3, whatever its ending.
/// A missing file or device is silence and one log line.
namespace audio {

void playMusic(const std::string& file, bool loop);
/// Reads it beside the game, so that the frame that plays it needn't.
void preloadMusic(const std::string& file);
void pauseMusic();
void resumeMusic();
bool isMusicPlaying();

/// Answers a handle for stopEffect, 0 when nothing plays. The same at the same moment is played once, and has one.
int playEffect(const std::string& file);
void stopEffect(int handle);
/// Decodes it beside the game, so that the frame that first plays it needn't.
void preloadEffect(const std::string& file);
void unloadEffect(const std::string& file);

/// Opens the device as soon as there is one: it may come late, or be lost, as when the sound server starts anew. The
/// music goes on. Once a frame.
void keepOpen();
void close();

}  // namespace audio
