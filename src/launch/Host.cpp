#include "src/features/staff/ZupSendDataClerk.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupCallBackUser.h"
#include "src/play/PlayHost.h"

namespace {

class Host final : public PlayHost {
  Scene* title() override { return MenuScene::scene(); }
  void shopIsLoaded() override { ZupCallBackUser::CallSeverAfterLoadResource(); }
  void askForClerks() override { ZupSendDataClerk::callClerkList(); }
};

Host host;

}  // namespace
