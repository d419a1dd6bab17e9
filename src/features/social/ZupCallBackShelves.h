#pragma once

class Reply;

// Beauty products that were about to be sent back, and the friends who keep them from it
namespace ZupCallBackBeautyProducts {

/// The player has done it for a friend.
void callBackReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
