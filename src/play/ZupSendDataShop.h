#pragma once

#include <string>

/// Requests about a shop: its owner, its tiles and furniture, and related data.
namespace ZupSendData {

// ZupCallBackShopInfo.cpp handles the replies
void callUInfo();
void callUInfo(const std::string& memberNo);
void callDefaultTileInfo();
void callDefaultFurnitureInfo();
void callShopGrade(const std::string& userId);  // the reply is ignored
void callSystemAlert();
void callInbox();

void callSaveExt(unsigned width, unsigned height);
void saveEtcFuncs(const std::string& freeItems);
void callUpdateDpGame(int experience);

}  // namespace ZupSendData
