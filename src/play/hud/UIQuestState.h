#pragma once

#include "engine/Node.h"

/// What stands beside a quest's button: an arrow that sways when the quest is new or done, or for some seconds a
/// balloon that tells how far it is.
class UIQuestState : public Node {
 public:
  enum Kind { fresh, inProgress, complete };

  UIQuestState(int slot, Kind kind);

  void onEnter() override;
  void SetPosArrage(int place, bool isOnPage);
  void SetVisibleAllIcon(bool visible);
  /// How far the arrow reaches; nothing without one.
  Size reach() const { return reach_; }

 private:
  void addArrow(const char* image);
  void addProgress(int slot);
  void updateVisible();

  Size reach_;
  bool isWanted_ = true;
  bool isOnPage_ = false;
};
