#pragma once

#include <string>

/// Sales, events and gifts, as the replies left them for the screens to read later.
struct SalesAndEvents {
  int getfinitCallBackUser() const { return finitCallBackUser; }
  void setfinitCallBackUser(int value) { finitCallBackUser = value; }
  bool getIsShowCashback() const { return isShowCashback; }
  void setIsShowCashback(bool value) { isShowCashback = value; }
  bool getIsShowNoticeNPC() const { return isShowNoticeNPC; }
  void setIsShowNoticeNPC(bool value) { isShowNoticeNPC = value; }
  bool getIsMonthSale() const { return isMonthSale; }
  void setIsMonthSale(bool value) { isMonthSale = value; }
  bool getIsDailySale() const { return isDailySale; }
  void setIsDailySale(bool value) { isDailySale = value; }
  int getMonthSaleState() const { return monthSaleState; }
  void setMonthSaleState(int value) { monthSaleState = value; }
  int getMonthSaleRewardKey() const { return monthSaleRewardKey; }
  void setMonthSaleRewardKey(int value) { monthSaleRewardKey = value; }
  int getDailyCash() const { return dailyCash; }
  void setDailyCash(int value) { dailyCash = value; }
  int getDailyItem() const { return dailyItem; }
  void setDailyItem(int value) { dailyItem = value; }
  bool get_SelectFirstBuy() const { return selectFirstBuy; }
  void set_SelectFirstBuy(bool value) { selectFirstBuy = value; }
  std::string getGiftFriend() const { return giftFriend; }
  void setGiftFriend(const std::string& value) { giftFriend = value; }
  std::string getSpecialDate() const { return specialDate; }
  void setSpecialDate(const std::string& value) { specialDate = value; }
  int get_TrainingRequestMax() const { return trainingRequestMax; }
  void set_TrainingRequestMax(int value) { trainingRequestMax = value; }
  int getm_firstpayStep() const { return firstpayStep; }
  void setm_firstpayStep(int value) { firstpayStep = value; }
  bool getIsShowEventBtn() const { return isShowEventBtn; }
  void setIsShowEventBtn(bool value) { isShowEventBtn = value; }
  std::string getEventLink() const { return eventLink; }
  void setEventLink(const std::string& value) { eventLink = value; }

  int finitCallBackUser = 0;
  bool isShowCashback = false;
  bool isShowNoticeNPC = false;
  bool isMonthSale = false;
  bool isDailySale = false;
  int monthSaleState = 0;
  int monthSaleRewardKey = 0;
  int dailyCash = 0;
  int dailyItem = 1;
  bool selectFirstBuy = false;
  std::string giftFriend = "0";
  std::string specialDate;
  int trainingRequestMax = 15;
  int firstpayStep = -1;
  bool isShowEventBtn = false;
  std::string eventLink;
};
