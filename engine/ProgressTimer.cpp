#include "engine/ProgressTimer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace {

/// Where a clock's hand would meet the edge of the box from (0, 0) to (1, 1). `turn` goes from 0 to 1: 0 is the top,
/// 0.25 the right.
Point edgeAt(float turn) {
  const float angle = turn * 2 * std::numbers::pi_v<float>;
  const Point hand{std::sin(angle), std::cos(angle)};
  const float reach = 0.5f / std::max(std::abs(hand.x), std::abs(hand.y));
  return {0.5f + hand.x * reach, 0.5f + hand.y * reach};
}

class Progress : public TimedAction {
 public:
  Progress(float seconds, float goal) : TimedAction(seconds), goal_(goal) {}

 private:
  void onStart(Node& node) override {
    if (const auto* timer = dynamic_cast<ProgressTimer*>(&node)) from_ = timer->percentage();
  }
  void showProgress(Node& node, float progress) override {
    if (auto* timer = dynamic_cast<ProgressTimer*>(&node)) timer->setPercentage(from_ + (goal_ - from_) * progress);
  }

  float goal_;
  float from_ = 0;
};

}  // namespace

ProgressTimer* ProgressTimer::fromFile(const std::string& file) {
  auto* timer = new ProgressTimer;
  timer->setTexture(textures::load(file));
  return timer;
}

void ProgressTimer::setPercentage(float percentage) { percentage_ = std::clamp(percentage, 0.f, 100.f); }

void ProgressTimer::draw(Canvas& canvas, const Transform& toWindow) {
  if (!texture() || percentage_ <= 0) return;
  const Rect& pixels = frame().textureArea;
  const float shownPart = percentage_ / 100;
  // Converts a point of the box from (0, 0) to (1, 1) into a corner of a triangle.
  const auto corner = [&](Point inBox) {
    return Canvas::Corner{{inBox.x * size().width, inBox.y * size().height},
                          {pixels.x + inBox.x * pixels.width, pixels.y + (1 - inBox.y) * pixels.height}};
  };
  // The top and the corners of the box, as parts of a full turn. Between two of them, the slice is a triangle.
  constexpr std::array<float, 6> corners = {0, 0.125f, 0.375f, 0.625f, 0.875f, 1};
  std::array<Canvas::Corner, 15> triangleCorners;
  size_t count = 0;
  for (size_t i = 0; i + 1 < corners.size() && corners[i] < shownPart; ++i) {
    triangleCorners[count++] = corner({0.5f, 0.5f});
    triangleCorners[count++] = corner(edgeAt(corners[i]));
    triangleCorners[count++] = corner(edgeAt(std::min(corners[i + 1], shownPart)));
  }
  canvas.drawTriangles(*texture(), {triangleCorners.data(), count}, toWindow, look());
}

Action* actions::progressTo(float seconds, float percentage) { return new Progress(seconds, percentage); }
