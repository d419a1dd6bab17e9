#include "engine/CircularGauge.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace {

/// Returns the point at which a clock's hand would meet the edge of the box from (0, 0) to (1, 1). `turn` says how
/// far the hand has turned, from 0 to 1: at 0 it points up, at 0.25 to the right.
Point edgeAt(float turn) {
  const float angle = turn * 2 * std::numbers::pi_v<float>;
  const Point direction{std::sin(angle), std::cos(angle)};
  const float length = 0.5f / std::max(std::abs(direction.x), std::abs(direction.y));
  return {0.5f + direction.x * length, 0.5f + direction.y * length};
}

class PercentageChange : public TimedAction {
 public:
  PercentageChange(float seconds, float goal) : TimedAction(seconds), goal_(goal) {}

 private:
  void onStart(Node& node) override {
    if (const auto* gauge = dynamic_cast<CircularGauge*>(&node)) from_ = gauge->percentage();
  }
  void showProgress(Node& node, float progress) override {
    if (auto* gauge = dynamic_cast<CircularGauge*>(&node)) gauge->setPercentage(from_ + (goal_ - from_) * progress);
  }

  float goal_;
  float from_ = 0;
};

}  // namespace

CircularGauge* CircularGauge::fromFile(const std::string& file) {
  auto* gauge = new CircularGauge;
  gauge->setTexture(textures::load(file));
  return gauge;
}

void CircularGauge::setPercentage(float percentage) { percentage_ = std::clamp(percentage, 0.f, 100.f); }

void CircularGauge::draw(Canvas& canvas, const Transform& toWindow) {
  if (!texture() || percentage_ <= 0) return;
  const Rect& area = frame().textureArea;
  const float shownPart = percentage_ / 100;
  // Converts a point of the box from (0, 0) to (1, 1) into a corner of a triangle.
  const auto toCorner = [&](Point inBox) {
    return Canvas::Corner{{inBox.x * size().width, inBox.y * size().height},
                          {area.x + inBox.x * area.width, area.y + (1 - inBox.y) * area.height}};
  };
  // Points on the edge of the box, as parts of a full turn: the top, the four corners, and the top again. Between two
  // of these points, the slice is a triangle.
  constexpr std::array<float, 6> turns = {0, 0.125f, 0.375f, 0.625f, 0.875f, 1};
  std::array<Canvas::Corner, 3 * (turns.size() - 1)> triangleCorners;
  size_t cornerCount = 0;
  for (size_t i = 0; i + 1 < turns.size() && turns[i] < shownPart; ++i) {
    triangleCorners[cornerCount++] = toCorner({0.5f, 0.5f});
    triangleCorners[cornerCount++] = toCorner(edgeAt(turns[i]));
    triangleCorners[cornerCount++] = toCorner(edgeAt(std::min(turns[i + 1], shownPart)));
  }
  canvas.drawTriangles(*texture(), {triangleCorners.data(), cornerCount}, toWindow, look());
}

Action* actions::changePercentageTo(float seconds, float percentage) {
  return new PercentageChange(seconds, percentage);
}
