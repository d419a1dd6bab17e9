#pragma once

class Reply;

/// Replies about mystery boxes and the gold keys that open them.
namespace ZupCallBackMagicBox {

/// How many gold keys the player has.
void callBackGetMagicBox(const Reply& reply);
/// The player has picked up the day's gold key.
void callBackSetMagicBox(const Reply& reply);
/// The player has opened a mystery box.
void callBackBuyMagicBox(const Reply& reply);

}  // namespace ZupCallBackMagicBox
