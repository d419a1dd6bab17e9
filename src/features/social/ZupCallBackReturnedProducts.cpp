#include "src/features/social/ZupCallBackReturnedProducts.h"

#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/social/PopupPirkoMsg.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/messages/refusal.h"

namespace {

/// Lets the player tell a friend on the messenger that the friend's beauty products were saved.
void offerMessage(int ownerId) {
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(ownerId);
  if (!owner) return;
  platform().m_msgSource = 1;  // the number of things in the message: one delivery
  platform().m_msgKind = 0;    // the friend isn't asked to come back
  PopupPirkoMsg::open({PopupPirkoMsg::beautyProducts, owner->memberNo});
}

const ReplyHandlers handlers({{"revivemtrlshelf", ZupCallBackBeautyProducts::callBackReviveMtrlShelf,
                               harmlessIfLost}});

}  // namespace

void ZupCallBackBeautyProducts::callBackReviveMtrlShelf(const Reply& reply) {
  if (!reply.ok()) return showRefusal("친구의 미용 재료를 되살리지 못했어요.");
  constexpr int ownerIdColumn = 1;  // in the data of the request, which the server sends back with its reply
  const int ownerId = reply.echo().at(ownerIdColumn).asInt();
  if (ownerId <= 0) return;
  constexpr int goldReward = 1000;
  constexpr Point dropPosition{200, 100};
  EffectManager::dropAndSave({{Reward::friendHelpGold, goldReward}}, dropPosition);
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::deliverySaved, 0, 1);
  offerMessage(ownerId);
}
