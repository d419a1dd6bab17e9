#include "engine/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/Chance.h"
#include "engine/Plist.h"
#include "engine/Timers.h"

namespace {

float randomUpTo(float max) { return max * static_cast<float>(chance::randomNumber()) / INT32_MAX; }

Color anyBrightColor() {
  const auto channel = [] { return static_cast<uint8_t>(155 + chance::randomNumber() % 101); };
  return {channel(), channel(), channel()};
}

}  // namespace

Particles* Particles::fromFile(const std::string& plistFile) {
  const auto properties = readPlist(plistFile);
  if (!properties) return nullptr;
  const auto number = [&](const char* key, float max, float min = 0) {
    return std::clamp(leadingNumber((*properties)[key].text()), min, max);
  };
  // Greater numbers in the file are reduced to these. The player would see no difference.
  constexpr float maxSeconds = 60, maxSparks = 1000, maxPoints = 10000;
  Texture* texture = textures::load(plistFile.substr(0, plistFile.rfind('/') + 1) + (*properties)["image"].text());
  if (!texture) return nullptr;
  auto* particles = new Particles;
  particles->texture_ = texture;
  particles->sparkLifeSeconds_ = number("life", maxSeconds);
  particles->gravity_ = number("gravity", maxPoints, -maxPoints);
  particles->startSize_ = number("startSize", maxPoints);
  particles->endSize_ = number("endSize", maxPoints);
  particles->sparks_.resize(static_cast<size_t>(number("count", maxSparks)));
  for (Spark& spark : particles->sparks_) {
    const float direction = randomUpTo(2 * std::numbers::pi_v<float>);
    const float speed = number("speed", maxPoints) * (0.5f + randomUpTo(0.5f));
    spark = {{},
             {std::cos(direction) * speed, std::sin(direction) * speed},
             anyBrightColor(),
             -randomUpTo(number("seconds", maxSeconds))};
  }
  return particles;
}

void Particles::onEnter() { timers::callEvery(timers::eachFrame, {this, &Particles::updateSparks}); }

void Particles::updateSparks(float seconds) {
  bool isAnyLeft = false;
  for (Spark& spark : sparks_) {
    spark.age += seconds;
    isAnyLeft = isAnyLeft || spark.age < sparkLifeSeconds_;
    if (spark.age < 0) continue;
    spark.velocity.y -= gravity_ * seconds;
    spark.position = spark.position + spark.velocity * seconds;
  }
  if (!isAnyLeft) removeFromParent();
}

void Particles::draw(Canvas& canvas, const Transform& toWindow) {
  const Rect wholeTexture{0, 0, static_cast<float>(texture_->pixelWidth()),
                          static_cast<float>(texture_->pixelHeight())};
  for (const Spark& spark : sparks_) {
    if (spark.age < 0 || spark.age >= sparkLifeSeconds_) continue;
    const float partOfLife = spark.age / sparkLifeSeconds_;
    const float size = startSize_ + (endSize_ - startSize_) * partOfLife;
    const Point corner = spark.position - Point{size / 2, size / 2};
    const Look look{.color = spark.color, .opacity = static_cast<uint8_t>(255 * (1 - partOfLife))};
    canvas.drawBox(*texture_, wholeTexture, {size, size}, toWindow * Transform{1, 0, 0, 1, corner.x, corner.y}, look);
  }
}
