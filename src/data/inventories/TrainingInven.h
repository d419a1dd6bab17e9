#pragma once

#include <cstdint>
#include <string>

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Staff.h"

/// A part-time job ("training") that the player or the visited friend offers in his shop. Friends can ask for the job
/// and do it.
struct InvenTrainingInfo {
  static constexpr int bestGrade = 5;

  explicit InvenTrainingInfo(int number)
      : number(number), row(TrainingManager::getInstance()->getItemByTrainingNum(number)) {}

  int number;
  const TrainingData* row;
  int grade = 0;  // the number of stars, from 1 to 5
  // These are only known for jobs in a friend's shop: whether somebody is doing the job now, and who
  bool isRunning = false;
  int64_t workerMemberNo = 0;
  std::string workerPicture;
};

/// Somebody asks the owner of a shop for a part-time job there. Either the player has asked a friend, or a friend has
/// asked the player.
struct TrainingRequest {
  enum State {
    waiting = 1,     // the owner hasn't answered yet
    accepted = 2,    // the work has begun
    finished = 3,    // the work is over, and the owner can collect a reward for it
    paidByOwner = 4  // the owner has paid, and the person who has worked can collect the pay
  };

  TrainingRequest(int number, int userId)
      : number(number), row(TrainingManager::getInstance()->getItemByTrainingNum(number)), userId(userId) {}

  /// For sent requests: whether the player waits for an answer, is working, or can collect his pay.
  bool isPending() const { return state == waiting || state == accepted || state == paidByOwner; }

  std::string id;
  int number;  // number of the job
  const TrainingData* row;
  int userId;  // user id of the friend: the one who has asked, or the one whom the player has asked
  // More about the same friend
  int64_t memberNo = 0;
  std::string nickname;
  std::string picture;

  int state = waiting;
  std::string endTime;  // when the work ends, YYMMDDhhmmss
  // What the player gets for this job, either as the owner of the shop or for his work
  int rewardType = 0;  // 0 for gold; any other number means experience
  int reward = 0;
};

/// The part-time jobs in the player's shop and in the shop of the visited friend, and the requests for jobs between
/// the player and his friends. `number` is always the number of a job.
class TrainingInven : public Inventory<InvenTrainingInfo, TrainingInven> {
 public:
  using Requests = std::vector<TrainingRequest*>;

  // Jobs in the player's shop
  void set(int number, int grade) { setGrade(*this, number, grade); }
  /// Adds a job. If the player has it already, it keeps its grade.
  void add(int number, int grade);
  /// Adds one star to the grade, up to the best grade. Does nothing if the player doesn't have the job.
  void raiseGrade(int number);
  /// Also clears the friend's jobs and all requests.
  void clear();

  // Jobs in the shop of the friend who is visited
  void setFriend(int number, int grade) { setGrade(friendJobs_, number, grade); }
  InvenTrainingInfo* getTrainingFriend(int number) const { return friendJobs_.get(number); }
  /// Stores who is doing this job.
  void setFriendTraining(int number, int64_t worker, const std::string& picture);
  /// The jobs in the order in which they are shown.
  std::vector<InvenTrainingInfo*> getListFriend() const;
  void clearListFriendTraining() { friendJobs_.clear(); }

  // Requests that the player has sent to friends
  /// Adds a request. It replaces an earlier one to the same friend for the same job.
  void setSendRequest(const TrainingRequest& request);
  TrainingRequest* getSendRequest(int number, int userId) const;
  /// Returns the first request to this friend, for any job, or null.
  TrainingRequest* getSendRequestFriendTraining(int userId) const;
  /// Returns false if the player's request to this friend is pending (TrainingRequest::isPending()).
  bool getSendRequestTrainingUID(int userId) const;
  /// Removes the request to this friend for this job.
  void srRemove(int number, int userId);
  Requests getSendRequestList() const { return sentRequests_.getList(); }
  int getCountSendRequestList() const { return static_cast<int>(getSendRequestList().size()); }
  void clearListSendRequestTraining() { sentRequests_.clear(); }

  // Requests that friends have sent to the player
  void clearListReceiveRequestTraining() { receivedRequests_.clear(); }
  /// Adds a request. It replaces an earlier one with the same id. Several friends may ask for the same job.
  void setReceiveRequest(const TrainingRequest& request);
  /// Returns the first request for this job that is waiting for an answer. If there is none, returns the first one
  /// for the job, or null.
  TrainingRequest* getReceiveRequest(int number) const;
  /// Returns the request with this id, or null.
  TrainingRequest* getReceiveRequestTrainingNum(const std::string& id) const;
  /// Stores the new state of a request and when the work ends.
  void AcceptTrain(const std::string& id, int state, const std::string& endTime);
  void removeReceiveRequest(const std::string& id);
  /// Removes the requests for this job that have been answered.
  void rrRemove(int number);
  Requests getReceiveRequestList() const { return receivedRequests_.getList(); }

  /// Whether the visited friend can give the player a job. This also depends on the friend, while
  /// getSendRequestTrainingUID() only looks at the player's requests.
  bool m_bCanRequest = true;

 private:
  static void setGrade(OwnedList<InvenTrainingInfo>& jobs, int number, int grade);

  OwnedList<InvenTrainingInfo> friendJobs_;
  OwnedList<TrainingRequest> sentRequests_;
  OwnedList<TrainingRequest> receivedRequests_;
};
