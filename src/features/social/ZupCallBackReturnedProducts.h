#pragma once

class Reply;

// Replies about beauty products that were returned, and that friends can restore
namespace ZupCallBackBeautyProducts {

/// Reads the reply after the player has restored a friend's beauty products.
void callBackReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
