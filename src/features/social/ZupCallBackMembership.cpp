#include "engine/Director.h"
#include "src/data/ZupSendDataUser.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/refusal.h"

namespace {

const ReplyHandlers handlers({
    {"getpirkostorycnt", ZupCallBackSocial::callBackGetPirkoStoryCnt, harmlessIfLost},
    {"setpirkostorycnt", ZupCallBackSocial::callBackGetPirkoStoryCnt, harmlessIfLost},
    {"exitgame", ZupCallBackSocial::callBackGameUnregisted, harmlessIfLost},
    {"rejoingame", ZupCallBackSocial::callBackGameRejoingame, harmlessIfLost},
});

}  // namespace

/// Reads how often the player has posted on the messenger today.
void ZupCallBackSocial::callBackGetPirkoStoryCnt(const Reply& reply) {
  const Reply postLimit = reply["data"];  // [1 if the limit is reached, number of posts]
  if (!reply.ok() || postLimit.size() == 0) return;
  platform().m_pirStoryFlag = postLimit.at(0).asInt() != 0;
  platform().m_pirStoryCount = postLimit.at(1).asInt();
}

/// Called after the player has deleted the account.
void ZupCallBackSocial::callBackGameUnregisted(const Reply& reply) {
  if (reply.ok()) return director::end();
  // The messenger has already signed the player out, although the server has refused.
  showRefusal("게임에서 탈퇴하지 못했어요.", "다시 로그인한 뒤 시도해 주세요.", [] {
    if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->BackToMenuScene();  // leads to the title
  });
}

/// Called after the player has asked to keep an account that was deleted. A refusal has no message of its own, so the
/// player sees the one about network trouble. It also ends the game.
void ZupCallBackSocial::callBackGameRejoingame(const Reply& reply) {
  if (reply.ok()) ZupSendDataUser::callGameInit();  // signs the player in
  else PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
}
