#pragma once

#include <string>

/// Requests about a shop: its owner, its tiles and furniture, and related data.
namespace ZupSendData {

// ZupCallBackShopInfo.cpp handles the replies
/// Requests data about the player, or about another member whose shop is shown.
void callUInfo();
void callUInfo(const std::string& memberNo);
void callDefaultTileInfo();
void callDefaultFurnitureInfo();
void callShopGrade(const std::string& userId);  // the reply is ignored
/// Requests the notices about events.
void callSystemAlert();
/// Requests the letters to the player.
void callInbox();

/// Saves the shop's new size, in tiles.
void callSaveExt(unsigned width, unsigned height);
/// Saves how many daily bonuses the player has received in a row, and today's date: "3/270101".
void saveEtcFuncs(const std::string& freeItems);
/// Adds experience to the player's dress-up level, which is separate from his normal level.
void callUpdateDpGame(int experience);

}  // namespace ZupSendData
