#pragma once

#include <cstdint>
#include <string>

/// Requests about members' profiles.
namespace ZupSendDataSocial {

/// At the start the player is only told who he is; otherwise the member's card opens.
enum ProfileAsker { forStart = 1, forCard = 3 };
void callGetUserProfile(int64_t memberNo, int asker);
void callSaveUserProfile(int age, int gender, const std::string& greeting, int level);
/// `photo` is the picture as Base64.
void callSaveUserPhoto(const std::string& photo, int kind);

}  // namespace ZupSendDataSocial
