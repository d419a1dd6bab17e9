#pragma once

class Reply;

/// Replies about beauty products and the cabinets that they are delivered to.
namespace ZupCallBackBeautyProducts {

/// The server has accepted or refused an order of beauty products.
void callBackBeautyProductsOrder(const Reply& reply);
/// The server has accepted or refused to end an order (cabinetOrder::Outcome).
void callBackBeautyProductsgather(const Reply& reply);
/// The server has accepted or refused to put a delivery that a friend has saved back into its cabinet.
void callBackSetReviveMtrlShelf(const Reply& reply);

}  // namespace ZupCallBackBeautyProducts
