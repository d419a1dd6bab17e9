#pragma once

struct BeautyMtrlData;

/// Says when an order will come. Its OK, with which the shelf begins to count the time, waits for the server's.
namespace PopupBeautyProductsNotice {

void open(const BeautyMtrlData& ordered);
void confirm();
/// The server has refused the order: nothing comes of it.
void withdraw();

}  // namespace PopupBeautyProductsNotice
