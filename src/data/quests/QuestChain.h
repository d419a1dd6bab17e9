#pragma once

#include "src/app/PlistTable.h"
#include "src/data/quests/QuestData.h"

/// Reads the files about a chain: quests that the player gets one after the other. The files stay in memory until
/// another chain is loaded.
class QuestChain {
 public:
  /// Reads the files of the chain that this quest belongs to, unless they are already in memory. Returns false if one
  /// of them is missing.
  bool load(const QuestData& quest);

  int lastQuestNumber() const;
  /// Fills in what the files say about the quest. Returns false if the chain has no such quest.
  bool fillIn(QuestData& quest) const;
  QuestMentData questTexts(int questNumber) const;
  EpisodeData episode(int questNumber) const;

 private:
  // The chain whose files are in memory, and its slot (QuestSlots.h)
  int slot_ = 0;
  int chain_ = 0;
  PlistTable quests_;
  PlistTable texts_;
  PlistTable episodes_;
};
