#include "src/data/ZupGameData.h"

#include <algorithm>

#include "src/app/NotBuilt.h"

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

void ZupGameData::reduceCash(int value) { cash = std::max(cash - value, 0); }

void ZupGameData::reduceHearts(int64_t value) { hearts = static_cast<int>(std::max<int64_t>(hearts - value, 0)); }

void ZupGameData::addGoldKey(int64_t value) { goldKeys = std::max<int64_t>(goldKeys + value, 0); }

void ZupGameData::setM_level(int value) { level = std::clamp(value, 1, 60); }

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

int ZupGameData::getMsgTodayPirkoFriends() const { return notBuilt("ZupGameData::getMsgTodayPirkoFriends"), 0; }

int LevelTables::getAPLimit(int) { return notBuilt("LevelTables::getAPLimit"), 0; }

int LevelTables::getTotalAPLimitWithLevel(int) { return notBuilt("LevelTables::getTotalAPLimitWithLevel"), 0; }

int LevelTables::getAddAPWaitTime(int) { return notBuilt("LevelTables::getAddAPWaitTime"), 0; }

int LevelTables::getAddAPinterval(int) { return notBuilt("LevelTables::getAddAPinterval"), 0; }

int LevelTables::getMachineLimit(int) { return notBuilt("LevelTables::getMachineLimit"), 0; }

int LevelTables::getMannequinLimit(int) { return notBuilt("LevelTables::getMannequinLimit"), 0; }

int LevelTables::getDressRoomLimit(int) { return notBuilt("LevelTables::getDressRoomLimit"), 0; }

int LevelTables::getHangerLimit(int) { return notBuilt("LevelTables::getHangerLimit"), 0; }

int LevelTables::getLevelMachine(int) { return notBuilt("LevelTables::getLevelMachine"), 0; }

int LevelTables::getLevelMannequin(int) { return notBuilt("LevelTables::getLevelMannequin"), 0; }

int LevelTables::getLevelDressRoom(int) { return notBuilt("LevelTables::getLevelDressRoom"), 0; }

int LevelTables::getLevelHanger(int) { return notBuilt("LevelTables::getLevelHanger"), 0; }

int LevelTables::getLevelUpPopupState(int) { return notBuilt("LevelTables::getLevelUpPopupState"), 0; }

int LevelTables::getDPGameLevelExpTable(int) { return notBuilt("LevelTables::getDPGameLevelExpTable"), 0; }

int LevelTables::getDPGameRewardExp(int) { return notBuilt("LevelTables::getDPGameRewardExp"), 0; }

int LevelTables::getDPGameRewardGold(int) { return notBuilt("LevelTables::getDPGameRewardGold"), 0; }

int LevelTables::getViralFriendLevel(int) { return notBuilt("LevelTables::getViralFriendLevel"), 0; }

const char* LevelTables::getViralFriendLevelName(int) { return notBuilt("LevelTables::getViralFriendLevelName"), ""; }

int LevelTables::getOrderManageViral(int, int) { return notBuilt("LevelTables::getOrderManageViral"), 0; }

int LevelTables::getOrderManageCashViral(int, int) { return notBuilt("LevelTables::getOrderManageCashViral"), 0; }

int LevelTables::getOrderManageTime(int) { return notBuilt("LevelTables::getOrderManageTime"), 0; }
