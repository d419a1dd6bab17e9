#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

/// The second step of a purchase. The cash shop handles the reply to the last step.
void callBackGetPaymentKey(const Reply& reply) {
  platform().reqBuyCashItemStep2(reply.ok() ? reply["data"].at(0).asText() : "");
}

const Replies replies({{"getpaymentkey", callBackGetPaymentKey, harmless}});

}  // namespace
