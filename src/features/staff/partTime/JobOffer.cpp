#include "src/features/staff/partTime/JobOffer.h"

#include "src/data/ZupGameData.h"

namespace {

TrainingInven& jobInventory() { return *TrainingInven::getInstance(); }

JobOffer::State stateOf(const TrainingData& job, const TrainingRequest* request) {
  if (!LicenseSetInven::getInstance()->getLicenseTraining(job.TrainningNum)) return JobOffer::unavailable;
  if (!jobInventory().get(job.TrainningNum)) return JobOffer::canBeRegistered;
  if (!request) return JobOffer::registered;
  switch (request->state) {
    case TrainingRequest::waiting: return JobOffer::askedFor;
    case TrainingRequest::accepted: return JobOffer::beingDone;
    default: return JobOffer::lastRequestFinished;
  }
}

}  // namespace

JobOffer JobOffer::forOwnShop(const TrainingData& job) {
  const InvenTrainingInfo* own = jobInventory().get(job.TrainningNum);
  const TrainingRequest* request = jobInventory().getReceiveRequest(job.TrainningNum);
  JobOffer offer{.job = &job, .state = stateOf(job, request), .grade = own ? own->grade : 0};
  if (offer.state != askedFor && offer.state != beingDone) return offer;
  offer.workerMemberNo = request->memberNo;
  offer.workerPicture = request->picture;
  offer.request = *request;
  return offer;
}

JobOffer JobOffer::forFriendsShop(const InvenTrainingInfo& job, int friendId) {
  const bool hasPlayerAsked = jobInventory().getSendRequest(job.number, friendId);
  const bool isAvailable = !job.isRunning && !hasPlayerAsked;
  const bool hasRequestsLeft = jobInventory().getCountSendRequestList() < player().get_TrainingRequestMax();
  return {.job = job.row,
          .state = inFriendsShop,
          .grade = job.grade,
          .workerMemberNo = job.isRunning ? job.workerMemberNo : 0,
          .workerPicture = job.workerPicture,
          .hasPlayerAsked = hasPlayerAsked,
          .canBeAskedFor = isAvailable && hasRequestsLeft && jobInventory().m_bCanRequest};
}

LicenseSetInven::Mark JobOffer::sortGroup() const {
  switch (state) {
    case askedFor: return LicenseSetInven::waiting;
    case unavailable:
    case canBeRegistered: return LicenseSetInven::notOffered;
    default: return LicenseSetInven::offered;
  }
}

int payOf(const TrainingData& job, int grade) {
  switch (grade) {
    case 0:
    case 1: return job.Value1;
    case 2: return job.Value2;
    case 3: return job.Value3;
    case 4: return job.Value4;
    case 5: return job.Value5;
    default: return 0;
  }
}
