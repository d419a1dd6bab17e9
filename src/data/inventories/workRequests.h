#pragma once

#include <string>
#include <vector>

// The requests about the clerks' work and about part-time jobs ("training") that the layers below the features send

namespace ZupSendDataStyleBook {

/// Requests rewards for work. Each of `rewardKinds` is a WorkData::Kind: 0 for the gold at the furniture, or 3 for
/// the clerk's experience.
void callWorkCollect(int work, const std::vector<int>& rewardKinds);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataTraining {

/// Requests the list of part-time jobs that this user has asked for, or was asked for.
void callDataTrainingOrderList(int userId);
// These answer a friend who has asked for a job. `id` is the id of the request.
void callDataTrainingAccept(int asker, const std::string& id);
void callDataTrainingRefuse(int asker, const std::string& id);

}  // namespace ZupSendDataTraining
