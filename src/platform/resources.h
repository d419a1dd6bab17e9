#pragma once

#include <string>

#include "engine/Callback.h"

// Resources that the patcher downloads if they are missing. `folder` begins with "/".
namespace ZupUtility {

/// Whether the resource is on the device. If it isn't, it is downloaded, and `onArrived` is called when it is there.
bool isExistResourceFile(const std::string& folder, const std::string& file,
                         const Callback<const std::string&>& onArrived);
/// If the resource is missing, adds it to the next batch of downloads (cPatchManager.h).
void addToDownloadBatch(const std::string& folder, const std::string& file);
/// Whether the resource is missing or damaged, and must be downloaded again. In spite of the name, no file is
/// deleted.
bool isExistResourceDeleteFile(const std::string& folder, const std::string& file);
/// Removes the callbacks of a screen that closes before its resources have arrived.
void removeDownloadCallBack(Ref* target);

}  // namespace ZupUtility
