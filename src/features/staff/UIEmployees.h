#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The staff: who works here and who could.
class UIEmployees : public Layer {
 public:
  static constexpr int sceneTag = 5;

  /// Whether its buttons answer.
  void setPolling(bool /*on*/) { notBuilt("UIEmployees::setPolling"); }
  void markChanged() { notBuilt("UIEmployees::markChanged"); }
  void resetDP(int /*box*/, int /*state*/) { notBuilt("UIEmployees::resetDP"); }
  void setLabelGold() { notBuilt("UIEmployees::setLabelGold"); }
  void setLabelCash() { notBuilt("UIEmployees::setLabelCash"); }
};
