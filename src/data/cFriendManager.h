#pragma once

#include <array>
#include <map>
#include <vector>

#include "src/data/tFriendInfo.h"

/// The profile of a player, as the game server sends it. The profile cards show it.
struct tUserProfile {
  int userId = 0;
  int64_t memberNo = 0;
  std::string nickname;
  std::string picture;  // the address of the photo
  int gender = 0;       // 0 for a woman, 1 for a man
  int age = 0;
  std::string greeting;  // a text that this person has written for the profile
  int level = 0;
  std::string lastDayPlayed;  // the day on which this person last played, YYMMDD
  /// Five numbers, in this order: visits today, friends, mutual friends, friend requests, and new entries in the
  /// guest book.
  std::array<int, 5> counts{};
};

/// One entry of a guest book.
struct GUEST_BOOK_FILE {
  std::string id;
  int64_t writerMemberNo = 0;
  std::string name;
  std::string picture;  // the address of the writer's photo
  std::string message;
  std::string date;
  bool isSecret = false;  // only the owner of the guest book and the writer can read the entry
};

/// All people whom the game knows: by member number, and in the lists that screens show.
///
/// In the names, "Fa" means the friends in the game, "NotFa" and "Na" people who are only friends on the messenger,
/// and "PIRKO" the messenger.
class cFriendManager {
 public:
  using List = std::vector<Friend>;

  static cFriendManager* GetInstance();

  /// Forgets the player's friends, because a new list of messenger friends is about to arrive. Only the built-in
  /// friend stays.
  void Init();
  /// Clears everything, because somebody else may sign in next. This includes what Init() keeps: friend requests,
  /// counts, taken rewards and the player's own data.
  void clearPlayerData() { *this = {}; }
  /// Empties the lists of friends, messenger friends, favourites and recommended players.
  void ResetFriendList();
  /// Called when a new day begins. The player can then write to everybody again, unless the next list of friends
  /// forbids it.
  void allowMessagesAgain();

  /// Adds a person from a reply of the game server. If the member number is already known, returns the person with
  /// this number and changes nothing.
  Friend AddFriend(const std::string& nickname, int64_t memberNo);
  /// Adds a person from the messenger, or replaces the one with this member number. `kind` is a tFriendInfo::Kind,
  /// `relation` a tFriendInfo::nRelation. `msgBlocked` says that the messenger delivers no messages to this person.
  Friend AddFriendPIRKO(const std::string& name, int64_t memberNo, int kind, int relation, const std::string& picture,
                        bool msgBlocked);
  /// Adds somebody who isn't a friend, such as a visitor, so that screens can show the person's picture.
  Friend AddNotFriend(int64_t memberNo, const std::string& picture);
  /// Adds somebody to the people who are only friends on the messenger.
  void AddNotFaFriend(const Friend& person);
  /// Sets the player's own data, which GetFriendInfoByMemberNo() also finds.
  void SetMyInfo(const std::string& name, int64_t memberNo, int level);

  // The next functions return null if there is no such person.
  /// Searches the friends, the players whom the server suggests, and the player.
  Friend GetFriendInfoByMemberNo(int64_t memberNo) const;
  /// Searches the people whom AddNotFriend() has added.
  Friend GetNotFriendInfoByMemberNo(int64_t memberNo) const;
  /// Searches the friends and the players whom the server suggests.
  Friend GetFriendInfoByUserID(int userId) const;
  /// Searches only the friends in the game.
  Friend GetFaFriendInfoByUserID(int userId) const;
  /// Searches only the friends in the game.
  Friend GetFaFriendInfoBySocialID(int64_t memberNo) const;
  /// Searches the people who are only friends on the messenger.
  Friend GetNaFriendInfoBySocialID(int64_t memberNo) const;
  /// Returns the user id of the owner of the shop that is shown. The owner needn't be a friend.
  int visitedUserId() const;
  /// Returns the index of a friend in `m_vFaFriendList`, or -1 if the person isn't there.
  int GetFaFriendIndex(int64_t memberNo) const;
  /// Returns the address of a person's photo, or an empty text if there is none.
  std::string getPicturePath(int64_t memberNo) const;

  /// Whether this number belongs to a built-in friend, whose photo comes with the game. There are three such numbers,
  /// but Init() adds only one friend.
  static bool isMemberNoForNPC(int64_t memberNo) { return memberNo >= 100 && memberNo <= 102; }
  static std::string getPictureFileNameForNPC(int64_t memberNo);

  /// Call this when the player or the friend has ended their friendship. A friend on the messenger can be added
  /// again.
  void endFriendship(const Friend& person);
  /// Removes somebody from the friends in the game.
  void delFriendInfoByUserID(int userId);
  /// Removes somebody from the favourites.
  void delMarkFriendInfoByUserID(int userId);
  /// Removes somebody from the people who ask to be the player's friends.
  void delReqFriendInfoByMemberNumber(int64_t memberNo);

  // These return how many friends or invitations the player needs for a reward. `rewardIndex` counts from 0. The
  // result is -1 if there is no such reward.
  static int getRewardGoal_FriendAdd(int rewardIndex);
  static int getRewardGoal_FriendInvite(int rewardIndex);
  /// These return how many more friends or invitations the player needs for the next reward. The result is 0 if this
  /// reward is ready to be taken, or if all rewards were taken.
  int RestAddFcnt() const;
  int RestInviteFcnt() const;
  /// Remembers that the player has taken a reward. `serverNumber` is the server's number for it: 1 to 3 for friends,
  /// 4 to 9 for invitations.
  void markRewardTaken(int serverNumber);

  // These three sort a list of people by their kind, by whether they can be invited, and by their level.
  void SortFaFriendList();
  void SortNotFaFriendList();
  void SortNotAddFriendList();
  /// Sorts the friends in the game by the order that the player has chosen in the menu.
  void SortFaFriendListNew();

  /// Stores the player's member number in `m_strMemberNoList`, because the request for the list of friends needs it.
  /// In spite of its name, the function authenticates nobody.
  void AuthFriendInfo();

  List m_vFaFriendList;         // friends in the game
  List m_vNotFaFriendList;      // people who are only friends on the messenger
  List m_vMarkFriendList;       // favourites
  List m_vReqFriendList;        // people who ask to be the player's friends
  List m_vNotAddFriendList;     // people whom the player can ask for things of a collection
  List m_vSearchFriendList;     // found by nickname
  List m_vRecommendFriendList;  // players whom the server suggests as new friends

  tUserProfile m_myProfile;  // the profile that was requested last, of the player or of somebody else
  std::vector<GUEST_BOOK_FILE> m_vGuestBook;
  int m_nGuestBookTotal = 0;      // entries on the server
  std::string m_strMemberNoList;  // the player's own member number, from AuthFriendInfo()
  // For each reward, whether the player has taken it: for adding friends, and for inviting people
  std::array<bool, 3> m_bAddRewardTaken{};
  std::array<bool, 6> m_bInviteRewardTaken{};
  int m_nAddFriendCnt = 0;  // friends that the player has added
  int m_nInviteCnt = 0;     // invitations that the player has sent
  int m_nTodayVisitor = 0;  // visits today to the shop that is shown

  const std::map<int64_t, Friend>& allFriends() const { return friendsByMemberNo_; }

 private:
  cFriendManager() { Init(); }

  std::map<int64_t, Friend> friendsByMemberNo_;
  std::map<int64_t, Friend> othersByMemberNo_;        // from AddNotFriend()
  Friend m_myInfo = std::make_shared<tFriendInfo>();  // the player
};
