#include "src/data/ZupGameData.h"

#include <algorithm>
#include <climits>

#include "src/app/NotBuilt.h"
#include "src/app/ZupUtility.h"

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
  if (!session.database) session.database = std::atoi(text.c_str());
}

void ZupGameData::clearSession() { session = {}; }

void ZupGameData::reduceGold(int64_t value) { gold = std::max<int64_t>(gold - value, 0); }

void ZupGameData::addCash(int value) {
  cash = static_cast<int>(std::clamp<int64_t>(int64_t{cash} + value, 0, INT_MAX));
}

void ZupGameData::reduceCash(int value) { addCash(-value); }

void ZupGameData::reduceHearts(int64_t value) { hearts = static_cast<int>(std::max<int64_t>(hearts - value, 0)); }

void ZupGameData::addGoldKey(int64_t value) { goldKeys = std::max<int64_t>(goldKeys + value, 0); }

void ZupGameData::setM_level(int value) { level = std::clamp(value, 1, maxLevel); }

void ZupGameData::setEXP(int) { notBuilt("ZupGameData::setEXP"); }

void ZupGameData::setEXPinit(int) { notBuilt("ZupGameData::setEXPinit"); }

void ZupGameData::addEXP(int) { notBuilt("ZupGameData::addEXP"); }

void ZupGameData::addAP() { notBuilt("ZupGameData::addAP"); }

void ZupGameData::APCharge(int) { notBuilt("ZupGameData::APCharge"); }

void ZupGameData::LevelUp() { notBuilt("ZupGameData::LevelUp"); }

void ZupGameData::setPopularity(unsigned) { notBuilt("ZupGameData::setPopularity"); }

void ZupGameData::addPopularity(int) { notBuilt("ZupGameData::addPopularity"); }

int ZupGameData::getTimeForNewGuest() const { return notBuilt("ZupGameData::getTimeForNewGuest"), 0; }

int ZupGameData::getGuestNumberPerHour() const { return notBuilt("ZupGameData::getGuestNumberPerHour"), 0; }

void ZupGameData::setM_createClientTime(int) { notBuilt("ZupGameData::setM_createClientTime"); }

void ZupGameData::checkDailyBonus() { notBuilt("ZupGameData::checkDailyBonus"); }

void ZupGameData::updateIsShowCashBack() { notBuilt("ZupGameData::updateIsShowCashBack"); }

void ZupGameData::setM_selectGold(int) { notBuilt("ZupGameData::setM_selectGold"); }

void ZupGameData::MakeTotalSec() { notBuilt("ZupGameData::MakeTotalSec"); }

void ZupGameData::CreateGameTimer() { notBuilt("ZupGameData::CreateGameTimer"); }

void ZupGameData::UpdateServerSec(float) { notBuilt("ZupGameData::UpdateServerSec"); }

void ZupGameData::SaveBackground_StartTime() { notBuilt("ZupGameData::SaveBackground_StartTime"); }

void ZupGameData::MakeBakcground_PassTime() { notBuilt("ZupGameData::MakeBakcground_PassTime"); }

void ZupGameData::CreateMentTimer() { notBuilt("ZupGameData::CreateMentTimer"); }

void ZupGameData::setTouchTheLastTime() { lastTouchTime = ZupUtility::getCurrentTime(); }

int ZupGameData::getMsgTodayPirkoFriends() const { return notBuilt("ZupGameData::getMsgTodayPirkoFriends"), 0; }
