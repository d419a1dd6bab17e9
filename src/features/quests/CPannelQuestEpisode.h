#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// A story's episodes.
class CPannelQuestEpisode : public Layer {
 public:
  /// Puts itself in front of the play scene. Null when it can't be shown.
  static CPannelQuestEpisode* open(int /*tier*/, int /*slot*/) {
    notBuilt("CPannelQuestEpisode::open");
    return nullptr;
  }
};
