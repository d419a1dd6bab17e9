#pragma once

#include <string>

struct NpcGiftData;

/// Presents between the player and his clerks.
namespace giftMessages {

/// A clerk gives the player one. `value` is the amount, or the licence material.
enum Gift { gold = 1, experience = 2, products = 3, material = 4 };
void showGift(Gift gift, int value);
/// `about` says what the clerk thinks of it.
void askToGive(const NpcGiftData& gift, const std::string& about);

}  // namespace giftMessages
