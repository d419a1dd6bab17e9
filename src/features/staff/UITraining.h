#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Part-time jobs at friends' shops.
class UITraining : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::partTimeJobs;

  static UITraining* create(int /*page*/, int /*job*/) {
    notBuilt("UITraining::create");
    return nullptr;
  }

  void onArrived() override { startTraining(); }
  void startTraining() { notBuilt("UITraining::startTraining"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UITraining::setControlEnable"); }
  void setDPList() { notBuilt("UITraining::setDPList"); }
  void setLabelGold() { notBuilt("UITraining::setLabelGold"); }
  void setLabelCash() { notBuilt("UITraining::setLabelCash"); }
  void setLabelHeart() { notBuilt("UITraining::setLabelHeart"); }
  /// How many requests are sent and received.
  void setLabelNotice() { notBuilt("UITraining::setLabelNotice"); }
};

void onStartTrainingScene(int page, int job);
