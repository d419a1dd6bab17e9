#include "src/features/commerce/collections/CollectionGauge.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Collection/";
/// The water level is a number of collected things. The tank is full at `maxLevel`.
constexpr int maxLevel = 1000;
constexpr int iconInterval = 100;   // for each hundred things, one picture floats in the water
constexpr float fullHeight = 180;   // height of the water in the full tank, in points
constexpr Point tankFloor{52, 50};  // the middle of the tank's floor
/// The parts of the tank, from the back to the front.
enum ZOrder { behind, water, floatingThings, surface, glass, texts };

constexpr float heightAtLevel(double level) {
  return fullHeight * static_cast<float>(std::min(level / maxLevel, 1.0));
}

/// Lets a picture float around its place. `index` varies the movement.
Action* drift(int index) {
  using namespace actions;
  const float seconds = 1.1f + 0.17f * static_cast<float>(index % 4), distance = index % 2 ? 3.f : -3.f;
  return repeatForever(sequence({together({moveBy(seconds, {distance, 2}), rotateTo(seconds, 3 * distance)}),
                                 together({moveBy(seconds, {-distance, -2}), rotateTo(seconds, -3 * distance)})}));
}

}  // namespace

/// Moves the water to a new level, more slowly towards the end.
class CollectionGauge::LevelChange : public TimedAction {
 public:
  LevelChange(float seconds, double from, double to) : TimedAction(seconds), from_(from), to_(to) {}

 protected:
  void showProgress(Node& tank, float finishedPart) override {
    const float remaining = 1 - finishedPart;
    static_cast<CollectionGauge&>(tank).showLevel(to_ + (from_ - to_) * remaining * remaining * remaining);
  }

 private:
  const double from_, to_;
};

CollectionGauge::CollectionGauge(const std::string& caption, const std::string& iconFile) {
  uiutil::addPicture(*this, "gauge_1_bot", folder, {}, behind)->setAnchor({0, 0});
  addWater(iconFile);
  uiutil::addPicture(*this, "gauge_1_glass", folder, {}, glass)->setAnchor({0, 0});
  uiutil::fitText(uiutil::addText(*this, caption, 9, {255, 255, 255}, {tankFloor.x, 34}, {0.5f, 0.5f}, texts), 84);
  // `shopClass` only chooses the font.
  countText_ = new SpriteNumberFont(0, SpriteNumberFont::shopClass, /*spacing=*/0, SpriteNumberFont::centred);
  countText_->setPosition({tankFloor.x, 10});
  addChild(countText_, texts);
  showLevel(0);
}

void CollectionGauge::addWater(const std::string& iconFile) {
  const auto addAnimation = [this](const char* file, int frames, float seconds) {
    Sprite* animation = createAnimatedSprite(frames::split(ZupUtility::initTexture(file, folder), frames), seconds);
    animation->setAnchor({0.5f, 0});
    addChild(animation, surface);
    return animation;
  };
  water_ = uiutil::addPicture(*this, "gauge_1_mid", folder, tankFloor, water);
  water_->setAnchor({0.5f, 0});
  waves_ = addAnimation("gauge_1_top", 8, 0.1f);
  stardust_ = addAnimation("stardust", 10, 0.15f);
  for (int i = 0; i < maxLevel / iconInterval; ++i) {
    const float offsetX = 17 * std::sin(static_cast<float>(i) * 2.4f);  // spreads the pictures sideways
    const Point iconPosition{tankFloor.x + offsetX,
                             tankFloor.y + heightAtLevel(iconInterval * (static_cast<float>(i) + 0.5f))};
    auto* icon = new Node;
    icon->setPosition(iconPosition);
    icon->addChild(
        new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection", .file = iconFile, .scale = 0.62f}));
    icon->run(drift(i));
    addChild(icon, floatingThings);
    floatingIcons_.push_back(icon);
  }
}

void CollectionGauge::setCount(int count) {
  constexpr float flowSeconds = 1.2f;
  stopActions();
  run(new LevelChange(flowSeconds, level_, count));
}

void CollectionGauge::showLevel(double level) {
  constexpr float stardustDepth = 15;
  level_ = level;
  const float waterHeight = heightAtLevel(level), width = water_->size().width;
  water_->setTextureRect({0, fullHeight - waterHeight, width, waterHeight});
  waves_->setPosition(tankFloor + Point{0, waterHeight - 1});
  stardust_->setPosition(tankFloor + Point{0, waterHeight - stardustDepth});
  for (size_t i = 0; i < floatingIcons_.size(); ++i)
    floatingIcons_[i]->setVisible(level >= static_cast<double>(iconInterval * (i + 1)));
  countText_->setNumber(static_cast<int>(std::lround(level)));
}
