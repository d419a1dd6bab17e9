#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/data/quests/QuestData.h"
#include "src/ui/UIBase.h"

/// Shows an episode of a friend's story. These friends are characters of the game, not players. An episode has up to
/// three quests, each with a card here. A tap on the card of the current quest opens it.
class CPannelQuestEpisode : public UIBase {
 public:
  static constexpr int screenState = inFront::quest;

  /// `slot` is the number of one of the player's quests (QuestSlots.h). Returns null if the slot is empty.
  static CPannelQuestEpisode* create(int slot);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit CPannelQuestEpisode(int slot);
  void fillQuestCard(int index);
  void onBtnX();
  void story_Image_Touch(ZupSpriteTouch* button);

  const int slot_;
  const EpisodeData episode_;
  const int currentQuestIndex_;  // 0, 1 or 2; negative if the server has sent an invalid quest
  std::array<Ptr<cUIButton>, 3> questCards_;
};
