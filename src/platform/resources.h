#pragma once

#include <string>

#include "engine/Callback.h"

// Resources that the patcher downloads if they are missing. `folder` begins with "/".
namespace ZupUtility {

/// Whether the current version of the resource is on the device. If not, downloads it, and calls `onArrived` with the
/// file's name when the file has arrived.
bool isExistResourceFile(const std::string& folder, const std::string& file,
                         const Callback<const std::string&>& onArrived);
/// Like isExistResourceFile(), but the download waits for the next batch (cPatchManager.h).
void addToDownloadBatch(const std::string& folder, const std::string& file);
/// Whether the resource is missing or damaged, and must be downloaded again. In spite of the name, no file is
/// deleted.
bool isExistResourceDeleteFile(const std::string& folder, const std::string& file);
/// Removes the callbacks of `target`. Call this when a screen closes whose resources may not have arrived yet.
void removeDownloadCallBack(Ref* target);

}  // namespace ZupUtility
