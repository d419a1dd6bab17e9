#pragma once

class Reply;

namespace ZupCallBackBeautyProducts {

/// Called after the player has tried to save a friend's beauty products, which were being sent back.
void callBackReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
