#pragma once

struct BeautyMtrlData;

/// A pop-up that says when an order will arrive. Its OK button only appears when the server has accepted the order.
namespace PopupBeautyProductsNotice {

/// `products` is what the player has just ordered.
void open(const BeautyMtrlData& products);
/// Call this when the server has accepted the order. The cabinet then shows that the order is on its way.
void onAccepted();
/// Tells the quests that the player has ordered something. Calling it again for the same order does nothing.
void reportOrderToQuests();
/// Call this when the server has refused the order. Closes the pop-up.
void onRefused();

}  // namespace PopupBeautyProductsNotice
