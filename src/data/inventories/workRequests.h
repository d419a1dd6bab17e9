#pragma once

#include <string>
#include <vector>

// Requests about the clerks' work and about part-time jobs ("training"). Other requests about them are in the
// features; these are here because lower layers send them, too.

namespace ZupSendDataStyleBook {

/// Requests the rewards for finished work. `work` is its id. Each of `rewardKinds` is a WorkData::Kind: 0 for the
/// gold at the furniture, or 3 for the clerk's experience.
void callWorkCollect(int work, const std::vector<int>& rewardKinds);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataTraining {

/// Asks for the list of requests for part-time jobs that this user has sent to friends or received from them.
void callDataTrainingOrderList(int userId);
// These functions answer a friend who has asked for a job. `asker` is the friend's user id, `id` the id of the
// request.
void callDataTrainingAccept(int asker, const std::string& id);
void callDataTrainingRefuse(int asker, const std::string& id);

}  // namespace ZupSendDataTraining
