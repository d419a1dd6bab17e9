#pragma once

#include "engine/Actions.h"
#include "engine/Sprite.h"

/// A round gauge: a sprite that only draws a slice of its picture. The slice begins at the top and grows clockwise
/// with the percentage.
class CircularGauge : public Sprite {
 public:
  /// Returns an empty sprite if the image can't be read.
  static CircularGauge* fromFile(const std::string& file);

  float percentage() const { return percentage_; }
  void setPercentage(float percentage);

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  float percentage_ = 0;
};

namespace actions {
/// Changes the percentage of a CircularGauge gradually, beginning at its current value.
Action* changePercentageTo(float seconds, float percentage);
}  // namespace actions
