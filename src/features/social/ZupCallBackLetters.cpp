#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/tellPlay.h"

// Letters, how close friends are, and how long nobody has been in a shop.
namespace {

void callBackInbox(const Reply& reply) {
  if (!reply.isOkay()) return;
  player().inbox.clear();
  for (const Reply letter : reply["data"]["li"])
    if (letter["r"].asInt() == 0) player().inbox.push_back(letter.asRow());
}

void callBackViralUpdate(const Reply& reply) {
  if (!reply.isOkay()) return;
  for (const Reply row : reply["data"])
    if (const Friend person = cFriendManager::GetInstance()->GetFriendInfoByUserID(row.at(0).asInt()))
      person->nViral = row.at(1).asInt();
}

/// How long nobody has been here: dirt has gathered since.
void callBackVisitTerm(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!reply.isOkay() || !play) return;
  player().lastVisitDate = reply["data"]["dt"].asText();
  if (isVisitingFriend()) {
    const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
    if (!owner || !owner->bCanClean) return;
    owner->bCanClean = false;
    owner->lastVisitDt = reply["data"]["dt"].asInt64();
  }
  play->startCleaning();
  if (play->cleaning()) play->cleaning()->MakeAllTrashWithTime(reply["data"]["visit_term"].asInt64());
}

const Replies replies({
    {"gblist", callBackInbox},
    {"addlikerate", callBackViralUpdate},
    {"visitterm", callBackVisitTerm},
});

}  // namespace
