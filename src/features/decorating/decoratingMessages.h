#pragma once

struct FurnitureData;

/// What the furniture shop and the furnishing mode ask and say. The furnishing mode carries out what was agreed to.
namespace decoratingMessages {

/// What is paid with, as the server numbers it.
enum Money { nothing = 0, gold = 1, cash = 2, hearts = 3 };

void askToBuy(const FurnitureData& piece, Money money, int price);
/// A floor or a wall for the whole shop. It shows at once when it can be paid for.
void askToBuyEverywhere(const FurnitureData& cover, Money money, int price);
/// For gold or hearts.
void askToSell(const FurnitureData& piece, Money money, int price);
void askToExtendShop(Money money, int price);

// Where an answer leads, also to a question of others about money that is short
/// From the furniture shop to the player's own.
void leaveShop();
/// The furniture shop and the furnishing mode go on: nothing is asked any more.
void backToShop();

}  // namespace decoratingMessages
