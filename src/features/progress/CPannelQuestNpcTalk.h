#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Somebody tells a quest's story.
class CPannelQuestNpcTalk : public Layer {
 public:
  static CPannelQuestNpcTalk* open(int /*slot*/) {
    notBuilt("CPannelQuestNpcTalk::open");
    return nullptr;
  }
};
