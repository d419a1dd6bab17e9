#pragma once

/// Requests about the notices that the device shows while the game is closed.
namespace ZupSendDataUser {

void callGetPushToken(int userId);
void callSetPushToken();
/// They go to this device.
void callSavePushToken();

}  // namespace ZupSendDataUser
