#pragma once

#include "src/app/FromAbove.h"

/// The marks in the shop that tell where work can be collected. Whoever draws furniture and clerks shows them.
class WorkMarks : public FromAbove<WorkMarks> {
 public:
  /// The first piece of that kind that is free bears the work's gold. False when there is none.
  virtual bool showAtFurniture(int kind, int work, int gold) = 0;
  virtual void hideAtFurniture(int kind, int work) = 0;

  /// False while the clerk can't show it.
  virtual bool showAtClerk(int clerk, int experience) = 0;
  /// The player has tapped it.
  virtual void collectAtClerk(int clerk, int experience) = 0;
  virtual void hideAtClerk(int clerk) = 0;

 protected:
  ~WorkMarks() = default;
};
