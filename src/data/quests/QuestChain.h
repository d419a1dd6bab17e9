#pragma once

#include "src/app/PlistTable.h"
#include "src/data/quests/QuestData.h"

/// The files of one chain of quests. They are read for its first quest and kept for the others.
class QuestChain {
 public:
  /// Reads the files for this quest, unless they were read before. Returns false if one of them is missing.
  bool load(const QuestData& quest);

  /// The number of the last quest.
  int length() const;
  /// Fills in what the files say about the quest. Returns false if the chain has no such quest.
  bool fillIn(QuestData& quest) const;
  QuestMentData questTexts(int number) const;
  /// The episode that the quest belongs to.
  EpisodeData episode(int number) const;

 private:
  int slot_ = 0;
  int chain_ = 0;
  PlistTable quests_;
  PlistTable texts_;
  PlistTable episodes_;
};
