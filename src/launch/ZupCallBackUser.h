#pragma once

class Reply;

/// Handles the replies that come before play begins. After the start-up reply, the resources of the shop are loaded.
/// Then all other data that play needs is requested.
namespace ZupCallBackUser {

/// Enters the player's shop. Without a shop, lets the player create one, or says why that isn't possible.
void callBackGameInit(const Reply& reply);
/// Called when the account of a new player was created. Continues with the new shop.
void callBackNewCharacMake(const Reply& reply);
/// Sets the game's clock to the server's time.
void callBackServerTime(const Reply& reply);
/// Signs a new guest in with the number that the server has chosen.
void callBackGetGuestSocialID(const Reply& reply);
/// The first call requests all data that play needs. Later calls only request the clerks' work in the shop that is
/// shown.
void CallSeverAfterLoadResource();
/// Requests again what the player owns, except money and the furniture in the shop.
void requestPossessions();

}  // namespace ZupCallBackUser
