#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/data/quests/QuestData.h"
#include "src/ui/UIBase.h"

/// An episode of a friend's story: three quests that belong together. The player can open the current one from here.
class CPannelQuestEpisode : public UIBase {
 public:
  static constexpr int sceneTag = inFront::quest;

  /// Returns null if there is no quest in the slot.
  static CPannelQuestEpisode* create(int slot);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit CPannelQuestEpisode(int slot);
  void addQuest(int index);
  void onBtnX();
  void story_Image_Touch(ZupSpriteTouch* button);

  const int slot_;
  const EpisodeData episode_;
  const int currentIndex_;  // index of the current quest; negative if it isn't one of the three
  std::array<Ptr<cUIButton>, 3> quests_;
};
