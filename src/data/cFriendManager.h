#pragma once

#include <array>
#include <map>
#include <vector>

#include "src/data/tFriendInfo.h"

/// What the game server knows about a member. The profile cards show it.
struct tUserProfile {
  int userId = 0;
  int64_t memberNo = 0;
  std::string nickname;
  std::string picture;
  int gender = 0;  // 0 for a woman, 1 for a man
  int age = 0;
  std::string greeting;  // what this person says about himself or herself
  int level = 0;
  std::string lastVisit;  // YYMMDD
  /// The numbers of visits today, of all friends, of mutual friends, of friend requests, and of new entries in the
  /// guest book.
  std::array<int, 5> counts{};
};

/// One entry of a guest book.
struct GUEST_BOOK_FILE {
  std::string id;
  int64_t writerMemberNo = 0;
  std::string name;
  std::string picture;
  std::string message;
  std::string date;
  bool isSecret = false;  // only the owner of the guest book and the writer can read the entry
};

/// All people whom the game knows: by member number, and in the lists that screens show. A new list of friends
/// replaces them all, but a person exists as long as somebody holds a pointer to him or her.
///
/// In the names, "Fa" means the friends in the game, "NotFa" and "Na" the messenger friends who don't play it, and
/// "PIRKO" the messenger.
class cFriendManager {
 public:
  using List = std::vector<Friend>;

  static cFriendManager* GetInstance();

  /// Forgets the player's friends, because a new list of messenger friends is about to arrive. Only the built-in
  /// friend stays.
  void Init();
  /// Called when somebody else signs in. Clears everything, also what Init() keeps: friend requests, counts, taken
  /// rewards and the player's own data.
  void clearPlayerData() { *this = {}; }
  /// Empties the lists that are filled with the game server's friends.
  void ResetFriendList();
  /// Allows messages to everybody again, until the next list of friends forbids some.
  void allowMessagesAgain();

  /// Adds a person whom the game server has sent. If the member number is already known, returns that person
  /// unchanged.
  Friend AddFriend(const std::string& nickname, int64_t memberNo);
  /// Adds a person from the messenger, or replaces the one with this member number. `kind` is a tFriendInfo::Kind.
  Friend AddFriendPIRKO(const std::string& name, int64_t memberNo, int kind, int relation, const std::string& picture,
                        bool msgBlocked);
  /// Adds somebody who isn't a friend, such as a visitor, so that his or her picture can be shown.
  Friend AddNotFriend(int64_t memberNo, const std::string& picture);
  /// Adds somebody to the messenger friends who don't play the game.
  void AddNotFaFriend(const Friend& person);
  /// Sets the player's own data, which GetFriendInfoByMemberNo() also finds.
  void SetMyInfo(const std::string& name, int64_t memberNo, int level);

  // These return null if there is no such person.
  /// Also finds the player.
  Friend GetFriendInfoByMemberNo(int64_t memberNo) const;
  Friend GetNotFriendInfoByMemberNo(int64_t memberNo) const;
  Friend GetFriendInfoByUserID(int userId) const;
  /// Only searches the friends in the game.
  Friend GetFaFriendInfoByUserID(int userId) const;
  /// Searches the same list by member number.
  Friend GetFaFriendInfoBySocialID(int64_t memberNo) const;
  /// Only searches the messenger friends who don't play the game.
  Friend GetNaFriendInfoBySocialID(int64_t memberNo) const;
  /// The user id of the owner of the shop that is shown, who may not be a friend.
  int visitedUserId() const;
  /// The position in `m_vFaFriendList`, or -1.
  int GetFaFriendIndex(int64_t memberNo) const;
  /// Returns an empty text if there is no picture.
  std::string getPicturePath(int64_t memberNo) const;

  /// Whether this is a built-in friend, whose photo comes with the game.
  static bool isMemberNoForNPC(int64_t memberNo) { return memberNo >= 100 && memberNo <= 102; }
  static std::string getPictureFileNameForNPC(int64_t memberNo);

  /// Removes somebody from the friends in the game.
  void delFriendInfoByUserID(int userId);
  /// Removes somebody from the favourites.
  void delMarkFriendInfoByUserID(int userId);
  /// Removes somebody from the people who ask to be the player's friends.
  void delReqFriendInfoByMemberNumber(int64_t memberNo);

  // How many friends and how many invitations earn a reward. `step` counts the rewards from 0; -1 if there is none
  static int getRewardGoal_FriendAdd(int step);
  static int getRewardGoal_FriendInvite(int step);
  /// How many are missing for the next reward. 0 if it is earned already, or if all rewards were taken.
  int RestAddFcnt() const;
  int RestInviteFcnt() const;
  /// `step` is the server's number for the reward: 1 to 3 for friends, 4 to 9 for invitations.
  void markRewardTaken(int step);

  // These three put people first whom the player has never visited.
  void SortFaFriendList();
  void SortNotFaFriendList();
  void SortNotAddFriendList();
  /// Sorts the friends in the game by the order that the player has chosen in the menu.
  void SortFaFriendListNew();

  /// Sets `m_strMemberNoList`, with which the list of friends is requested, to the player's member number.
  void AuthFriendInfo();

  List m_vFaFriendList;         // friends in the game
  List m_vNotFaFriendList;      // messenger friends who don't play the game
  List m_vMarkFriendList;       // favourites
  List m_vReqFriendList;        // people who ask to be the player's friends
  List m_vNotAddFriendList;     // people who can be invited
  List m_vSearchFriendList;     // found by nickname
  List m_vRecommendFriendList;  // players whom the server suggests as new friends

  tUserProfile m_myProfile;  // the profile that was requested last, of the player or of somebody else
  std::vector<GUEST_BOOK_FILE> m_vGuestBook;
  int m_nGuestBookTotal = 0;      // entries on the server
  std::string m_strMemberNoList;  // the player's own member number, from AuthFriendInfo()
  std::array<bool, 3> m_bAddRewardTaken{};
  std::array<bool, 6> m_bInviteRewardTaken{};
  int m_nAddFriendCnt = 0;  // friends that the player has added
  int m_nInviteCnt = 0;     // invitations that he has sent
  int m_nTodayVisitor = 0;  // visits to his shop today

  const std::map<int64_t, Friend>& allFriends() const { return friendsByMemberNo_; }

 private:
  cFriendManager() { Init(); }

  std::map<int64_t, Friend> friendsByMemberNo_;
  std::map<int64_t, Friend> othersByMemberNo_;
  Friend m_myInfo = std::make_shared<tFriendInfo>();
};
