#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Somebody tells a quest's story.
class CPannelQuestNpcTalk : public Layer {
 public:
  /// Puts itself in front of the play scene. Null when it can't be shown.
  static CPannelQuestNpcTalk* open(int /*slot*/) {
    notBuilt("CPannelQuestNpcTalk::open");
    return nullptr;
  }
  /// Tells what the shop could do with, about a button on a tab of the furniture shop.
  static CPannelQuestNpcTalk* openAdvice(int /*tab*/, int /*index*/) {
    notBuilt("CPannelQuestNpcTalk::openAdvice");
    return nullptr;
  }
};
