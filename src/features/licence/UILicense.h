#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

struct LicenseData;

/// The licences to learn and to raise.
class UILicense : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::licences;

  static UILicense* create(int /*category*/, bool /*isOpenOnIt*/, int /*license*/) {
    notBuilt("UILicense::create");
    return nullptr;
  }

  void removeLineSprite() { notBuilt("UILicense::removeLineSprite"); }
  void recvMsg_Learn(const LicenseData& /*license*/) { notBuilt("UILicense::recvMsg_Learn"); }
  void recvMsg_Levelup(const LicenseData& /*license*/) { notBuilt("UILicense::recvMsg_Levelup"); }
  void recvMsg_LevelupNewLicense(const LicenseData& /*license*/) { notBuilt("UILicense::recvMsg_LevelupNewLicense"); }
  void recvMsg_BuyMtrl() { notBuilt("UILicense::recvMsg_BuyMtrl"); }
  void failMsg_Learn() { notBuilt("UILicense::failMsg_Learn"); }
  void failMsg_Levelup() { notBuilt("UILicense::failMsg_Levelup"); }
  void failMsg_BuyMtrl() { notBuilt("UILicense::failMsg_BuyMtrl"); }
  void setLabelHeart() { notBuilt("UILicense::setLabelHeart"); }
};

/// On a licence of that category when isOpenOnIt.
void onStartLicenses(int category, bool isOpenOnIt, int license);
