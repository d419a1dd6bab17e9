#pragma once

#include <string>

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Takes a picture of the shop.
class CPannelScreenShot : public Layer {
 public:
  static constexpr int sceneTag = inFront::screenshot;

  static CPannelScreenShot* create() {
    notBuilt("CPannelScreenShot::create");
    return nullptr;
  }

  /// The last picture taken; empty when there is none.
  static inline std::string sImagePath;
};
