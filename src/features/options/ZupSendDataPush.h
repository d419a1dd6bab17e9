#pragma once

/// Requests about push notifications, which the device shows while the game is closed. The player chooses in the
/// options which kinds are wanted.
namespace ZupSendDataUser {

/// Requests the kinds that the player has chosen. In spite of the name, there is no token in the reply.
void callGetPushToken(int userId);
/// Sends the kinds that the player has chosen. In spite of the name, it sends no token.
void callSetPushToken();
/// Registers this device, so that it gets the notifications. Also sends the kinds that the player has chosen.
void callSavePushToken();

}  // namespace ZupSendDataUser
