#pragma once

struct BeautyMtrlData;

/// Says when an order will come. With its OK the shelf begins to count the time.
namespace PopupBeautyProductsNotice {

void open(const BeautyMtrlData& ordered);
/// The server has refused the order: nothing comes of it.
void withdraw();

}  // namespace PopupBeautyProductsNotice
