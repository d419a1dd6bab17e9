#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The shop for licence materials.
class UILicenseMtrl : public Layer {
 public:
  static constexpr int sceneTag = 6;

  void recvMsg_BuyMtrl() { notBuilt("UILicenseMtrl::recvMsg_BuyMtrl"); }
  void failMsg_BuyMtrl() { notBuilt("UILicenseMtrl::failMsg_BuyMtrl"); }
};
