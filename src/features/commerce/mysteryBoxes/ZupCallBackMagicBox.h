#pragma once

class Reply;

/// Replies about mystery boxes and the gold keys that open them.
namespace ZupCallBackMagicBox {

/// How many gold keys the player has.
void callBackGetMagicBox(const Reply& reply);
/// Whether the player gets the day's gold key, after picking it up.
void callBackSetMagicBox(const Reply& reply);
/// The prize in a mystery box, or the reason why the box stays shut.
void callBackBuyMagicBox(const Reply& reply);

}  // namespace ZupCallBackMagicBox
