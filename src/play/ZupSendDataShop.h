#pragma once

#include <string>

/// Requests for a shop in three steps, and about what belongs to it.
namespace ZupSendData {

// ZupCallBackShopInfo.cpp answers
void callUInfo();
void callUInfo(const std::string& memberNo);
void callDefaultTileInfo();
void callDefaultFurnitureInfo();
void callShopGrade(const std::string& userId);  // nobody hears the answer
void callSystemAlert();
void callInbox();

void callSaveExt(unsigned width, unsigned height);
void saveEtcFuncs(const std::string& freeItems);
void callUpdateDpGame(int experience);

}  // namespace ZupSendData
