#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The shop for licence materials.
class UILicenseMtrl : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::licenceMaterials;

  static UILicenseMtrl* create() {
    notBuilt("UILicenseMtrl::create");
    return nullptr;
  }

  void recvMsg_BuyMtrl() { notBuilt("UILicenseMtrl::recvMsg_BuyMtrl"); }
  void failMsg_BuyMtrl() { notBuilt("UILicenseMtrl::failMsg_BuyMtrl"); }
};

void onStartMetetial();
