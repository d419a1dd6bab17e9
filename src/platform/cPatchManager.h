#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/Callback.h"
#include "src/platform/DownloadList.h"
#include "src/platform/ThreadWorker.h"
#include "src/platform/cPatchDownloadWorker.h"

/// Keeps the resources on the device up to date, and downloads the ones that a screen needs.
///
/// The login scene calls getClientInfoFileDown() and then preparePatch(). It learns the results through the states of
/// the title screen (Title.h). During play, screens call ZupUtility::isExistResourceFile(). The resources of a shop
/// are collected in a batch, and changeState() starts their downloads. The key of a resource is folder + "/" + file.
class cPatchManager : public ThreadWorkerManager {
 public:
  /// Called with the file's name when it has arrived.
  using ArrivedCallback = Callback<const std::string&>;

  /// What the current downloads are for.
  enum ePatch_State {
    ePatchState_None,
    ePatchState_Download_ClientInfo,
    ePatchState_VersionCheck,
    ePatchState_Download_FileList,
    ePatchState_DownLoad_Filse,        // files that every player needs
    ePatchState_LoadTables,            // reads the tables, and downloads the pictures of today's notices
    ePatchState_Download_SyncData,     // files of the shop that is about to open
    ePatchState_Download_NewUser,      // files of the shop that a new player gets
    ePatchState_Download_NonSyncData,  // files that screens need during play
  };

  static cPatchManager* GetInstance();

  // The steps from the login to play
  /// Downloads the file that says which version of the game is needed, and whether the servers are being maintained.
  void getClientInfoFileDown();
  /// Downloads everything that every player needs.
  void preparePatch();
  void changeState(ePatch_State state);
  /// Whether all downloads have ended, but a necessary file is missing.
  bool hasFailed() const { return !m_failedDownloads.empty() && jobCount() == 0; }
  /// Whether downloads have failed because the device is full, and not because of the connection.
  bool isStorageFull() const { return m_progress->isStorageFull; }
  /// Starts the failed downloads again.
  void retryFailed();
  /// Stops all downloads and forgets the list of resources.
  void stopDownloadPatchData();
  /// Deletes tables and other data, so that the next start downloads them again.
  void removeAllPatchLocalData();

  // Progress of the current downloads
  int totalCount() const { return m_doneCount + remainCount(); }
  int doneCount() const { return m_doneCount; }
  /// How many per cent of the files for every player have arrived; nullopt if unchanged since the last call.
  std::optional<int> pollProgress();

  // cPatchManagerReservations.cpp: resources that were requested
  /// The checksum of the server's version of a file; 0 if the server doesn't have the file.
  uint32_t getCRC(const std::string& folder, const std::string& file) const;
  /// Whether the resource was requested and hasn't arrived yet. In spite of the name, this isn't about
  /// m_downloadList, which lists everything that the server has.
  bool isExistDownloadList(const std::string& key) const { return m_reservations.contains(key); }
  /// Downloads a resource, if the server has it. If `waitsForBatch` is true, the download begins together with the
  /// others that a shop needs.
  void addDownloadFile(const std::string& folder, const std::string& file, bool waitsForBatch,
                       const ArrivedCallback& onArrived);
  /// Removes the callbacks of this target.
  void removeReserveDownload(Ref* target);
  /// Call this before another shop opens. Removes all callbacks and downloads, because that shop would wait for them.
  void removeAllReserveDownload();
  /// In spite of its name, drops the waiting downloads, and ignores the results of the running ones.
  void resetDownloadCountCheck();

  /// Called by the worker on the main thread when its download has ended.
  void downloadEnded(const cPatchDownloadWorker& worker);

 private:
  struct StateRow;
  static const StateRow& rowOf(ePatch_State state);

  cPatchManager();
  void thredWorkerEnd() override { downloadQueue(); }
  void startDownload(const Download& file);
  /// Downloads one file of the patcher itself, which isn't in the list of resources.
  void downloadDirect(const std::string& remotePath, const std::string& path);
  /// Starts the downloads in m_downloadQueue.
  void downloadQueue();
  /// The number of files that are waiting, being downloaded, or have failed. Failed files are included because they
  /// are still needed and can be tried again.
  int remainCount() const { return static_cast<int>(m_downloadQueue.size() + m_failedDownloads.size()) + jobCount(); }
  /// Call this before a new series of downloads, so that their progress begins at 0.
  void resetCounts();
  /// Drops all downloads and their callbacks, and forgets the list of resources.
  void releasePatch();
  /// Removes the callbacks of all resources that were requested. Their downloads continue.
  void clearReservations();
  /// Called when the download of a resource has ended. If it has arrived, calls the callbacks that wait for it.
  void endReservation(const std::string& key, bool hasArrived);

  // The functions of the states
  void fetchClientInfo();
  void readClientInfo();
  void fetchVersion();
  void readVersion();
  void fetchDownloadList();
  void readDownloadList();
  bool useDownloadList(const std::optional<std::string>& text);
  void refreshInitialFiles();
  void startBatch();
  void checkInitialFiles();
  void loadTables();
  void finishPatch();
  void reportPatchFailure();
  void beginPlay();
  void openShop();
  void openNewShop();

  ePatch_State m_ePatchState = ePatchState_None;
  bool m_newPatchVersion = false;  // true if the server has newer resources than the device
  int m_patchVersion = 0;
  /// True while a shop is open. Then a file that a screen needs is downloaded at once. Otherwise it joins the batch.
  bool m_syncDone = false;

  DownloadList m_downloadList;
  std::deque<std::string> m_downloadQueue;
  /// The callbacks of everything that waits for one resource.
  using Reservation = std::vector<ArrivedCallback>;
  std::map<std::string, std::shared_ptr<Reservation>> m_reservations;

  int m_doneCount = 0;
  std::vector<Download> m_failedDownloads;
  int m_shownPercent = 0;  // what pollProgress() has returned last
  std::shared_ptr<DownloadProgress> m_progress = std::make_shared<DownloadProgress>();
};
