#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/data/quests/QuestData.h"
#include "src/ui/UIBase.h"

/// Three quests that belong together in a friend's story. The one that the player has reached opens from here.
class CPannelQuestEpisode : public UIBase {
 public:
  static constexpr int sceneTag = inFront::quest;

  /// Null without a quest in the slot.
  static CPannelQuestEpisode* create(int slot);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit CPannelQuestEpisode(int slot);
  void addQuest(int number);
  void onBtnX();
  void story_Image_Touch(ZupSpriteTouch* button);

  const int slot_;
  const EpisodeData episode_;
  const int current_;  // of the three; below 0 when it is none of them
  std::array<Ptr<cUIButton>, 3> quests_;
};
