#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/data/inventories/TrainingInven.h"

/// A part-time job is done: its OK asks for the pay.
class PopupTrainingReceipt : public Layer {
 public:
  static constexpr int sceneTag = inFront::message;

  enum Kind { forWorker = 1, forOwner = 2 };
  static void open(Kind /*kind*/, const TrainingRequest& /*request*/) { notBuilt("PopupTrainingReceipt::open"); }
};
