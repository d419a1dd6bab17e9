#include "src/data/cFriendManager.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/friendOrder.h"
#include "src/data/tFriendInfo.h"

namespace {

constexpr int64_t builtInFriendNumber = 101;
// How many friends or invitations the player needs for each reward
constexpr std::array friendCountGoals = {20, 40, 60};
constexpr std::array invitationCountGoals = {5, 10, 15, 20, 30, 40};

/// Returns the first person in the list whose `field` has this value, or null if there is none.
template <class Field, class T>
Friend findFriend(const cFriendManager::List& list, Field field, T value) {
  const auto found = std::find_if(list.begin(), list.end(), [&](const Friend& f) { return (*f).*field == value; });
  return found == list.end() ? nullptr : *found;
}

template <class Field, class T>
void eraseFirst(cFriendManager::List& list, Field field, T value) {
  std::erase(list, findFriend(list, field, value));
}

Friend findByMemberNo(const std::map<int64_t, Friend>& people, int64_t memberNo) {
  const auto found = people.find(memberNo);
  return found == people.end() ? nullptr : found->second;
}

template <size_t rewardCount>
int rewardGoal(const std::array<int, rewardCount>& goals, int rewardIndex) {
  return rewardIndex >= 0 && rewardIndex < static_cast<int>(rewardCount) ? goals[rewardIndex] : -1;
}

template <size_t rewardCount>
int countMissingForReward(const std::array<int, rewardCount>& goals,
                          const std::array<bool, rewardCount>& areRewardsTaken, int count) {
  const auto nextReward = std::find(areRewardsTaken.begin(), areRewardsTaken.end(), false);
  return nextReward == areRewardsTaken.end() ? 0 : std::max(goals[nextReward - areRewardsTaken.begin()] - count, 0);
}

/// Sorts people by a key that is calculated for each person. Large keys come first.
template <class Key>
void sortBy(cFriendManager::List& list, Key key) {
  std::stable_sort(list.begin(), list.end(), [&](const Friend& a, const Friend& b) { return key(*a) > key(*b); });
}

/// A key for sortBy(). It sorts people to invite, and also the friends in the game. `lastVisitDt` is always 0.
auto invitationSortKey(const tFriendInfo& f) {
  constexpr int refusesMessages = 1;
  const bool canBeInvited = f.bCanInvite && !f.bMsgBlocked && f.nMsgState != refusesMessages;
  return std::tuple(f.lastVisitDt == 0, f.nKind, canBeInvited, f.nLevel);
}

/// The first part of each key by which the friends in the game are sorted. In every order that the player can choose,
/// built-in friends come first, and then friends whom the player has never visited.
auto commonSortKey(const tFriendInfo& f) {
  constexpr int64_t firstOrdinaryMember = 105;  // people with lower numbers count as built-in friends here
  return std::pair(f.memberNo < firstOrdinaryMember, f.strVisitDate.empty() || f.strVisitDate == "0");
}

}  // namespace

cFriendManager* cFriendManager::GetInstance() {
  static auto& manager = *new cFriendManager;  // never destroyed, so it can be used until the program ends
  return &manager;
}

void cFriendManager::Init() {
  friendsByMemberNo_.clear();
  othersByMemberNo_.clear();
  ResetFriendList();
  m_vNotAddFriendList.clear();
  m_vGuestBook.clear();
  m_nTodayVisitor = 0;
  AddFriendPIRKO("캐서린", builtInFriendNumber, tFriendInfo::gameFriend, 0, "", false);
}

void cFriendManager::ResetFriendList() {
  m_vFaFriendList.clear();
  m_vNotFaFriendList.clear();
  m_vMarkFriendList.clear();
  m_vRecommendFriendList.clear();
}

void cFriendManager::allowMessagesAgain() {
  for (const auto& [memberNo, person] : friendsByMemberNo_) person->bCanInvite = person->bCanMsgToday = true;
}

