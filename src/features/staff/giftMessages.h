#pragma once

#include <string>

struct NpcGiftData;

/// Messages about presents between the player and the clerks. No part of the game shows them yet.
namespace giftMessages {

/// What a clerk can give the player.
enum Gift { gold = 1, experience = 2, beautyProducts = 3, licenceMaterial = 4 };
/// Shows a present from a clerk. A tap on OK gives it to the player, except a licence material, which is only shown.
void showGift(Gift gift, int amountOrMaterialId);
/// Asks whether the player wants to give a present to the clerk with the id `player().giftClerkId`. `reaction` says
/// how much the clerk will like it.
void askToGive(const NpcGiftData& gift, const std::string& reaction);

}  // namespace giftMessages
