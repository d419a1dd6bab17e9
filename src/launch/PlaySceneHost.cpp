#include "src/features/decorating/shopSave.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupCallBackUser.h"
#include "src/launch/beginDay.h"
#include "src/play/PlayHost.h"

namespace {

/// Does for the play scene what it can't do itself, because src/play must not include the features or this folder.
class PlaySceneHost final : public PlayHost {
  Scene* createTitleScene() override { return MenuScene::scene(); }
  void onShopLoaded() override { ZupCallBackUser::CallSeverAfterLoadResource(); }
  void requestPossessions() override { ZupCallBackUser::requestPossessions(); }
  void onPlayReady() override {
    PirkoLink::getInstance()->onShopShown();
    shopSave::resendUnconfirmedSave();
  }
  void onNewDay() override { beginDay(); }
  void requestClerks() override { ZupSendDataClerk::callClerkList(); }
  void requestVisitors() override { ZupSendDataSocial::callVisitFriends(); }
  void onFriendVisited() override { ZupSendDataSocial::callFriendShopVisit(); }
};

PlaySceneHost host;  // its constructor makes it PlayHost::current()

}  // namespace
