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

void PirkoLink::accept(int64_t inviterMemberNo) {
  if (inviterMemberNo != platform().getMemberNo()) inviterMemberNo_ = inviterMemberNo;
  acceptCheck();
}

void PirkoLink::onShopShown() {
  if (!std::exchange(isShopShown_, true)) acceptCheck();
}

bool PirkoLink::acceptCheck() {
  // If a link has started the game, accept() was called before the player's own member number was known. So this
  // checks again that the player isn't the inviter.
  if (!isShopShown_ || !inviterMemberNo_ || inviterMemberNo_ == platform().getMemberNo()) return false;
  ZupSendData::callPirkoAcceptReward(inviterMemberNo_);  // the server decides whether the player gets it
  return true;
}

/// Shows how much cash an invitation has brought. The game's texts also call cash "buttons" (단추).
void PirkoLink::dialogReward(int cash, int friendCount) {
  PopupManager::sharedManager()->pushPopupOneButton(
      PopupManager::invitationReward,
      friendCount ? MakeEngineString("%d명의 친구가 초대를 수락 하여\n%d단추를 획득 했어요!", friendCount, cash)
                  : MakeEngineString("초대를 수락하여\n%d단추를 획득 했어요!", cash));
}
