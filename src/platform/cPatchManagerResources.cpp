#include <algorithm>

#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/platform/cPatchManager.h"

// This file handles resources that screens or shops have requested. `m_requestedResources` holds the callbacks for
// each of them until the file has arrived.

uint32_t cPatchManager::getCRC(const std::string& folder, const std::string& file) const {
  const auto resource = m_downloadList.find(folder + "/" + file);
  return resource == m_downloadList.end() ? 0 : resource->second.crc;
}

void cPatchManager::addDownloadFile(const std::string& folder, const std::string& file, bool waitsForBatch,
                                    const ArrivedCallback& onArrived) {
  const std::string key = folder + "/" + file;
  if (!m_downloadList.contains(key)) return logLine("the resource server doesn't have %s", key.c_str());
  auto& callbacks = m_requestedResources[key];
  const bool isFirstRequest = !callbacks;
  if (isFirstRequest) callbacks = std::make_shared<ArrivedCallbacks>();
  if (onArrived && std::find(callbacks->begin(), callbacks->end(), onArrived) == callbacks->end())
    callbacks->push_back(onArrived);
  if (!isFirstRequest) return;
  if (std::find(m_downloadQueue.begin(), m_downloadQueue.end(), key) == m_downloadQueue.end())
    m_downloadQueue.push_back(key);
  if (!waitsForBatch && m_syncDone) changeState(ePatchState_Download_NonSyncData);
}

void cPatchManager::removeReserveDownload(Ref* target) {
  for (const auto& [key, callbacks] : m_requestedResources)
    for (ArrivedCallback& onArrived : *callbacks)
      if (onArrived.target() == target) onArrived = {};
}

void cPatchManager::clearRequestedResources() {
  // One of the callbacks may have called this function. finishResource() would then go on with the other callbacks of
  // the same resource, so each list has to be cleared, too.
  for (const auto& [key, callbacks] : m_requestedResources) callbacks->clear();
  m_requestedResources.clear();
}

void cPatchManager::removeAllReserveDownload() {
  clearRequestedResources();
  resetDownloadCountCheck();
  m_syncDone = false;
  m_ePatchState = ePatchState_None;
}

void cPatchManager::resetDownloadCountCheck() {
  m_downloadQueue.clear();
  dropJobs();
}

void cPatchManager::finishResource(const std::string& key, bool hasArrived) {
  const auto found = m_requestedResources.find(key);
  if (found == m_requestedResources.end()) return;
  // A callback may add or remove other callbacks, or clear the whole map. So the list is kept here, and the entry in
  // the map is only removed after the last callback.
  const auto callbacks = found->second;
  tPatchFileInfo& listEntry = m_downloadList[key];
  // The server may have replaced the file since it sent the list. With the old checksum, the new file would count as
  // damaged.
  if (hasArrived)
    listEntry.crc = ZupUtility::getCRC32(ZupUtility::getResourceFilePath(listEntry.folder, listEntry.file));
  const std::string file = listEntry.file;
  const size_t callbackCount = hasArrived ? callbacks->size() : 0;
  // removeReserveDownload() leaves empty callbacks in the list. Calling them does nothing.
  for (size_t i = 0; i < callbackCount && i < callbacks->size(); ++i) (*callbacks)[i](file);
  const auto current = m_requestedResources.find(key);  // a callback may have replaced the entry
  if (current != m_requestedResources.end() && current->second == callbacks) m_requestedResources.erase(current);
}
