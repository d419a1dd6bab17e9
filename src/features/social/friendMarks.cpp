#include "src/features/social/friendMarks.h"

#include <algorithm>
#include <iterator>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/serverTime.h"

namespace {

/// A mark on the card of a friend: its element in the layout script, and whether the mark is due.
struct Mark {
  const char* element;
  bool tFriendInfo::*isDue;
};

/// Sorted by importance, the most important first.
constexpr Mark marks[] = {{"img_shop", &tFriendInfo::markHeart},
                          {"img_clean", &tFriendInfo::markClean},
                          {"img_hear", &tFriendInfo::markCare},
                          {"img_train", &tFriendInfo::markAlba}};

/// Whether the player can still ask this friend for a part-time job.
bool canAskForJob(int userId) {
  const auto& withNothingToOffer = player().friendsWithoutJobOffers;
  // getSendRequestTrainingUID() returns true if the player has no open request to this friend.
  return std::ranges::find(withNothingToOffer, userId) == withNothingToOffer.end() &&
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
