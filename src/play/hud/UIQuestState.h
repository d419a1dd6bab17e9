#pragma once

#include "engine/Node.h"

/// Shows the state of a quest beside its button. If the quest is new or complete, a moving arrow points at the
/// button. Otherwise a balloon shows the progress for some seconds.
class UIQuestState : public Node {
 public:
  /// The quest's state. `unread`: the player hasn't accepted the new quest yet.
  enum Kind { unread, inProgress, complete };

  UIQuestState(int slot, Kind kind);

  void onEnter() override;
  /// Moves the arrow or balloon beside the quest's button. `place` is the button's place in the column, from 1. If
  /// `isOnCurrentPage` is false, another page is shown, and the arrow or balloon is hidden.
  void SetPosArrage(int place, bool isOnCurrentPage);
  void SetVisibleAllIcon(bool visible);
  /// The size of the area in which the arrow moves; zero if there is no arrow.
  Size arrowArea() const { return arrowArea_; }

 private:
  void addArrow(const char* image);
  void addProgress(int slot);
  void updateVisible();

  Size arrowArea_;
  bool shouldShow_ = true;
  bool isOnCurrentPage_ = false;
};
