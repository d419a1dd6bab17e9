#pragma once

#include <string>

/// Requests about a shop: its owner, its tiles and furniture, and related data.
namespace ZupSendData {

// ZupCallBackShopInfo.cpp handles the replies
/// Requests data about the player, such as level, gold and the shop's size.
void callUInfo();
/// Requests the same data about the player with that member number.
void callUInfo(const std::string& memberNo);
/// Requests the tiles that a new shop has.
void callDefaultTileInfo();
/// Requests the furniture that a new shop has.
void callDefaultFurnitureInfo();
/// Requests the rating of that user's shop. Nothing uses the reply.
void callShopGrade(const std::string& userId);
/// Requests the notices about events.
void callSystemAlert();
/// Requests the letters to the player.
void callInbox();

/// Saves the shop's new size, in tiles.
void callSaveExt(unsigned width, unsigned height);
/// Saves how many daily bonuses the player has received in a row, and the day of the last one. For example, the
/// `bonusRecord` "3/270101" stands for three bonuses, the last one on 1 January 2027.
void saveEtcFuncs(const std::string& bonusRecord);
/// Saves experience that the player has earned in the dress-up game. It counts for a level of its own.
void callUpdateDpGame(int experience);

}  // namespace ZupSendData
