#pragma once

class Reply;

/// Replies about beauty products and the shelves they come to.
namespace ZupCallBackBeautyProducts {

void callBackBeautyProductsOrder(const Reply& reply);
void callBackBeautyProductsgather(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
