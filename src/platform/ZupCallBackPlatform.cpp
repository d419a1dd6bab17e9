#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

/// A purchase has three steps: the game server sends a key, the store takes the money, and the game reports the
/// payment to the game server. This function handles the reply to the first step and begins the second one. If the
/// game server has refused, the key is empty, which ends the purchase. The cash shop handles the reply to the report.
void callBackGetPaymentKey(const Reply& reply) {
  platform().reqBuyCashItemStep2(reply.ok() ? reply["data"].at(0).asText() : "");
}

const ReplyHandlers handlers({{"getpaymentkey", callBackGetPaymentKey, harmlessIfLost}});

}  // namespace
