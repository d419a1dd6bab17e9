#pragma once

#include "engine/Label.h"

/// How popular the player's shop is, and how much its level allows, in the head of a screen. It follows by itself.
class PopularityGauge : public Node {
 public:
  PopularityGauge();

  void onEnter() override;
  /// Counts what the player is only trying, too.
  void setTried(int points) { tried_ = points; }

 private:
  void refresh();

  Ptr<Sprite> bar_;
  Ptr<Label> text_;
  int tried_ = 0;
};
