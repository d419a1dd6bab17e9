#pragma once

class Reply;

/// Handles the replies that come before play begins. After the start-up reply, the resources of the shop are loaded.
/// Then all other data that play needs is requested.
namespace ZupCallBackUser {

void callBackGameInit(const Reply& reply);
void callBackNewCharacMake(const Reply& reply);
void callBackServerTime(const Reply& reply);
void callBackGetGuestSocialID(const Reply& reply);
/// The first call requests all data that play needs. Later calls only request the clerks' work in the shop that is
/// shown.
void CallSeverAfterLoadResource();
/// Implements PlayHost::requestPossessions().
void requestPossessions();

}  // namespace ZupCallBackUser
