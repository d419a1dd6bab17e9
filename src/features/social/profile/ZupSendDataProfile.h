#pragma once

#include <cstdint>
#include <string>

/// Requests about members' profiles.
namespace ZupSendDataSocial {

/// Why a profile is requested. With `forStart`, the game only reads the player's own name and picture from it. The
/// other two open the profile card, and the game treats them alike.
enum ProfilePurpose { forStart = 1, forOwnCard = 2, forOtherCard = 3 };
void callGetUserProfile(int64_t memberNo, int purpose);
/// `gender` is 0 for a woman, 1 for a man.
void callSaveUserProfile(int age, int gender, const std::string& greeting, int level);
/// `photo` is the picture as Base64. `oldPhotoFlag` is 0 for a photo that the player has just chosen, otherwise 1.
void callSaveUserPhoto(const std::string& photo, int oldPhotoFlag);

}  // namespace ZupSendDataSocial
