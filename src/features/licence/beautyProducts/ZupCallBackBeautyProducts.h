#pragma once

class Reply;

/// Replies about beauty products and the cabinets that they are delivered to.
namespace ZupCallBackBeautyProducts {

/// The server has accepted or refused an order of beauty products.
void callBackBeautyProductsOrder(const Reply& reply);
/// An order has ended: delivered, taken, bought back or given up.
void callBackBeautyProductsgather(const Reply& reply);
/// A delivery that a friend has saved from being returned is in its cabinet again.
void callBackSetReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
