#include <algorithm>

#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/platform/cPatchManager.h"

// Resources that screens or shops have requested. A reservation holds the callbacks for one of them until it has
// arrived.

uint32_t cPatchManager::getCRC(const std::string& folder, const std::string& file) const {
  const auto resource = m_downloadList.find(folder + "/" + file);
  return resource == m_downloadList.end() ? 0 : resource->second.crc;
}

void cPatchManager::addDownloadFile(const std::string& folder, const std::string& file, bool waitsForBatch,
                                    const ArrivedCallback& onArrived) {
  const std::string key = folder + "/" + file;
  if (!m_downloadList.contains(key)) return logLine("the resource server doesn't have %s", key.c_str());
  auto& reservation = m_reservations[key];
  const bool isFirst = !reservation;
  if (isFirst) reservation = std::make_shared<Reservation>();
  if (onArrived && std::find(reservation->begin(), reservation->end(), onArrived) == reservation->end())
    reservation->push_back(onArrived);
  if (!isFirst) return;
  if (std::find(m_downloadQueue.begin(), m_downloadQueue.end(), key) == m_downloadQueue.end())
    m_downloadQueue.push_back(key);
  if (!waitsForBatch && m_syncDone) changeState(ePatchState_Download_NonSyncData);
}

void cPatchManager::removeReserveDownload(Ref* target) {
  for (const auto& [key, reservation] : m_reservations)
    for (ArrivedCallback& onArrived : *reservation)
      if (onArrived.target() == target) onArrived = {};
}

void cPatchManager::clearReservations() {
  // endReservation() may be calling the callbacks of a reservation just now. It keeps that reservation even if the
  // map is cleared, so the callbacks themselves have to be removed.
  for (const auto& [key, reservation] : m_reservations) reservation->clear();
  m_reservations.clear();
}

/// Called before another shop opens.
void cPatchManager::removeAllReserveDownload() {
  clearReservations();
  resetDownloadCountCheck();
  m_syncDone = false;
  m_ePatchState = ePatchState_None;
}

/// Drops all downloads.
void cPatchManager::resetDownloadCountCheck() {
  m_downloadQueue.clear();
  dropJobs();
}

void cPatchManager::endReservation(const std::string& key, bool hasArrived) {
  const auto found = m_reservations.find(key);
  if (found == m_reservations.end()) return;
  // The callbacks may remove or add callbacks, close screens, or clear all reservations. The key stays reserved until
  // the last callback has returned, and each of them is called once.
  const auto reservation = found->second;
  tPatchFileInfo& listEntry = m_downloadList[key];
  // The server may have a newer file than the list says. Without the new checksum, the file would be treated as
  // damaged.
  if (hasArrived)
    listEntry.crc = ZupUtility::getCRC32(ZupUtility::getResourceFilePath(listEntry.folder, listEntry.file));
  const std::string file = listEntry.file;
  const size_t callbackCount = hasArrived ? reservation->size() : 0;
  for (size_t i = 0; i < callbackCount && i < reservation->size(); ++i) (*reservation)[i](file);
  const auto current = m_reservations.find(key);  // a callback may have replaced it
  if (current != m_reservations.end() && current->second == reservation) m_reservations.erase(current);
}
