#pragma once

#include <string>

namespace ZupUtility {

/// Sends a photo of the player to the server. `name` is a whole path if `isFullPath` is true, otherwise the name of a
/// file in `userPhotoFolder`.
void userPhotoSendSocial(const std::string& name, bool isFullPath);

}  // namespace ZupUtility
