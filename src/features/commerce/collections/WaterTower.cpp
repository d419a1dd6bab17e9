#include "src/features/commerce/collections/WaterTower.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Collection/";
constexpr int most = 1000, aMark = 100;  // the highest level, and the distance between two pictures
constexpr float full = 180;              // the height of the water at the highest level, in points
constexpr Point ground{52, 50};          // the middle of the tank's floor
enum Depth { behind, water, things, surface, glass, letters };

constexpr float heightOf(double level) { return full * static_cast<float>(std::min(level / most, 1.0)); }

/// Lets a picture float around its place. `which` gives each picture a movement of its own.
Action* drift(int which) {
  using namespace actions;
  const float seconds = 1.1f + 0.17f * static_cast<float>(which % 4), way = which % 2 ? 3.f : -3.f;
  return forever(sequence({together({moveBy(seconds, {way, 2}), rotateTo(seconds, 3 * way)}),
                           together({moveBy(seconds, {-way, -2}), rotateTo(seconds, -3 * way)})}));
}

}  // namespace

/// Moves the water to a new level, more slowly towards the end.
class WaterTower::Flow : public TimedAction {
 public:
  Flow(float seconds, double from, double to) : TimedAction(seconds), from_(from), to_(to) {}

 protected:
  void show(Node& tower, float part) override {
    const float left = 1 - part;
    static_cast<WaterTower&>(tower).showLevel(to_ + (from_ - to_) * left * left * left);
  }

 private:
  const double from_, to_;
};

WaterTower::WaterTower(const std::string& caption, const std::string& floating) {
  uiutil::addPicture(*this, "gauge_1_bot", folder, {}, behind)->setAnchor({0, 0});
  addWater(floating);
  uiutil::addPicture(*this, "gauge_1_glass", folder, {}, glass)->setAnchor({0, 0});
  uiutil::fitText(uiutil::addText(*this, caption, 9, {255, 255, 255}, {ground.x, 34}, {0.5f, 0.5f}, letters), 84);
  number_ = new SpriteNumberFont(0, SpriteNumberFont::shopClass, 0, SpriteNumberFont::centred);
  number_->setPosition({ground.x, 10});
  addChild(number_, letters);
  showLevel(0);
}

void WaterTower::addWater(const std::string& floating) {
  const auto play = [this](const char* file, int frames, float seconds) {
    Sprite* film = playFrames(frames::cut(ZupUtility::initTexture(file, folder), frames), seconds);
    film->setAnchor({0.5f, 0});
    addChild(film, surface);
    return film;
  };
  water_ = uiutil::addPicture(*this, "gauge_1_mid", folder, ground, water);
  water_->setAnchor({0.5f, 0});
  waves_ = play("gauge_1_top", 8, 0.1f);
  stardust_ = play("stardust", 10, 0.15f);
  for (int i = 0; i < most / aMark; ++i) {
    const float aside = 17 * std::sin(static_cast<float>(i) * 2.4f);
    const Point at{ground.x + aside, ground.y + heightOf(aMark * (static_cast<float>(i) + 0.5f))};
    auto* thing = new Node;
    thing->setPosition(at);
    thing->addChild(
        new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection", .file = floating, .scale = 0.62f}));
    thing->run(drift(i));
    addChild(thing, things);
    floating_.push_back(thing);
  }
}

void WaterTower::setCount(int count) {
  constexpr float seconds = 1.2f;
  stopActions();
  run(new Flow(seconds, level_, count));
}

void WaterTower::showLevel(double level) {
  constexpr float inWater = 15;
  level_ = level;
  const float height = heightOf(level), width = water_->size().width;
  water_->setTextureRect({0, full - height, width, height});
  waves_->setPosition(ground + Point{0, height - 1});
  stardust_->setPosition(ground + Point{0, height - inWater});
  for (size_t i = 0; i < floating_.size(); ++i)
    floating_[i]->setVisible(level >= static_cast<double>(aMark * (i + 1)));
  number_->setNumber(static_cast<int>(std::lround(level)));
}
