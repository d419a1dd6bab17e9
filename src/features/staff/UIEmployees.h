#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The staff: who works here and who could.
class UIEmployees : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::staff;

  static UIEmployees* create() {
    notBuilt("UIEmployees::create");
    return nullptr;
  }

  /// Whether its buttons answer.
  void setPolling(bool /*on*/) { notBuilt("UIEmployees::setPolling"); }
  void markChanged() { notBuilt("UIEmployees::markChanged"); }
  /// What a box of the list shows of its clerk.
  enum State { fired, employed, bought };
  void resetDP(int /*box*/, State /*state*/) { notBuilt("UIEmployees::resetDP"); }
  void setLabelGold() { notBuilt("UIEmployees::setLabelGold"); }
  void setLabelCash() { notBuilt("UIEmployees::setLabelCash"); }
  /// How many clerks are hired, of those who can be.
  void setLabelEmployeesNotice() { notBuilt("UIEmployees::setLabelEmployeesNotice"); }
};

void onStartEmployee();
