#include "src/ui/LoadingGauge.h"

#include <algorithm>
#include <cmath>

#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"

LoadingGauge::LoadingGauge() : bar_(new cZupSprite(ZupUtility::initTexture("Intro/phone/loading_gauge"))) {
  auto* background = new cZupSprite(ZupUtility::initTexture("Intro/phone/loading_bg"));
  fullBarSize_ = background->size();
  for (Sprite* part : {static_cast<Sprite*>(background), bar_.get()}) {
    part->setAnchor({0, 0});
    addChild(part);
  }
  showValue(0);
}

void LoadingGauge::setProgress(int value) {
  if (isAnimated_) showNextValue();  // animate() has already decided which values the bar shows
  else showValue(value);
}

void LoadingGauge::animate(int from, int to, float seconds, int fullValue) {
  if (from >= to) return;
  nextValue_ = from;
  finalValue_ = to;
  fullValue_ = fullValue;
  isAnimated_ = seconds > 0;
  if (isAnimated_) timers::callEvery(seconds / static_cast<float>(to - from), {this, &LoadingGauge::showNextValue});
}

void LoadingGauge::stopAnimation() {
  timers::stop({this, &LoadingGauge::showNextValue});
  isAnimated_ = false;
  fullValue_ = 100;
}

void LoadingGauge::showNextValue() {
  showValue(nextValue_++);
  if (nextValue_ > finalValue_) stopAnimation();
}

void LoadingGauge::showValue(int value) {
  const float filledPart = std::clamp(static_cast<float>(value) / static_cast<float>(fullValue_), 0.f, 1.f);
  percent_ = static_cast<int>(filledPart * 100);
  bar_->setTextureRect({0, 0, std::trunc(fullBarSize_.width * filledPart), fullBarSize_.height});
}
