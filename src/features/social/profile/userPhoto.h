#pragma once

#include <string>

namespace ZupUtility {

/// Sends a photo to the server. `name` is a whole path if `isFullPath` is true, otherwise a file in the photo folder.
void userPhotoSendSocial(const std::string& name, bool isFullPath);

}  // namespace ZupUtility
