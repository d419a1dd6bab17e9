#include "src/features/options/ZupSendDataPush.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

// Procedure::push is the server's script for all requests about these messages.

/// Requests which messages the player wants while the game is closed.
void ZupSendDataUser::callGetPushToken(int userId) {
  Request("getpushoption").addNumber(userId).send(Procedure::push);
}

/// Sends which of these messages the player wants.
void ZupSendDataUser::callSetPushToken() {
  Request request("setpushoption");
  request.addUserId();
  for (const int option : player().pushOptions) request.addNumber(option);
  request.send(Procedure::push);
}

/// Registers this device, so that the messages are sent to it.
void ZupSendDataUser::callSavePushToken() {
  Request request("savepushtoken");
  request.addUserId().addNumber(ZupSendData::clientType).addText(platform().getGCMRegistrationId());
  for (const int option : player().pushOptions) request.addNumber(option);
  request.send(Procedure::push);
}
