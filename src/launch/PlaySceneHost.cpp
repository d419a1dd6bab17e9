#include "src/features/decorating/shopSave.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupCallBackUser.h"
#include "src/launch/beginDay.h"
#include "src/play/PlayHost.h"

namespace {

/// Calls functions of src/features and src/launch for the play scene, because files in src/play must not include
/// their headers.
class PlaySceneHost final : public PlayHost {
  Scene* createTitleScene() override { return MenuScene::scene(); }
  void onShopLoaded() override { ZupCallBackUser::CallSeverAfterLoadResource(); }
  void requestPossessions() override { ZupCallBackUser::requestPossessions(); }
  void onPlayReady() override {
    PirkoLink::getInstance()->onShopShown();  // requests the reward for following a friend's invitation
    shopSave::resendUnconfirmedSave();        // the server may not have received the shop's last changes
  }
  void onNewDay() override { beginDay(); }
  void requestClerks() override { ZupSendDataClerk::callClerkList(); }
  void requestVisitors() override { ZupSendDataSocial::callVisitFriends(); }
  void onFriendVisited() override { ZupSendDataSocial::callFriendShopVisit(); }
};

PlaySceneHost host;  // its constructor makes it PlayHost::current()

}  // namespace
