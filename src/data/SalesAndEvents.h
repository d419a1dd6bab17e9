#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

/// Somebody who has visited the player's shop recently.
struct visitFriendinfo {
  int64_t memberNo = 0;
  std::string picture;
  std::string name;
  int number = 0;
};

/// Somebody who named the player as his recommender when he joined. The player gets a reward for that.
struct recommendFriendinfo {
  int reward = 0;
  int64_t memberNo = 0;
  std::string name;
  std::string state;
};

/// Data about sales, events and gifts. Replies store it here, and screens read it later.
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
  std::string getSpecialDate() const { return specialDate; }
  void setSpecialDate(const std::string& value) { specialDate = value; }
  int get_TrainingRequestMax() const { return trainingRequestMax; }
  void set_TrainingRequestMax(int value) { trainingRequestMax = value; }
  /// Everybody may have 15 requests for part-time jobs at the same time, and can buy more.
  void setTrainingRequestsBought(int count) {
    constexpr int forEverybody = 15, mostBought = 10000;
    trainingRequestMax = forEverybody + std::clamp(count, 0, mostBought);
  }
  int getm_firstpayStep() const { return firstpayStep; }
  void setm_firstpayStep(int value) { firstpayStep = value; }
  bool getIsShowEventBtn() const { return isShowEventBtn; }
  void setIsShowEventBtn(bool value) { isShowEventBtn = value; }
  std::string getEventLink() const { return eventLink; }
  void setEventLink(const std::string& value) { eventLink = value; }
  std::vector<visitFriendinfo> getVisitFriendList() const { return visitFriendList; }
  void setVisitFriendList(const std::vector<visitFriendinfo>& value) { visitFriendList = value; }
  std::vector<recommendFriendinfo> getRcommendFriend() const { return recommendFriends; }
  void setRcommendFriend(const std::vector<recommendFriendinfo>& value) { recommendFriends = value; }

  int finitCallBackUser = 0;
  bool isShowCashback = false;
  bool isShowNoticeNPC = false;
  bool isMonthSale = false;
  bool isDailySale = false;
  int monthSaleState = 0;
  std::string specialDate;
  int trainingRequestMax = 15;
  int firstpayStep = -1;
  bool isShowEventBtn = false;
  std::string eventLink;
  std::vector<visitFriendinfo> visitFriendList;
  std::vector<recommendFriendinfo> recommendFriends;
};
