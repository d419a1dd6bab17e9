#pragma once

class Reply;

/// Answers on the way into play. The start-up reply leads to a shop's resources; when they are here, everything that
/// play needs is asked for.
namespace ZupCallBackUser {

void callBackGameInit(const Reply& reply);
void callBackNewCharacMake(const Reply& reply);
void callBackServerTime(const Reply& reply);
void callBackGetGuestSocialID(const Reply& reply);
/// Asks for all that play needs, the first time; then only for the clerks' work in the shop that is shown.
void CallSeverAfterLoadResource();
/// For PlayHost.h.
void askForPossessions();

}  // namespace ZupCallBackUser
