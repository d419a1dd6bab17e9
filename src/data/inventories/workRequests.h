#pragma once

#include <string>
#include <vector>

// The requests about work and jobs that the data layer and the HUD send. The others are in the features.

namespace ZupSendDataStyleBook {

/// Each of `values` is 0 for the gold at the furniture, or 3 for the clerk's experience.
void callWorkCollect(int work, const std::vector<int>& values);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataTraining {

/// Requests the list of part-time jobs that this user has asked for, or was asked for.
void callDataTrainingOrderList(int userId);
void callDataTrainingAccept(int asker, const std::string& id);
void callDataTrainingRefuse(int asker, const std::string& id);

}  // namespace ZupSendDataTraining
