#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Work for the clerks.
class UIStyleBook : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::styleBook;

  static UIStyleBook* create(int /*clerk*/, int /*job*/, int /*row*/) {
    notBuilt("UIStyleBook::create");
    return nullptr;
  }

  void setDPList() { notBuilt("UIStyleBook::setDPList"); }
  void clearWorkSelection() { notBuilt("UIStyleBook::clearWorkSelection"); }
};

void onStartStyleBook(int clerk, int job, int row);
