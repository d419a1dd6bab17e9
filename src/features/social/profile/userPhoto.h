#pragma once

#include <string>

namespace ZupUtility {

/// Sends a photo to the server: a path when isFullPath, otherwise the name of a member's photo.
void userPhotoSendSocial(const std::string& name, bool isFullPath);

}  // namespace ZupUtility
