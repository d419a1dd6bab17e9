#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Offers to raise a licence once its materials are there.
class PopupLicenseUp : public Layer {
 public:
  static constexpr int sceneTag = inFront::licenceNotice;

  static void open(int /*material*/) { notBuilt("PopupLicenseUp::open"); }
  void timeEnd() { notBuilt("PopupLicenseUp::timeEnd"); }
};