Friend cFriendManager::AddFriend(const std::string& nickname, int64_t memberNo) {
  Friend& person = friendsByMemberNo_[memberNo];
  if (person) return person;
  person = std::make_shared<tFriendInfo>();
  person->strNickName = nickname.empty() ? "noname" : nickname;
  person->memberNo = memberNo;
  return person;
}

Friend cFriendManager::AddFriendPIRKO(const std::string& name, int64_t memberNo, int kind, int relation,
                                      const std::string& picture, bool msgBlocked) {
  const auto person = std::make_shared<tFriendInfo>();
  person->strName = name.empty() ? "player" : name;
  person->memberNo = memberNo;
  person->nUserID = isMemberNoForNPC(memberNo) ? static_cast<int>(memberNo) : 0;
  person->nKind = kind;
  person->nRelation = relation;
  person->strPicPath = picture;
  person->bMsgBlocked = msgBlocked;
  return friendsByMemberNo_[memberNo] = person;
}

Friend cFriendManager::AddNotFriend(int64_t memberNo, const std::string& picture) {
  Friend& person = othersByMemberNo_[memberNo];
  if (person) return person;
  person = std::make_shared<tFriendInfo>();
  person->strNickName = "noname";
  person->memberNo = memberNo;
  person->strPicPath = picture;
  return person;
}

void cFriendManager::AddNotFaFriend(const Friend& person) {
  person->nLevel = 0;
  person->nUserID = -1;  // stands for somebody who isn't a friend in the game
  m_vNotFaFriendList.push_back(person);
}

void cFriendManager::SetMyInfo(const std::string& name, int64_t memberNo, int level) {
  m_myInfo->strName = name;
  m_myInfo->memberNo = memberNo;
  m_myInfo->nLevel = level;
}

Friend cFriendManager::GetFriendInfoByMemberNo(int64_t memberNo) const {
  if (const Friend person = findByMemberNo(friendsByMemberNo_, memberNo)) return person;
  return m_myInfo->memberNo == memberNo ? m_myInfo : nullptr;
}

Friend cFriendManager::GetNotFriendInfoByMemberNo(int64_t memberNo) const {
  return findByMemberNo(othersByMemberNo_, memberNo);
}

Friend cFriendManager::GetFriendInfoByUserID(int userId) const {
  for (const auto& [memberNo, person] : friendsByMemberNo_)
    if (person->nUserID == userId) return person;
  return nullptr;
}

Friend cFriendManager::GetFaFriendInfoByUserID(int userId) const {
  return findFriend(m_vFaFriendList, &tFriendInfo::nUserID, userId);
}

Friend cFriendManager::GetFaFriendInfoBySocialID(int64_t memberNo) const {
  return findFriend(m_vFaFriendList, &tFriendInfo::memberNo, memberNo);
}

Friend cFriendManager::GetNaFriendInfoBySocialID(int64_t memberNo) const {
  return findFriend(m_vNotFaFriendList, &tFriendInfo::memberNo, memberNo);
}

int cFriendManager::visitedUserId() const {
  // The owner may be unknown here, for example if the player found the shop through a guest book. Then the id comes
  // from the data of the shop.
  const Friend owner = GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  return owner ? owner->nUserID : std::atoi(player().shownOwnerUserId.c_str());
}

int cFriendManager::GetFaFriendIndex(int64_t memberNo) const {
  const Friend person = GetFaFriendInfoBySocialID(memberNo);
  return person ? static_cast<int>(std::find(m_vFaFriendList.begin(), m_vFaFriendList.end(), person) -
                                   m_vFaFriendList.begin())
                : -1;
}

std::string cFriendManager::getPicturePath(int64_t memberNo) const {
  for (const auto* people : {&friendsByMemberNo_, &othersByMemberNo_})
    if (const Friend person = findByMemberNo(*people, memberNo)) return person->strPicPath;
  return "";
}

std::string cFriendManager::getPictureFileNameForNPC(int64_t memberNo) {
  return memberNo == builtInFriendNumber ? "pic_L_annete-hd.png" : "";
}

