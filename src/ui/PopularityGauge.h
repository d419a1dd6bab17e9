#pragma once

#include "engine/Label.h"

/// Shows at the top of a screen how many popularity points the player's shop gets for its furniture and the clerks'
/// clothes, and how many points count at most at the player's level. It updates itself.
class PopularityGauge : public Node {
 public:
  PopularityGauge();

  void onEnter() override;
  /// Shows these points in addition to those of the shop. They belong to clothes that a clerk is only trying on.
  void setTriedOnPoints(int points) { triedOnPoints_ = points; }

 private:
  void refresh();

  Ptr<Sprite> bar_;
  Ptr<Label> text_;
  int triedOnPoints_ = 0;
};
