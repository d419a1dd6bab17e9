#include "src/features/options/ZupSendDataPush.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataUser::callGetPushToken(int userId) { Request("getpushoption").num(userId).send(Procedure::push); }

void ZupSendDataUser::callSetPushToken() {
  Request request("setpushoption");
  request.userId();
  for (const int option : player().pushOptions) request.num(option);
  request.send(Procedure::push);
}

void ZupSendDataUser::callSavePushToken() {
  Request request("savepushtoken");
  request.userId().num(ZupSendData::clientType).text(platform().getGCMRegistrationId());
  for (const int option : player().pushOptions) request.num(option);
  request.send(Procedure::push);
}
