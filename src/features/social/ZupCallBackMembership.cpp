#include "engine/Director.h"
#include "src/data/ZupSendDataUser.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }

const Replies replies({
    {"getpirkostorycnt", ZupCallBackSocial::callBackGetPirkoStoryCnt},
    {"setpirkostorycnt", ZupCallBackSocial::callBackGetPirkoStoryCnt},
    {"exitgame", ZupCallBackSocial::callBackGameUnregisted},
    {"rejoingame", ZupCallBackSocial::callBackGameRejoingame},
});

}  // namespace

void ZupCallBackSocial::callBackGetPirkoStoryCnt(const Reply& reply) {
  const Reply posts = reply["data"];
  if (!reply.ok() || posts.size() == 0) return;
  platform().m_pirStoryFlag = posts.at(0).asInt() != 0;
  platform().m_pirStoryCount = posts.at(1).asInt();
}

void ZupCallBackSocial::callBackGameUnregisted(const Reply& reply) {
  if (reply.ok()) director::end();
}

void ZupCallBackSocial::callBackGameRejoingame(const Reply& reply) {
  if (reply.ok()) ZupSendDataUser::callGameInit();
}
