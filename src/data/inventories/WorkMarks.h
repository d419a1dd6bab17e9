#pragma once

#include "src/app/UpperLayerInterface.h"

/// The marks in the shop that show where gold and experience can be collected. A higher layer draws them.
class WorkMarks : public UpperLayerInterface<WorkMarks> {
 public:
  /// Shows the gold at the first free piece of furniture of this kind. Returns false if there is none.
  virtual bool showAtFurniture(int kind, int work, int gold) = 0;
  virtual void hideAtFurniture(int kind, int work) = 0;

  /// Returns false if the clerk can't show the mark now.
  virtual bool showAtClerk(int clerk, int experience) = 0;
  /// Called when the player has tapped the mark.
  virtual void collectAtClerk(int clerk, int experience) = 0;
  virtual void hideAtClerk(int clerk) = 0;

 protected:
  ~WorkMarks() = default;
};
