#pragma once

#include "engine/Node.h"

/// What is shown beside a quest's button: a moving arrow if the quest is new or complete, otherwise a balloon with
/// its progress, for some seconds.
class UIQuestState : public Node {
 public:
  enum Kind { unread, inProgress, complete };

  UIQuestState(int slot, Kind kind);

  void onEnter() override;
  /// Moves this beside the quest's button at that place. It is hidden while another page is shown.
  void SetPosArrage(int place, bool isOnPage);
  void SetVisibleAllIcon(bool visible);
  /// The size of the area in which the arrow moves; zero if there is no arrow.
  Size arrowArea() const { return arrowArea_; }

 private:
  void addArrow(const char* image);
  void addProgress(int slot);
  void updateVisible();

  Size arrowArea_;
  bool shouldShow_ = true;
  bool isOnPage_ = false;
};
