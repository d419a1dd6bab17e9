#include "src/features/staff/UITraining.h"

#include "src/data/ZupSendDataUser.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/tellPlay.h"
#include "src/ui/Screen.h"

namespace {

const Screen jobs({.state = inFront::partTimeJobs,
                   .from = Screen::anyShop,
                   .tutorialMenu = 6,
                   .coversShop = true,
                   .holdsMenu = true,
                   .afterSave = tActivityNextMenuType::training,
                   .open = [](const Screen::Arguments& to) { onStartTrainingScene(to[0], to[1]); }});

}  // namespace

void onStartTrainingScene(int page, int job) {
  if (!Screen::show<UITraining>(page, job)) return;
  if (PlayState::current().isVisitingFriend) tellScreen(&HudFriends::hideFriendListQuick);
  ZupSendDataUser::callGetServerTime();
}
