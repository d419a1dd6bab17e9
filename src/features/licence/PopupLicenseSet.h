#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The reward of a complete licence set.
class PopupLicenseSet : public Layer {
 public:
  static void open(int /*kind*/, int /*number*/) { notBuilt("PopupLicenseSet::open"); }
};
