#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// How the game is played.
class CPannelHelp : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::help;

  static CPannelHelp* create() {
    notBuilt("CPannelHelp::create");
    return nullptr;
  }
};

void onStartHelp();
