#pragma once

#include "engine/Actions.h"
#include "engine/Sprite.h"

/// A sprite that shows a percentage of itself: a slice that grows clockwise from the top.
class ProgressTimer : public Sprite {
 public:
  /// An empty one when the image cannot be read.
  static ProgressTimer* fromFile(const std::string& file);

  float percentage() const { return percentage_; }
  void setPercentage(float percentage);

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  float percentage_ = 0;
};

namespace actions {
/// Moves a ProgressTimer's percentage from where it stands.
Action* progressTo(float seconds, float percentage);
}  // namespace actions
