#pragma once

#include <cstdint>
#include <string>

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Staff.h"

/// A part-time job that a shop offers.
struct InvenTrainingInfo {
  static constexpr int bestGrade = 5;

  explicit InvenTrainingInfo(int number)
      : number(number), row(TrainingManager::getInstance()->getItemByTrainingNum(number)) {}

  int number;
  const TrainingData* row;
  int grade = 0;  // in stars, from 1 on
  // In a friend's shop: who does it now
  bool isRunning = false;
  int64_t worker = 0;
  std::string workerPicture;
};

/// Somebody asks somebody else to let him do a part-time job.
struct TrainingRequest {
  enum State { waiting = 1, accepted = 2, finished = 3, paid = 4 };

  TrainingRequest(int number, int userId)
      : number(number), row(TrainingManager::getInstance()->getItemByTrainingNum(number)), userId(userId) {}

  /// For a request that the player has sent: whether something is still to come.
  bool isOpen() const { return state == waiting || state == accepted || state == paid; }

  std::string id;
  int number;  // of the job
  const TrainingData* row;
  int userId;  // of the other one; the friend store knows more about him
  int64_t memberNo = 0;
  std::string nickname;
  std::string picture;
  int state = waiting;
  std::string endTime;  // of the work, as the server writes times
  int rewardType = 0;   // 0 gold, otherwise experience
  int reward = 0;
};

/// Part-time jobs: the player's own and those of the friend who is visited, and who has asked whom for one.
class TrainingInven : public Inventory<InvenTrainingInfo, TrainingInven> {
 public:
  using Requests = std::vector<TrainingRequest*>;

  // The player's own
  void set(int number, int grade) { setGrade(*this, number, grade); }
  /// A job that is there already keeps its grade.
  void add(int number, int grade);
  /// One star more, if he has it.
  void raise(int number);
  /// Forgets the friend's jobs and all requests too.
  void clear();

  // The friend's
  void setFriend(int number, int grade) { setGrade(friendJobs_, number, grade); }
  InvenTrainingInfo* getTrainingFriend(int number) const { return friendJobs_.get(number); }
  /// Somebody is doing it.
  void setFriendTraining(int number, int64_t worker, const std::string& picture);
  /// In the order they are shown.
  std::vector<InvenTrainingInfo*> getListFriend() const;
  void clearListFriendTraining() { friendJobs_.clear(); }

  // Sent to friends
  /// Takes the place of an earlier one for the same job to the same friend.
  void setSendRequest(const TrainingRequest& request);
  TrainingRequest* getSendRequest(int number, int userId) const;
  TrainingRequest* getSendRequestFriendTraining(int userId) const;
  /// Whether nothing that was asked of that friend is open.
  bool getSendRequestTrainingUID(int userId) const;
  void srRemove(int number, int userId);
  Requests getSendRequestList() const { return sent_.getList(); }
  int getCountSendRequestList() const { return static_cast<int>(getSendRequestList().size()); }
  void clearListSendRequestTraining() { sent_.clear(); }

  // Received from friends
  void clearListReceiveRequestTraining() { received_.clear(); }
  /// Several friends may ask for the same job. What is told of a request again takes its place.
  void setReceiveRequest(const TrainingRequest& request);
  /// Of those for that job the first that waits for an answer, or else the first.
  TrainingRequest* getReceiveRequest(int number) const;
  TrainingRequest* getReceiveRequestTrainingNum(const std::string& id) const;
  void AcceptTrain(const std::string& id, int state, const std::string& endTime);
  void removeReceiveRequest(const std::string& id);
  /// Those for that job that were answered.
  void rrRemove(int number);
  Requests getReceiveRequestList() const { return received_.getList(); }

  /// Whether the friend who is visited can be asked.
  bool m_bCanRequest = true;

 private:
  static void setGrade(OwnedList<InvenTrainingInfo>& jobs, int number, int grade);

  OwnedList<InvenTrainingInfo> friendJobs_;
  OwnedList<TrainingRequest> sent_;
  OwnedList<TrainingRequest> received_;
};
