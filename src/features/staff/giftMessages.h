#pragma once

#include <string>

struct NpcGiftData;

/// Messages about presents between the player and the clerks.
namespace giftMessages {

/// What a clerk can give the player.
enum Gift { gold = 1, experience = 2, products = 3, material = 4 };
/// Shows a present from a clerk. The player gets it by tapping OK. `value` is the amount, or for `material` the
/// number of the licence material.
void showGift(Gift gift, int value);
/// Asks whether the player wants to give a clerk a present. `reaction` says how much the clerk will like it.
void askToGive(const NpcGiftData& gift, const std::string& reaction);

}  // namespace giftMessages
