#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

/// One person the game knows besides the player.
struct tFriendInfo {
  enum Kind {
    messenger = 1,        // on the messenger, without the game: stored under the negated member number
    messengerPlayer = 2,  // on the messenger, with the game
    player = 3,           // in the game, or built in
    request = 5,          // asks to be a friend
    found = 6,            // by nickname
    recommended = 20,
  };

  std::string strName;      // on the messenger
  std::string strNickName;  // in the game
  int64_t memberNo = 0;
  int nUserID = 0;  // -1 for somebody without the game
  int nLevel = 0;
  int nExp = 0;
  int nGender = 0;
  int nKind = player;
  int nRelation = 0;       // on the messenger: 1 without the game, 2 with it
  std::string strPicPath;  // where the photo is

  int nViral = 0;  // friendship points
  bool nFavorite = false;
  int64_t lastVisitDt = 0;   // the player's last visit, YYMMDDhhmmss; 0 for never
  std::string strVisitDate;  // "0" or empty for never
  bool nVisitedToday = false;
  std::string strCareTime;  // the last care given, YYMMDD
  int nVisitGap = -1;       // days since the friend played; -1 when unknown

  bool bAcceptRemain = false;  // can take another clothes order
  bool bCanClean = false;
  bool bMsgBlocked = false;  // by the messenger
  int nMsgState = 0;         // by the game's server; anything but 0 refuses messages
  bool bCanInvite = true;
  bool bCanMsgToday = true;
  std::string strLastMessage;  // YYMMDD
  int nWyndaleFriend = 0;      // 1 when another game brought him here
  int nFriendValue = 0;
  int nFriendValue2 = 0;  // part-time jobs done for others

  // What the friend list shows can be done today, and sorts by
  bool markHeart = false;
  bool markCare = false;
  bool markAlba = false;
  bool markClean = false;
};

using Friend = std::shared_ptr<tFriendInfo>;

namespace ZupUtility {

/// By level, then by experience, highest first.
void friendRankingSorting(std::vector<tFriendInfo>& friends);

}  // namespace ZupUtility
