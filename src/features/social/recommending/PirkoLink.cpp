#include "src/features/social/recommending/PirkoLink.h"

#include <utility>

#include "src/app/ClearAtSignOut.h"
#include "src/app/Text.h"
#include "src/features/social/recommending/ZupSendDataRecommendation.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/messages/PopupManager.h"

namespace {

const ClearAtSignOut atSignOut([] { *PirkoLink::getInstance() = {}; });

}  // namespace

PirkoLink* PirkoLink::getInstance() {
  static PirkoLink link;
  return &link;
}

void PirkoLink::accept(int64_t inviterNo) {
  if (inviterNo != platform().getMemberNo()) inviterNo_ = inviterNo;
  acceptCheck();
}

void PirkoLink::setPlayReady() {
  if (!std::exchange(isPlayReady_, true)) acceptCheck();
}

/// Requests the reward if that is possible now.
bool PirkoLink::acceptCheck() {
  // If a link has started the game, accept() was called before the player's own member number was known. So this
  // checks again that the player and the inviter are two people.
  if (!isPlayReady_ || !inviterNo_ || inviterNo_ == platform().getMemberNo()) return false;
  ZupSendData::callPirkoAcceptReward(inviterNo_);
  return true;
}

/// Players also call cash "buttons".
void PirkoLink::dialogReward(int buttons, int friends) {
  PopupManager::sharedManager()->pushPopupOneButton(
      PopupManager::invitationReward,
      friends ? MakeEngineString("%d명의 친구가 초대를 수락 하여\n%d단추를 획득 했어요!", friends, buttons)
              : MakeEngineString("초대를 수락하여\n%d단추를 획득 했어요!", buttons));
}
