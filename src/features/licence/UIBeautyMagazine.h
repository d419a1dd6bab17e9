#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

struct LicenseData;

/// Licence sets and their rewards.
class UIBeautyMagazine : public Layer {
 public:
  static constexpr int sceneTag = 4;

  void recvMsg_Learn(const LicenseData& /*license*/, int /*popupKind*/) {
    notBuilt("UIBeautyMagazine::recvMsg_Learn");
  }
  void completed() { notBuilt("UIBeautyMagazine::completed"); }
};
