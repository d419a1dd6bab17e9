#include "src/features/decorating/shopSave.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupCallBackUser.h"
#include "src/launch/beginDay.h"
#include "src/play/PlayHost.h"

namespace {

class GamePlayHost final : public PlayHost {
  Scene* createTitleScene() override { return MenuScene::scene(); }
  void onShopLoaded() override { ZupCallBackUser::CallSeverAfterLoadResource(); }
  void requestPossessions() override { ZupCallBackUser::requestPossessions(); }
  void onPlayReady() override {
    PirkoLink::getInstance()->setPlayReady();
    shopSave::resendSaveInDoubt();
  }
  void onNewDay() override { beginDay(); }
  void requestClerks() override { ZupSendDataClerk::callClerkList(); }
  void requestVisitors() override { ZupSendDataSocial::callVisitFriends(); }
  void onFriendVisited() override { ZupSendDataSocial::callFriendShopVisit(); }
};

GamePlayHost host;

}  // namespace
