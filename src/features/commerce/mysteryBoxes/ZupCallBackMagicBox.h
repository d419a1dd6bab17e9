#pragma once

class Reply;

/// Replies about mystery boxes and the gold keys that open them.
namespace ZupCallBackMagicBox {

void callBackGetMagicBox(const Reply& reply);
void callBackSetMagicBox(const Reply& reply);
void callBackBuyMagicBox(const Reply& reply);

}  // namespace ZupCallBackMagicBox
