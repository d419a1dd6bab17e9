#pragma once

#include <string>

struct NpcGiftData;

/// Messages about presents between the player and the clerks.
namespace giftMessages {

/// What a clerk can give the player.
enum Gift { gold = 1, experience = 2, beautyProducts = 3, licenceMaterial = 4 };
/// Shows a present from a clerk. The player gets it by tapping OK. `amountOrMaterialId` is the amount, or for
/// `licenceMaterial` the licence material's id.
void showGift(Gift gift, int amountOrMaterialId);
/// Asks whether the player wants to give a clerk a present. `reaction` says how much the clerk will like it.
void askToGive(const NpcGiftData& gift, const std::string& reaction);

}  // namespace giftMessages
