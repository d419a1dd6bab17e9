#include "src/launch/beginDay.h"

#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/balloons/ZupSendDataCare.h"

void beginDay() {
  // During the tutorial, or if the player's quests haven't arrived yet, the bonus is only requested later.
  player().isDailyBonusRequestDue = true;
  if (!QuestBook::getInstance()->IsTutorialQuest()) player().checkDailyBonus();
  player().setIsShowNoticeNPC(false);  // somebody with the notice of an event may walk past again
  platform().m_pirStoryFlag = false;   // the player can post pictures in the messenger again

  cFriendManager::GetInstance()->allowMessagesAgain();
  ZupSendDataSocial::requestFriendList();
  ZupSendDataMagicBox::callGetMagicBox();  // the player's gold keys for mystery boxes
  ZupSendDataCare::callHomeCareList();     // the friends who have helped in the player's shop
}
