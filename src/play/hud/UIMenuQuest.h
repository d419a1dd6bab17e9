#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// A quest's button at the edge of the screen, three to a page.
class UIMenuQuest : public Node {
 public:
  explicit UIMenuQuest(int slot) : slot(slot) {}

  void SetPosArrage(int /*position*/) { notBuilt("UIMenuQuest::SetPosArrage"); }
  void setVisibleQuestBtn(bool /*visible*/) { notBuilt("UIMenuQuest::setVisibleQuestBtn"); }
  void slideIn() { notBuilt("UIMenuQuest::slideIn"); }

  const int slot;
};
