#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// Leafs through the quests' buttons at the edge of the screen.
class UIQuestArrow : public Node {
 public:
  static constexpr int sceneTag = 438;

  void ShowQuestArrow() { notBuilt("UIQuestArrow::ShowQuestArrow"); }
  void HideQuestArrow() { notBuilt("UIQuestArrow::HideQuestArrow"); }
};
