#pragma once

class Reply;

// Beauty products are sent back if a player doesn't take the delivery in time. A friend who visits the shop can save
// them.
namespace ZupCallBackBeautyProducts {

/// Called after the player has saved a friend's beauty products.
void callBackReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
