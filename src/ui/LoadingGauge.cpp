#include "src/ui/LoadingGauge.h"

#include <algorithm>
#include <cmath>

#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"

LoadingGauge::LoadingGauge() : bar_(new cZupSprite(ZupUtility::initTexture("Intro/phone/loading_gauge"))) {
  auto* back = new cZupSprite(ZupUtility::initTexture("Intro/phone/loading_bg"));
  full_ = back->size();
  for (Sprite* part : {static_cast<Sprite*>(back), bar_.get()}) {
    part->setAnchor({0, 0});
    addChild(part);
  }
  fill(0);
}

void LoadingGauge::show(int done) {
  if (isCounting_) step();
  else fill(done);
}

void LoadingGauge::count(int from, int to, float seconds, int all) {
  if (from >= to) return;
  next_ = from;
  end_ = to;
  all_ = all;
  isCounting_ = seconds > 0;
  if (isCounting_) timers::every(seconds / static_cast<float>(to - from), {this, &LoadingGauge::step});
}

void LoadingGauge::reset() {
  timers::stop({this, &LoadingGauge::step});
  isCounting_ = false;
  all_ = 100;
}

void LoadingGauge::step() {
  fill(next_++);
  if (next_ > end_) reset();
}

void LoadingGauge::fill(int done) {
  const float part = std::clamp(static_cast<float>(done) / static_cast<float>(all_), 0.f, 1.f);
  percent_ = static_cast<int>(part * 100);
  bar_->setTextureRect({0, 0, std::trunc(full_.width * part), full_.height});
}
