#include "src/features/social/friendMarks.h"

#include <algorithm>
#include <iterator>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/serverTime.h"

namespace {

struct Mark {
  const char* element;
  bool tFriendInfo::*isDue;
};

/// Sorted by importance, the most important first.
constexpr Mark marks[] = {{"img_shop", &tFriendInfo::markHeart},   // visit the shop, which earns hearts
                          {"img_clean", &tFriendInfo::markClean},  // clean the shop
                          {"img_hear", &tFriendInfo::markCare},    // care for a piece of furniture there
                          {"img_train", &tFriendInfo::markAlba}};  // ask for a part-time job

bool canAskForJob(int userId) {
  const auto& friendsWithoutJobs = player().friendsWithoutJobOffers;
  // getSendRequestTrainingUID() returns true if the player isn't waiting for an answer from this friend.
  return std::ranges::find(friendsWithoutJobs, userId) == friendsWithoutJobs.end() &&
         TrainingInven::getInstance()->getSendRequestTrainingUID(userId);
}

}  // namespace

void friendMarks::update(tFriendInfo& person) {
  person.markHeart = !person.nVisitedToday;
  person.markClean = person.bCanClean;
  person.markCare = !ZupUtility::IsSameTodayWithOtherDay(person.strCareTime);
  person.markAlba = canAskForJob(person.nUserID);
}

bool friendMarks::isMark(const std::string& element) {
  return std::ranges::any_of(marks, [&](const Mark& mark) { return element == mark.element; });
}

std::string friendMarks::mostImportant(tFriendInfo& person) {
  update(person);
  const auto* dueMark = std::ranges::find_if(marks, [&](const Mark& mark) { return person.*mark.isDue; });
  return dueMark == std::end(marks) ? "" : dueMark->element;
}