void cFriendManager::endFriendship(const Friend& person) {
  delFriendInfoByUserID(person->nUserID);
  delMarkFriendInfoByUserID(person->nUserID);
  person->nFavorite = false;
  --m_nAddFriendCnt;
  if (person->nRelation == 0) return;  // not a friend on the messenger
  person->nKind = tFriendInfo::messengerPlayer;
  m_vNotFaFriendList.push_back(person);
}

void cFriendManager::delFriendInfoByUserID(int userId) { eraseFirst(m_vFaFriendList, &tFriendInfo::nUserID, userId); }

void cFriendManager::delMarkFriendInfoByUserID(int userId) {
  eraseFirst(m_vMarkFriendList, &tFriendInfo::nUserID, userId);
}

void cFriendManager::delReqFriendInfoByMemberNumber(int64_t memberNo) {
  eraseFirst(m_vReqFriendList, &tFriendInfo::memberNo, memberNo);
}

int cFriendManager::getRewardGoal_FriendAdd(int rewardIndex) { return rewardGoal(friendCountGoals, rewardIndex); }

int cFriendManager::getRewardGoal_FriendInvite(int rewardIndex) {
  return rewardGoal(invitationCountGoals, rewardIndex);
}

int cFriendManager::RestAddFcnt() const {
  return countMissingForReward(friendCountGoals, m_bAddRewardTaken, m_nAddFriendCnt);
}

int cFriendManager::RestInviteFcnt() const {
  return countMissingForReward(invitationCountGoals, m_bInviteRewardTaken, m_nInviteCnt);
}

void cFriendManager::SortFaFriendList() { sortBy(m_vFaFriendList, invitationSortKey); }

void cFriendManager::SortNotFaFriendList() { sortBy(m_vNotFaFriendList, invitationSortKey); }

void cFriendManager::SortNotAddFriendList() { sortBy(m_vNotAddFriendList, invitationSortKey); }

void cFriendManager::SortFaFriendListNew() {
  const auto sortByMark = [&](bool tFriendInfo::*mark) {
    sortBy(m_vFaFriendList, [&](const tFriendInfo& f) { return std::tuple(commonSortKey(f), f.*mark, f.nLevel); });
  };
  switch (player().friendListOrder) {
    case friendOrder::heartsFirst: return sortByMark(&tFriendInfo::markHeart);
    case friendOrder::careFirst: return sortByMark(&tFriendInfo::markCare);
    case friendOrder::jobsFirst: return sortByMark(&tFriendInfo::markAlba);
    case friendOrder::rubbishFirst: return sortByMark(&tFriendInfo::markClean);
    case friendOrder::lowestFirst:
      return sortBy(m_vFaFriendList,
                    [](const tFriendInfo& f) { return std::tuple(commonSortKey(f), -f.nLevel, -f.nExp); });
    default:
      return sortBy(m_vFaFriendList,
                    [](const tFriendInfo& f) { return std::tuple(commonSortKey(f), f.nLevel, f.nExp); });
  }
}

void cFriendManager::markRewardTaken(int serverNumber) {
  const int friendRewards = static_cast<int>(m_bAddRewardTaken.size());
  const int allRewards = friendRewards + static_cast<int>(m_bInviteRewardTaken.size());
  if (serverNumber < 1 || serverNumber > allRewards) return;
  if (serverNumber <= friendRewards) m_bAddRewardTaken[serverNumber - 1] = true;
  else m_bInviteRewardTaken[serverNumber - 1 - friendRewards] = true;
}

/// In spite of its name, authenticates nobody.
void cFriendManager::AuthFriendInfo() { m_strMemberNoList = std::to_string(Account::current().memberNo); }

void ZupUtility::friendRankingSorting(std::vector<tFriendInfo>& friends) {
  std::stable_sort(friends.begin(), friends.end(), [](const tFriendInfo& a, const tFriendInfo& b) {
    return std::tie(a.nLevel, a.nExp) > std::tie(b.nLevel, b.nExp);
  });
}
