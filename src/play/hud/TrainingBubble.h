#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// A friend asks for a part-time job: the player accepts or refuses right from the shop.
class TrainingBubble : public Node {
 public:
  static constexpr int sceneTag = 437;

  /// One of the new requests, if there is any.
  void showTrainingPopup() { notBuilt("TrainingBubble::showTrainingPopup"); }
  void HideTrainingPopup() { notBuilt("TrainingBubble::HideTrainingPopup"); }
};
