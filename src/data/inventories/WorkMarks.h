#pragma once

#include "src/app/UpperLayerInterface.h"

/// When a clerk's work is done, marks in the shop show where the player can collect its gold and experience. A higher
/// layer draws them. `work` is the id of the work, `clerk` the id of the clerk. The hide functions don't remove a
/// mark's picture: they only let the furniture or the clerk show another mark.
class WorkMarks : public UpperLayerInterface<WorkMarks> {
 public:
  /// Shows the gold at the first piece of furniture of this kind that doesn't show other gold. Returns false if there
  /// is none.
  virtual bool showAtFurniture(int kind, int work, int gold) = 0;
  virtual void hideAtFurniture(int kind, int work) = 0;

  /// Shows the experience at the clerk. Returns false if that isn't possible now.
  virtual bool showAtClerk(int clerk, int experience) = 0;
  /// Called when the player has tapped the mark at a clerk. Requests the experience.
  virtual void collectAtClerk(int clerk, int experience) = 0;
  virtual void hideAtClerk(int clerk) = 0;

 protected:
  ~WorkMarks() = default;
};
