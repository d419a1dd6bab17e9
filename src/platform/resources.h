#pragma once

#include <string>

#include "engine/Callback.h"

// Resources, by folder (with its leading "/") and file, that the patcher fetches when they are missing.
namespace ZupUtility {

/// Whether the resource can be shown now. If not it is fetched, and `arrived` is called when it is there.
bool isExistResourceFile(const std::string& folder, const std::string& file,
                         const Callback<const std::string&>& arrived);
/// If it is missing it comes with the batch that is being gathered (cPatchManager.h).
void fetchWithBatch(const std::string& folder, const std::string& file);
/// Whether the resource has to be fetched again: it is missing or damaged. A damaged one stays until then.
bool isExistResourceDeleteFile(const std::string& folder, const std::string& file);
/// For screens that close before their resources have come.
void removeDownloadCallBack(Ref* target);

}  // namespace ZupUtility
