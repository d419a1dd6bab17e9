#include "src/features/options/ZupSendDataPush.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

/// Requests the options for messages.
void ZupSendDataUser::callGetPushToken(int userId) { Request("getpushoption").number(userId).send(Procedure::push); }

/// Sends the options for messages.
void ZupSendDataUser::callSetPushToken() {
  Request request("setpushoption");
  request.userId();
  for (const int option : player().pushOptions) request.number(option);
  request.send(Procedure::push);
}

void ZupSendDataUser::callSavePushToken() {
  Request request("savepushtoken");
  request.userId().number(ZupSendData::clientType).text(platform().getGCMRegistrationId());
  for (const int option : player().pushOptions) request.number(option);
  request.send(Procedure::push);
}
