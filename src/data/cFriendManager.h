#pragma once

#include <array>
#include <map>
#include <vector>

#include "src/data/tFriendInfo.h"

/// What the game server says of a member: the profile cards show it.
struct tUserProfile {
  int userId = 0;
  int64_t memberNo = 0;
  std::string nickname;
  std::string picture;
  int gender = 0;
  int age = 0;
  std::string greeting;
  int level = 0;
  std::string lastVisit;        // YYMMDD
  std::array<int, 5> counts{};  // visits today, all friends, mutual friends, friend requests, guest-book news
};

/// One entry of a guest book.
struct GUEST_BOOK_FILE {
  std::string id;
  int64_t writer = 0;
  std::string name;
  std::string picture;
  std::string message;
  std::string date;
  bool secret = false;
};

/// Everybody the game knows, by member number and in the lists that screens show. People stay as long as somebody
/// holds them; a new list of friends replaces them all.
class cFriendManager {
 public:
  using List = std::vector<Friend>;

  static cFriendManager* GetInstance();

  /// Forgets everybody but the built-in friend. A new list of the messenger's friends begins so.
  void Init();
  /// Whoever signs in next has his own friends, requests and counts.
  void forgetPlayer() { *this = {}; }
  /// Empties the lists that the server's friends fill.
  void ResetFriendList();
  /// Everybody can be written to again, unless the next list says otherwise.
  void forgetMessages();

  /// Who is known by that number already stays as he is.
  Friend AddFriend(const std::string& nickname, int64_t memberNo);
  Friend AddFriendPIRKO(const std::string& name, int64_t memberNo, int kind, int relation, const std::string& picture,
                        bool msgBlocked);
  Friend AddNotFriend(int64_t memberNo, const std::string& picture);
  /// Puts him among the messenger's friends who don't play.
  void AddNotFaFriend(const Friend& person);
  void SetMyInfo(const std::string& name, int64_t memberNo, int level);

  // Look-ups answer null when there is nobody.
  /// The player himself too.
  Friend GetFriendInfoByMemberNo(int64_t memberNo) const;
  Friend GetNotFriendInfoByMemberNo(int64_t memberNo) const;
  Friend GetFriendInfoByUserID(int userId) const;
  /// Among the game's friends only.
  Friend GetFaFriendInfoByUserID(int userId) const;
  Friend GetFaFriendInfoBySocialID(int64_t memberNo) const;
  /// Among the messenger's friends who don't play.
  Friend GetNaFriendInfoBySocialID(int64_t memberNo) const;
  /// Of the owner of the shop shown, who may be no friend.
  int visitedUserId() const;
  /// -1 when he isn't one.
  int GetFaFriendIndex(int64_t memberNo) const;
  /// Empty when there is none.
  std::string getPicturePath(int64_t memberNo) const;

  /// Those of the built-in friends who have pictures of their own.
  static bool isMemberNoForNPC(int64_t memberNo) { return memberNo >= 100 && memberNo <= 102; }
  static std::string getPictureFileNameForNPC(int64_t memberNo);

  void delFriendInfoByUserID(int userId);
  void delMarkFriendInfoByUserID(int userId);
  void delReqFriendInfoByMemberNumber(int64_t memberNo);

  // Presents for many friends and many invitations. A step beyond the last is -1.
  static int getRewardGoal_FriendAdd(int step);
  static int getRewardGoal_FriendInvite(int step);
  /// How many are missing for the next one; 0 when all are taken.
  int RestAddFcnt() const;
  int RestInviteFcnt() const;
  /// By the server's steps: 1 to 3 are for friends, 4 to 9 for invitations.
  void markRewardTaken(int step);

  void SortFaFriendList();
  void SortNotFaFriendList();
  void SortNotAddFriendList();
  /// By what the player chose in the sort menu.
  void SortFaFriendListNew();

  /// The member number that the friend-list request sends: the player's own.
  void AuthFriendInfo();

  List m_vFaFriendList;      // the game's friends
  List m_vNotFaFriendList;   // the messenger's who aren't
  List m_vMarkFriendList;    // favourites
  List m_vReqFriendList;     // who asks to be one
  List m_vNotAddFriendList;  // who can be invited
  List m_vSearchFriendList;  // found by nickname
  List m_vRecommendFriendList;

  tUserProfile m_myProfile;  // the one asked for last
  std::vector<GUEST_BOOK_FILE> m_vGuestBook;
  int m_nGuestBookTotal = 0;
  std::string m_strMemberNoList;
  std::array<bool, 3> m_bAddRewardTaken{};
  std::array<bool, 6> m_bInviteRewardTaken{};
  int m_nAddFriendCnt = 0;
  int m_nInviteCnt = 0;
  int m_nTodayVisitor = 0;

  const std::map<int64_t, Friend>& everybody() const { return mapFriend_; }

 private:
  cFriendManager() { Init(); }

  std::map<int64_t, Friend> mapFriend_;
  std::map<int64_t, Friend> mapNotFriend_;
  Friend m_myInfo = std::make_shared<tFriendInfo>();
};
