#pragma once

class Reply;

/// Begins play: after the start-up reply (to the request "init"), the pictures of the shop are downloaded. Then the
/// game requests all other data that play needs.
namespace ZupCallBackUser {

/// Handles the start-up reply. Enters the player's shop, or lets a new player create one. If the account was deleted
/// or the server has refused the request, a message says so.
void callBackGameInit(const Reply& reply);
/// Called when the account of a new player was created, or when that has failed. Opens the new shop, or lets the
/// player try again.
void callBackNewCharacMake(const Reply& reply);
/// Sets the game's clock to the server's time.
void callBackServerTime(const Reply& reply);
/// Signs a new guest in with the id that the server has chosen.
void callBackGetGuestSocialID(const Reply& reply);
/// Called each time the pictures of a shop have been downloaded. Requests the clerks' work in this shop. In each
/// session, the first call also requests all other data that play needs.
void CallSeverAfterLoadResource();
/// Requests again what the player owns, except money and the furniture in the shop.
void requestPossessions();

}  // namespace ZupCallBackUser
