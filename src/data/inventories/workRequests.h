#pragma once

#include <string>
#include <vector>

// What the game data and the HUD ask the server about work. The features ask the rest.

namespace ZupSendDataStyleBook {

/// Each of `values` is 0 for what the furniture earned, 3 for the clerk.
void callWorkCollect(int work, const std::vector<int>& values);

}  // namespace ZupSendDataStyleBook

namespace ZupSendDataTraining {

/// Who has asked that user for part-time jobs, and whom he has.
void callDataTrainingOrderList(int userId);
void callDataTrainingAccept(int asker, const std::string& id);
void callDataTrainingRefuse(int asker, const std::string& id);

}  // namespace ZupSendDataTraining
