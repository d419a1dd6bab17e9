#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// An event's notice.
class CPannelEventNotice : public Layer {
 public:
  void initWithScene() { notBuilt("CPannelEventNotice::initWithScene"); }
  void showEventNotice() { notBuilt("CPannelEventNotice::showEventNotice"); }
};
