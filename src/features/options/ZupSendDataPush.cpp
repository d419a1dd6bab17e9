#include "src/features/options/ZupSendDataPush.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

// These requests are about push notifications, which the device shows while the game is closed. ServerScript::push is
// the server's script for all of them.

/// Requests the kinds of notifications that the player has chosen in the options.
void ZupSendDataUser::callGetPushToken(int userId) {
  Request("getpushoption").addNumber(userId).send(ServerScript::push);
}

/// Sends the kinds of notifications that the player has chosen.
void ZupSendDataUser::callSetPushToken() {
  Request request("setpushoption");
  request.addUserId();
  for (const int option : player().pushOptions) request.addNumber(option);
  request.send(ServerScript::push);
}

/// Registers this device, so that it gets the notifications.
void ZupSendDataUser::callSavePushToken() {
  Request request("savepushtoken");
  request.addUserId().addNumber(ZupSendData::clientType).addText(platform().getGCMRegistrationId());
  for (const int option : player().pushOptions) request.addNumber(option);
  request.send(ServerScript::push);
}
