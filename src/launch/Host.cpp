#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupCallBackUser.h"
#include "src/play/PlayHost.h"

namespace {

class Host final : public PlayHost {
  Scene* title() override { return MenuScene::scene(); }
  void shopIsLoaded() override { ZupCallBackUser::CallSeverAfterLoadResource(); }
  void askForClerks() override { ZupSendDataClerk::callClerkList(); }
  void askForVisitors() override { ZupSendDataSocial::callVisitFriends(); }
};

Host host;

}  // namespace
