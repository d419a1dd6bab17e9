#pragma once

/// Requests about the messages that the device shows while the game is closed.
namespace ZupSendDataUser {

void callGetPushToken(int userId);
void callSetPushToken();
/// Registers this device, so that the messages are sent to it.
void callSavePushToken();

}  // namespace ZupSendDataUser
