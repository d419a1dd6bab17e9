#pragma once

/// Requests about the messages that the device shows while the game is closed.
namespace ZupSendDataUser {

/// Requests which of these messages the player wants. In spite of the name, there is no token in the reply.
void callGetPushToken(int userId);
/// Sends which of these messages the player wants.
void callSetPushToken();
/// Registers this device, so that the messages are sent to it. Also sends which of them the player wants.
void callSavePushToken();

}  // namespace ZupSendDataUser
