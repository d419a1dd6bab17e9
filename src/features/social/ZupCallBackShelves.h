#pragma once

class Reply;

// Beauty products that were sent back, and the friends who restore them
namespace ZupCallBackBeautyProducts {

/// The player has done it for a friend.
void callBackReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
