#include "src/data/ZupGameData.h"

#include <algorithm>

#include "src/app/ClearAtSignOut.h"
#include "src/app/ZupUtility.h"
#include "src/data/StateManager.h"
#include "src/data/ZupRuleData.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Notices.h"

namespace {

const ClearAtSignOut atSignOut([] { player().clearSession(); });

}  // namespace

ZupGameData* ZupGameData::sharedData() {
  static auto& data = *new Ptr<ZupGameData>(new ZupGameData);
  return data;
}

void ZupGameData::setUserID(const std::string& text) {
  if (!session.userId) session.userId = std::atoi(text.c_str());
}

void ZupGameData::setSesskey(const std::string& text) {
  if (!session.key) session.key = text;
}

void ZupGameData::setValueDB(const std::string& text) {
  if (!session.databaseNumber) session.databaseNumber = std::atoi(text.c_str());
}

/// The names of a player's settings end with '_' and the player's user id.
bool ZupGameData::isPlayerSettingKey(const std::string& key) {
  const size_t lastNonDigit = key.find_last_not_of("0123456789");
  return lastNonDigit < key.size() - 1 && key[lastNonDigit] == '_';
}

void ZupGameData::clearSession() {
  Session::startNew();
  // What the player has earned but not saved is still stored on the device.
  static_cast<PlayerRecord&>(*this) = {};
  StateManager::sharedManager()->state = {};
  NewServiceDataManager::getInstance()->clearPlayerData();
}

void ZupGameData::checkDailyBonus() {
  if (std::exchange(isDailyBonusRequestDue, false)) ZupSendDataQuest::callGameJoinDays();  // asks for the bonus
}

void ZupGameData::updateIsShowCashBack() {
  const ZupRuleData* rules = ZupRuleData::sharedData();
  const int64_t begin = ZupUtility::calcTotalSec(std::to_string(rules->cash_sale_start) + "000000");
  const int64_t end = ZupUtility::calcTotalSec(std::to_string(rules->cash_sale_end) + "235959");
  const int64_t now = ZupUtility::calcTotalSec(serverTime);
  setIsShowCashback(begin > 0 && begin < now && now < end);
}

void ZupGameData::setTouchTheLastTime() { lastTouchTime = ZupUtility::getCurrentTime(); }

int ZupGameData::getMsgTodayPirkoFriends() const {
  constexpr int messageSent = 1;
  return static_cast<int>(
      std::ranges::count_if(messagedFriends, [today = getM_sYYMMDD()](const MessagedFriend& person) {
        return person.state == messageSent && person.date == today;
      }));
}
