#include "engine/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/Chance.h"
#include "engine/Plist.h"
#include "engine/Timers.h"

namespace {

float randomUpTo(float most) { return most * static_cast<float>(chance::next()) / INT32_MAX; }

Color anyBrightColor() {
  const auto channel = [] { return static_cast<uint8_t>(155 + chance::next() % 101); };
  return {channel(), channel(), channel()};
}

}  // namespace

Particles* Particles::fromFile(const std::string& plistFile) {
  const auto list = readPlist(plistFile);
  if (!list) return nullptr;
  const auto number = [&](const char* key, float most, float least = 0) {
    return std::clamp(leadingNumber((*list)[key].text()), least, most);
  };
  // Limits for the values in the file. More sparks could not be told apart.
  constexpr float mostSeconds = 60, mostSparks = 1000, mostPoints = 10000;
  Texture* texture = textures::load(plistFile.substr(0, plistFile.rfind('/') + 1) + (*list)["image"].text());
  if (!texture) return nullptr;
  auto* particles = new Particles;
  particles->texture_ = texture;
  particles->life_ = number("life", mostSeconds);
  particles->gravity_ = number("gravity", mostPoints, -mostPoints);
  particles->startSize_ = number("startSize", mostPoints);
  particles->endSize_ = number("endSize", mostPoints);
  particles->sparks_.resize(static_cast<size_t>(number("count", mostSparks)));
  for (Spark& spark : particles->sparks_) {
    const float direction = randomUpTo(2 * std::numbers::pi_v<float>);
    const float speed = number("speed", mostPoints) * (0.5f + randomUpTo(0.5f));
    spark = {{},
             {std::cos(direction) * speed, std::sin(direction) * speed},
             anyBrightColor(),
             -randomUpTo(number("seconds", mostSeconds))};
  }
  return particles;
}

void Particles::onEnter() { timers::every(0, {this, &Particles::updateSparks}); }

void Particles::updateSparks(float seconds) {
  bool anyLeft = false;
  for (Spark& spark : sparks_) {
    spark.age += seconds;
    anyLeft = anyLeft || spark.age < life_;
    if (spark.age < 0) continue;
    spark.velocity.y -= gravity_ * seconds;
    spark.place = spark.place + spark.velocity * seconds;
  }
  if (!anyLeft) removeFromParent();
}

void Particles::draw(Canvas& canvas, const Transform& toWindow) {
  const Rect all{0, 0, static_cast<float>(texture_->pixelWidth()), static_cast<float>(texture_->pixelHeight())};
  for (const Spark& spark : sparks_) {
    if (spark.age < 0 || spark.age >= life_) continue;
    const float part = spark.age / life_;
    const float size = startSize_ + (endSize_ - startSize_) * part;
    const Point corner = spark.place - Point{size / 2, size / 2};
    const Look look{.color = spark.color, .opacity = static_cast<uint8_t>(255 * (1 - part))};
    canvas.drawBox(*texture_, all, {size, size}, toWindow * Transform{1, 0, 0, 1, corner.x, corner.y}, look);
  }
}
