#pragma once

struct BeautyMtrlData;

/// Says when an order will come. Its OK waits for the server's.
namespace PopupBeautyProductsNotice {

void open(const BeautyMtrlData& material);
/// The server has agreed: the order is on its way to the shelf.
void confirm();
/// For quests, once.
void count();
/// The server has refused the order: nothing comes of it.
void withdraw();

}  // namespace PopupBeautyProductsNotice
