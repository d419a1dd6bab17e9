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
    wantsFriendship = 5,  // wants to become the player's friend
    searchResult = 6,     // the player has searched for this nickname
    recommended = 20,     // suggested by the server as a new friend
  };
  /// Whether a friend on the messenger plays the game.
  enum Relation { doesntPlay = 1, playsGame = 2 };
  static constexpr int fromOtherGame = 1;

  std::string strName;      // name on the messenger
  std::string strNickName;  // name in the game
  int64_t memberNo = 0;
  int nUserID = 0;  // -1 for somebody who is only a friend on the messenger
  int nLevel = 0;
  int nExp = 0;
  int nGender = 0;  // 0 for a woman, 1 for a man
  int nKind = gameFriend;
  int nRelation = 0;       // a Relation; 0 for somebody who isn't a friend on the messenger
  std::string strPicPath;  // the file or address of the photo

  int nViral = 0;           // friendship points
  bool nFavorite = false;   // the player has marked this friend as a favourite
  int64_t lastVisitDt = 0;  // always 0, because the game doesn't request it
  // When the player last visited this friend, beginning with YYMMDD. "0" or empty if he never did.
  std::string strVisitDate;
  bool nVisitedToday = false;
  std::string strCareTime;  // when the player last cared for furniture in this friend's shop, YYMMDD
  int nVisitGap = -1;       // how many days ago the friend last played; -1 if unknown

  bool bAcceptRemain = false;  // this friend can take another order for clothes; nothing sets it yet
  bool bCanClean = false;      // the player can still clean this friend's shop today
  bool bMsgBlocked = false;    // the messenger doesn't deliver messages to this friend
  int nMsgState = 0;           // 0 if the game server allows messages to this friend
  bool bCanInvite = true;      // false after the player's message to this person, until another one is allowed
  bool bCanMsgToday = true;    // false if the server allows no more messages to this friend today
  std::string strLastMessage;  // the day of the player's last message, YYMMDD
  int nWyndaleFriend = 0;      // `fromOtherGame` if this friend came from another game
  int nFriendValue = 0;        // a number from the server; not used
  int nFriendValue2 = 0;       // how many part-time jobs this friend has done for others

  // What the player can still do in this friend's shop today. The friend list shows these marks and can be sorted by
  // them.
  bool markHeart = false;  // earn hearts for a visit
  bool markCare = false;   // care for furniture
  bool markAlba = false;   // ask for a part-time job
  bool markClean = false;  // remove rubbish
};

using Friend = std::shared_ptr<tFriendInfo>;

namespace ZupUtility {

/// Sorts friends for the ranking: by level, then by experience, highest first.
void friendRankingSorting(std::vector<tFriendInfo>& friends);

}  // namespace ZupUtility
