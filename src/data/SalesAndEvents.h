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
  int heartCount = 0;  // how many hearts the visitor has brought
};

/// Somebody who named the player as his recommender when he joined. The player gets a reward for that.
struct recommendFriendinfo {
  int reward = 0;  // the server's number for the reward
  int64_t memberNo = 0;
  std::string name;
  std::string state;  // not used
};

/// Data about sales, events and gifts. Replies store it here, and screens read it later.
struct SalesAndEvents {
  int getfinitCallBackUser() const { return lastVisitedUserId; }
  void setfinitCallBackUser(int value) { lastVisitedUserId = value; }
  bool getIsShowCashback() const { return isCashOnSale; }
  void setIsShowCashback(bool value) { isCashOnSale = value; }
  bool getIsShowNoticeNPC() const { return wasEventNpcChecked; }
  void setIsShowNoticeNPC(bool value) { wasEventNpcChecked = value; }
  bool getIsMonthSale() const { return isMonthSaleRequestDue; }
  void setIsMonthSale(bool value) { isMonthSaleRequestDue = value; }
  bool getIsDailySale() const { return isDailySaleDue; }
  void setIsDailySale(bool value) { isDailySaleDue = value; }
  int getMonthSaleState() const { return monthSaleState; }
  void setMonthSaleState(int value) { monthSaleState = value; }
  std::string getSpecialDate() const { return lastHiredClerkUntil; }
  void setSpecialDate(const std::string& value) { lastHiredClerkUntil = value; }
  int get_TrainingRequestMax() const { return maxTrainingRequests; }
  void set_TrainingRequestMax(int value) { maxTrainingRequests = value; }
  /// The player can ask 15 friends for part-time jobs at the same time, and buy `count` additional requests.
  void setTrainingRequestsBought(int count) {
    constexpr int withoutPaying = 15, maximumBought = 10000;
    maxTrainingRequests = withoutPaying + std::clamp(count, 0, maximumBought);
  }
  int getm_firstpayStep() const { return firstpayStep; }
  void setm_firstpayStep(int value) { firstpayStep = value; }
  bool getIsShowEventBtn() const { return isEventButtonShown; }
  void setIsShowEventBtn(bool value) { isEventButtonShown = value; }
  std::string getEventLink() const { return eventLink; }
  void setEventLink(const std::string& value) { eventLink = value; }
  std::vector<visitFriendinfo> getVisitFriendList() const { return visitFriendList; }
  void setVisitFriendList(const std::vector<visitFriendinfo>& value) { visitFriendList = value; }
  std::vector<recommendFriendinfo> getRcommendFriend() const { return recommendFriends; }
  void setRcommendFriend(const std::vector<recommendFriendinfo>& value) { recommendFriends = value; }

  int lastVisitedUserId = 0;  // user id of the friend whose shop was loaded last
  bool isCashOnSale = false;  // the player gets additional cash with each purchase of cash
  // During an event, somebody with a notice walks past the shop once a day. True if that was checked today.
  bool wasEventNpcChecked = false;
  bool isMonthSaleRequestDue = false;  // the server has to be asked for the sale of the month
  bool isDailySaleDue = false;         // today's sale is shown when the cash shop closes
  int monthSaleState = 0;              // 1 while the player can use the sale of the month
  std::string lastHiredClerkUntil;     // when the clerk who was hired last will leave, as the server writes times
  int maxTrainingRequests = 15;        // how many friends the player can ask for part-time jobs at the same time
  int firstpayStep = -1;               // not used
  bool isEventButtonShown = false;     // the HUD shows a button for the event's page
  std::string eventLink;               // address of that page
  std::vector<visitFriendinfo> visitFriendList;
  std::vector<recommendFriendinfo> recommendFriends;
};
