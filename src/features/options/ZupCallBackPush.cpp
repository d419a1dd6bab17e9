#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/features/options/ZupSendDataPush.h"
#include "src/net/ZupCallBack.h"

namespace ZupCallBackUser {

/// The server has sent which push notifications the player wants.
void callBackgetpushoption(const Reply& reply) {
  if (!reply.ok()) return;
  const Reply options = reply["data"];
  for (size_t i = 0; i < std::min(options.size(), player().pushOptions.size()); ++i)
    player().pushOptions[i] = options.at(i).asInt();
  ZupSendDataUser::callSavePushToken();  // registers this device for the notifications
}

}  // namespace ZupCallBackUser

namespace {

/// Without the player's choices, the options would show that he wants all notifications, and save that, too.
void requestOptions() { ZupSendDataUser::callGetPushToken(player().userId()); }

const ReplyHandlers handlers({{"getpushoption", ZupCallBackUser::callBackgetpushoption, harmlessIfLost,
                               requestOptions}});

}  // namespace
