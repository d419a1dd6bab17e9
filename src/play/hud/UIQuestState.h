#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// The balloon beside a quest's button.
class UIQuestState : public Node {
 public:
  enum Kind { fresh, inProgress, complete };

  explicit UIQuestState(int slot) : slot(slot) {}

  void AddSprite() { notBuilt("UIQuestState::AddSprite"); }
  /// False when it is on the stage already.
  bool setMoveAni(int /*kind*/, Point /*at*/) {
    notBuilt("UIQuestState::setMoveAni");
    return false;
  }
  void SetPosArrage(int /*position*/) { notBuilt("UIQuestState::SetPosArrage"); }
  void SetVisibleAllIcon(bool /*visible*/) { notBuilt("UIQuestState::SetVisibleAllIcon"); }
  void stopAni() { notBuilt("UIQuestState::stopAni"); }

  const int slot;
};
