#include "src/data/ZupSoundManager.h"

#include <string>

#include "engine/Audio.h"
#include "engine/Settings.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Notices.h"

namespace {

std::string soundPath(const std::string& name) { return "Resources/UI_Resources/Sound/" + name + ".mp3"; }

/// Returns an empty text if the sound table doesn't contain the number.
std::string effectFile(int id) {
  const SoundData* sound = SoundManager::getInstance()->getItemByID(id);
  return sound ? soundPath(sound->fileName) : "";
}

}  // namespace

ZupSoundManager* ZupSoundManager::sharedData() {
  static ZupSoundManager* const manager = [] {
    audio::preloadMusic(soundPath("bg"));
    return new ZupSoundManager;
  }();
  return manager;
}

void ZupSoundManager::PlaySoundBGM_Idx(int, bool loop) { audio::playMusic(soundPath("bg"), loop); }

void ZupSoundManager::StopSoundBGM() { audio::pauseMusic(); }

void ZupSoundManager::PlaySoundEffecIdx(int id, bool isStoppable) {
  const std::string file = effectFile(id);
  if (file.empty() || !settings::getBool("OPTION_SOUND_EFFECT")) return;
  const int handle = audio::playEffect(file);
  if (isStoppable) player().stoppableEffect = handle;
}

void ZupSoundManager::StopSoundEffecIdx() { audio::stopEffect(player().stoppableEffect); }

void ZupSoundManager::preloadEffectIdx(int id) {
  const std::string file = id ? effectFile(id) : "";  // 0 means that there is nothing to load
  if (!file.empty()) audio::preloadEffect(file);
}

void ZupSoundManager::unloadEffectIdx(int id) {
  const std::string file = effectFile(id);
  if (!file.empty()) audio::unloadEffect(file);
}
