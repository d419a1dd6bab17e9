#pragma once

/// Plays the game's music and its sound effects. A sound effect has a number in the sound table. The player can
/// switch off the music, the effects or both.
class ZupSoundManager {
 public:
  // Numbers of sound effects that several screens use
  static constexpr int itemReceived = 4;  // the player has bought or won something
  static constexpr int textSent = 7;
  static constexpr int openedOrClosed = 34;
  static constexpr int bookClosed = 35;
  static constexpr int click = 36;
  static constexpr int newLevelOrAward = 44;
  static constexpr int reward = 184;

  static ZupSoundManager* sharedData();

  /// Plays the background music ("BGM"). There is only one piece of music, so `index` has no effect.
  void PlaySoundBGM_Idx(int index, bool loop);
  void StopSoundBGM();
  /// Plays the sound effect with this number. If `isStoppable` is true, StopSoundEffecIdx() can stop it.
  void PlaySoundEffecIdx(int id, bool isStoppable = false);
  /// Stops the last sound effect that was played with `isStoppable`.
  void StopSoundEffecIdx();
  void preloadEffectIdx(int id);
  void unloadEffectIdx(int id);
};

inline void playEffect(int id) { ZupSoundManager::sharedData()->PlaySoundEffecIdx(id); }
