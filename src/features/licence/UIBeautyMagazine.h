#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

struct LicenseData;

/// Licence sets and their rewards.
class UIBeautyMagazine : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::beautyMagazine;

  static UIBeautyMagazine* create(int /*license*/) {
    notBuilt("UIBeautyMagazine::create");
    return nullptr;
  }
  static UIBeautyMagazine* createOnSet(int /*set*/) {
    notBuilt("UIBeautyMagazine::createOnSet");
    return nullptr;
  }

  /// What the popup about a licence says.
  enum News { reward = 3, extraReward = 5, noExtraReward = 6 };
  /// Without a licence for noExtraReward.
  void recvMsg_Learn(const LicenseData* /*license*/, News /*news*/) { notBuilt("UIBeautyMagazine::recvMsg_Learn"); }
  void completed() { notBuilt("UIBeautyMagazine::completed"); }
};

void onStartBeautyMagazine(int license);
void onStartBeautyMagazineSet(int set);
