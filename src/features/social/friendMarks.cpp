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

/// The most important first.
constexpr Mark marks[] = {{"img_shop", &tFriendInfo::markHeart},
                          {"img_clean", &tFriendInfo::markClean},
                          {"img_hear", &tFriendInfo::markCare},
                          {"img_train", &tFriendInfo::markAlba}};

bool canAskForJob(int userId) {
  const auto& busy = player().friendsWithoutJobs;
  return std::ranges::find(busy, userId) == busy.end() &&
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
  const auto* mark = std::ranges::find_if(marks, [&](const Mark& mark) { return person.*mark.isDue; });
  return mark == std::end(marks) ? "" : mark->element;
}
