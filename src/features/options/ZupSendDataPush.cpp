#include "src/features/options/ZupSendDataPush.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataUser::callGetPushToken(int userId) {
  Request("getpushoption").addNumber(userId).send(ServerScript::push);
}

void ZupSendDataUser::callSetPushToken() {
  Request request("setpushoption");
  request.addUserId();
  for (const int option : player().pushOptions) request.addNumber(option);
  request.send(ServerScript::push);
}

void ZupSendDataUser::callSavePushToken() {
  Request request("savepushtoken");
  request.addUserId().addNumber(ZupSendData::clientType).addText(platform().getGCMRegistrationId());
  for (const int option : player().pushOptions) request.addNumber(option);
  request.send(ServerScript::push);
}
