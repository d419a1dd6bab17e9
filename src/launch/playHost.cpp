#include "src/play/PlayHost.h"
#include "src/features/decorating/shopSave.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupCallBackUser.h"
#include "src/launch/newDay.h"

namespace {

class Host final : public PlayHost {
  Scene* title() override { return MenuScene::scene(); }
  void shopIsLoaded() override { ZupCallBackUser::CallSeverAfterLoadResource(); }
  void askForPossessions() override { ZupCallBackUser::askForPossessions(); }
  void playIsReady() override {
    PirkoLink::getInstance()->setPlayReady();
    shopSave::resendSaveInDoubt();
  }
  void dayHasBegun() override { beginDay(); }
  void askForClerks() override { ZupSendDataClerk::callClerkList(); }
  void askForVisitors() override { ZupSendDataSocial::callVisitFriends(); }
  void friendIsVisited() override { ZupSendDataSocial::callFriendShopVisit(); }
};

Host host;

}  // namespace
