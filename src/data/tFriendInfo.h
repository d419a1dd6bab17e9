#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

/// Somebody whom the game knows, such as a friend.
struct tFriendInfo {
  enum Kind {
    // Messenger friend who doesn't play the game. `memberNo` is negative, so that no player has the same number.
    messenger = 1,
    messengerPlayer = 2,  // messenger friend who plays the game
    gameFriend = 3,       // friend in the game, or built-in friend
    request = 5,          // asks to be the player's friend
    found = 6,            // found by nickname
    recommended = 20,     // suggested by the server as a new friend
  };

  std::string strName;      // name on the messenger
  std::string strNickName;  // name in the game
  int64_t memberNo = 0;
  int nUserID = 0;  // -1 for somebody without the game
  int nLevel = 0;
  int nExp = 0;
  int nGender = 0;  // 0 for a woman, 1 for a man
  int nKind = gameFriend;
  int nRelation = 0;       // messenger friends: 1 if they don't play the game, 2 if they do
  std::string strPicPath;  // where the photo is

  int nViral = 0;          // friendship points
  bool nFavorite = false;  // the player has marked this friend as a favourite
  // The time of a visit, YYMMDDhhmmss. 0 until the player has come to clean this friend's shop since the game
  // started.
  int64_t lastVisitDt = 0;
  std::string strVisitDate;  // the player's last visit, beginning with YYMMDD; "0" or empty for never
  bool nVisitedToday = false;
  std::string strCareTime;  // when the player last looked after customers in this friend's shop, YYMMDD
  int nVisitGap = -1;       // days since the friend played; -1 when unknown

  bool bAcceptRemain = false;  // can take another clothes order
  bool bCanClean = false;      // the player can still clean this friend's shop today
  bool bMsgBlocked = false;    // the messenger doesn't deliver messages to this friend
  int nMsgState = 0;           // from the game server; 0 if messages are allowed
  bool bCanInvite = true;      // false after the player has written to this person
  bool bCanMsgToday = true;    // false if the server allows no other message today
  std::string strLastMessage;  // the day of the player's last message, YYMMDD
  int nWyndaleFriend = 0;      // 1 if this friend came from another game
  int nFriendValue = 0;        // a number from the server; not used
  int nFriendValue2 = 0;       // part-time jobs done for others

  // What the player can still do in this friend's shop today. The friend list shows these marks and can be sorted by
  // them.
  bool markHeart = false;
  bool markCare = false;
  bool markAlba = false;
  bool markClean = false;
};

using Friend = std::shared_ptr<tFriendInfo>;

namespace ZupUtility {

/// Sorts friends for the ranking: by level, then by experience, highest first.
void friendRankingSorting(std::vector<tFriendInfo>& friends);

}  // namespace ZupUtility
