#pragma once

struct BeautyMtrlData;

/// A pop-up that says when an order will arrive. Its OK button only appears when the server has accepted the order.
namespace PopupBeautyProductsNotice {

void open(const BeautyMtrlData& products);
/// Puts the order into the tapped cabinet, and lets the player close the pop-up.
void onAccepted();
/// Does nothing if the order has already been reported.
void reportOrderToQuests();
/// Closes the pop-up. Also call this if the reply was lost.
void onRefused();

}  // namespace PopupBeautyProductsNotice
