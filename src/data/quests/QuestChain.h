#pragma once

#include "src/app/PlistTable.h"
#include "src/data/quests/QuestData.h"

/// The files of one chain of quests. They are read for the first quest of it and stay for the others.
class QuestChain {
 public:
  /// False while one of the chain's files is missing.
  bool load(const QuestData& quest);

  /// The number of the last quest.
  int length() const;
  /// Adds to the quest what its file says; false when the chain has no such quest.
  bool describe(QuestData& quest) const;
  QuestMentData ment(int number) const;
  /// The one that the quest belongs to.
  EpisodeData episode(int number) const;

 private:
  int slot_ = 0;
  int chain_ = 0;
  PlistTable quests_;
  PlistTable ments_;
  PlistTable episodes_;
};
