#include "src/features/commerce/collections/WaterTower.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Collection/";
constexpr int maxLevel = 1000, iconInterval = 100;  // the highest water level, and the levels between two pictures
constexpr float fullHeight = 180;                   // the height of the water at the highest level, in points
constexpr Point tankFloor{52, 50};                  // the middle of the tank's floor
/// The parts of the tower, from the back to the front.
enum ZOrder { behind, water, floatingThings, surface, glass, texts };

constexpr float heightAtLevel(double level) {
  return fullHeight * static_cast<float>(std::min(level / maxLevel, 1.0));
}

/// Lets a picture float around its place. `index` gives each picture a movement of its own.
Action* drift(int index) {
  using namespace actions;
  const float seconds = 1.1f + 0.17f * static_cast<float>(index % 4), distance = index % 2 ? 3.f : -3.f;
  return repeatForever(sequence({together({moveBy(seconds, {distance, 2}), rotateTo(seconds, 3 * distance)}),
                                 together({moveBy(seconds, {-distance, -2}), rotateTo(seconds, -3 * distance)})}));
}

}  // namespace

/// Moves the water to a new level, more slowly towards the end.
class WaterTower::Flow : public TimedAction {
 public:
  Flow(float seconds, double from, double to) : TimedAction(seconds), from_(from), to_(to) {}

 protected:
  void showProgress(Node& tower, float finishedPart) override {
    const float remaining = 1 - finishedPart;
    static_cast<WaterTower&>(tower).showLevel(to_ + (from_ - to_) * remaining * remaining * remaining);
  }

 private:
  const double from_, to_;
};

WaterTower::WaterTower(const std::string& caption, const std::string& iconFile) {
  uiutil::addPicture(*this, "gauge_1_bot", folder, {}, behind)->setAnchor({0, 0});
  addWater(iconFile);
  uiutil::addPicture(*this, "gauge_1_glass", folder, {}, glass)->setAnchor({0, 0});
  uiutil::fitText(uiutil::addText(*this, caption, 9, {255, 255, 255}, {tankFloor.x, 34}, {0.5f, 0.5f}, texts), 84);
  number_ = new SpriteNumberFont(0, SpriteNumberFont::shopClass, 0, SpriteNumberFont::centred);
  number_->setPosition({tankFloor.x, 10});
  addChild(number_, texts);
  showLevel(0);
}

void WaterTower::addWater(const std::string& iconFile) {
  const auto play = [this](const char* file, int frames, float seconds) {
    Sprite* animation = createAnimatedSprite(frames::split(ZupUtility::initTexture(file, folder), frames), seconds);
    animation->setAnchor({0.5f, 0});
    addChild(animation, surface);
    return animation;
  };
  water_ = uiutil::addPicture(*this, "gauge_1_mid", folder, tankFloor, water);
  water_->setAnchor({0.5f, 0});
  waves_ = play("gauge_1_top", 8, 0.1f);
  stardust_ = play("stardust", 10, 0.15f);
  for (int i = 0; i < maxLevel / iconInterval; ++i) {
    const float offsetX = 17 * std::sin(static_cast<float>(i) * 2.4f);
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

void WaterTower::setCount(int count) {
  constexpr float flowSeconds = 1.2f;
  stopActions();
  run(new Flow(flowSeconds, level_, count));
}

void WaterTower::showLevel(double level) {
  constexpr float stardustDepth = 15;
  level_ = level;
  const float waterHeight = heightAtLevel(level), width = water_->size().width;
  water_->setTextureRect({0, fullHeight - waterHeight, width, waterHeight});
  waves_->setPosition(tankFloor + Point{0, waterHeight - 1});
  stardust_->setPosition(tankFloor + Point{0, waterHeight - stardustDepth});
  for (size_t i = 0; i < floatingIcons_.size(); ++i)
    floatingIcons_[i]->setVisible(level >= static_cast<double>(iconInterval * (i + 1)));
  number_->setNumber(static_cast<int>(std::lround(level)));
}
