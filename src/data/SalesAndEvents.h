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
  int reward = 0;  // which reward: the server's number for it
  int64_t memberNo = 0;
  std::string name;
  std::string state;  // not used
};

/// Various data, mostly about sales and events. Replies store it here, and screens read it later.
struct SalesAndEvents {
  // Many of these functions have misleading names. The comments at the variables below say what the values mean.
  int getfinitCallBackUser() const { return lastLoadedShopOwnerId; }
  void setfinitCallBackUser(int value) { lastLoadedShopOwnerId = value; }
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
  std::string getSpecialDate() const { return lastHiredClerkEndTime; }
  void setSpecialDate(const std::string& value) { lastHiredClerkEndTime = value; }
  int get_TrainingRequestMax() const { return maxTrainingRequests; }
  void set_TrainingRequestMax(int value) { maxTrainingRequests = value; }
  /// Sets how many requests for part-time jobs the player has bought.
  void setTrainingRequestsBought(int count) {
    constexpr int freeRequests = 15, maxBoughtRequests = 10000;
    maxTrainingRequests = freeRequests + std::clamp(count, 0, maxBoughtRequests);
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

  int lastLoadedShopOwnerId = 0;  // user id of the owner of the shop that was loaded last
  bool isCashOnSale = false;      // the cash shop promises additional cash with each purchase
  // During an event, somebody who advertises it walks past the shop once a day. True if the game has already checked
  // today whether there is an event.
  bool wasEventNpcChecked = false;
  bool isMonthSaleRequestDue = false;  // set after the daily bonus, until the game asks for the sale of the month
  bool isDailySaleDue = false;         // today's sale has to be shown when the player closes the cash shop
  int monthSaleState = 0;              // 1 while the player can buy in the sale of the month
  std::string lastHiredClerkEndTime;   // not used
  int maxTrainingRequests = 15;        // how many friends the player can ask for part-time jobs at the same time
  int firstpayStep = -1;               // not used
  bool isEventButtonShown = false;     // the HUD shows a button for the event's page
  std::string eventLink;               // address of the event's page
  std::vector<visitFriendinfo> visitFriendList;
  std::vector<recommendFriendinfo> recommendFriends;
};
