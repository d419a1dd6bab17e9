#pragma once

class Reply;

/// Replies about beauty products and the shelves they come to.
namespace ZupCallBackBeautyProducts {

void callBackBeautyProductsOrder(const Reply& reply);
void callBackBeautyProductsgather(const Reply& reply);
/// A friend had done it for the player, who has seen it now.
void callBackSetReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
