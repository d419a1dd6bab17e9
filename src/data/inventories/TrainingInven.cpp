#include "src/data/inventories/TrainingInven.h"

#include <algorithm>

namespace {

auto isForJobAndUser(int number, int userId) {
  return [=](const TrainingRequest& request) { return request.number == number && request.userId == userId; };
}

auto hasId(const std::string& id) {
  return [&](const TrainingRequest& request) { return request.id == id; };
}

template <class Condition>
void replaceOrAdd(OwnedList<TrainingRequest>& list, const TrainingRequest& request, const Condition& condition) {
  if (TrainingRequest* oldRequest = list.first(condition)) *oldRequest = request;
  else if (request.row) list.append(request);  // leaves out jobs that aren't in the table
}

}  // namespace

void TrainingInven::setGrade(OwnedList<InvenTrainingInfo>& jobs, int number, int grade) {
  if (InvenTrainingInfo* job = jobs.getOrAdd(number)) job->grade = grade;
}

void TrainingInven::add(int number, int grade) {
  if (!get(number)) set(number, grade);
}

void TrainingInven::raiseGrade(int number) {
  if (InvenTrainingInfo* job = get(number)) job->grade = std::min(job->grade + 1, InvenTrainingInfo::bestGrade);
}

void TrainingInven::clear() {
  Inventory::clear();
  friendJobs_.clear();
  sentRequests_.clear();
  receivedRequests_.clear();
}

void TrainingInven::setFriendTraining(int number, int64_t worker, const std::string& picture) {
  InvenTrainingInfo* job = getTrainingFriend(number);
  if (!job) return;
  job->isRunning = true;
  job->workerMemberNo = worker;
  job->workerPicture = picture;
}

std::vector<InvenTrainingInfo*> TrainingInven::getListFriend() const {
  auto jobs = friendJobs_.getList();
  std::ranges::stable_sort(jobs, {}, [](const InvenTrainingInfo* job) { return job->row->SortNum; });
  return jobs;
}

void TrainingInven::setSendRequest(const TrainingRequest& request) {
  replaceOrAdd(sentRequests_, request, isForJobAndUser(request.number, request.userId));
}

TrainingRequest* TrainingInven::getSendRequest(int number, int userId) const {
  return sentRequests_.first(isForJobAndUser(number, userId));
}

TrainingRequest* TrainingInven::getSendRequestFriendTraining(int userId) const {
  return sentRequests_.first([=](const TrainingRequest& request) { return request.userId == userId; });
}

bool TrainingInven::getSendRequestTrainingUID(int userId) const {
  const TrainingRequest* request = getSendRequestFriendTraining(userId);
  return !request || !request->isPending();
}

void TrainingInven::srRemove(int number, int userId) { sentRequests_.removeWhere(isForJobAndUser(number, userId)); }

void TrainingInven::setReceiveRequest(const TrainingRequest& request) {
  replaceOrAdd(receivedRequests_, request, hasId(request.id));
}

TrainingRequest* TrainingInven::getReceiveRequest(int number) const {
  TrainingRequest* waitingRequest = receivedRequests_.first([=](const TrainingRequest& request) {
    return request.number == number && request.state == TrainingRequest::waiting;
  });
  return waitingRequest ? waitingRequest : receivedRequests_.get(number);
}

TrainingRequest* TrainingInven::getReceiveRequestTrainingNum(const std::string& id) const {
  return receivedRequests_.first(hasId(id));
}

void TrainingInven::AcceptTrain(const std::string& id, int state, const std::string& endTime) {
  TrainingRequest* request = getReceiveRequestTrainingNum(id);
  if (!request) return;
  request->state = state;
  request->endTime = endTime;
}

void TrainingInven::removeReceiveRequest(const std::string& id) { receivedRequests_.removeWhere(hasId(id)); }

void TrainingInven::rrRemove(int number) {
  receivedRequests_.removeWhere([=](const TrainingRequest& request) {
    return request.number == number && request.state != TrainingRequest::waiting;
  });
}
