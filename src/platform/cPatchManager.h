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
/// The title screen calls getClientInfoFileDown() and then preparePatch(). When each of them has ended, the patcher
/// puts the title screen into another state (Title.h). During play, screens call ZupUtility::isExistResourceFile()
/// for each file that they need, which also starts the download of a missing file. The files of a shop are first
/// collected in a batch. Then changeState() starts their downloads. The key of a resource is folder + "/" + file.
class cPatchManager : public ThreadWorkerManager {
 public:
  /// Called with the file's name when it has arrived.
  using ArrivedCallback = Callback<const std::string&>;

  /// What the current downloads are for.
  enum ePatch_State {
    ePatchState_None,
    ePatchState_Download_ClientInfo,   // the file that says which version of the game is needed
    ePatchState_VersionCheck,          // the version of the server's resources
    ePatchState_Download_FileList,     // the list of all resources
    ePatchState_DownLoad_Filse,        // files that every player needs
    ePatchState_LoadTables,            // reads the tables, and downloads the pictures of today's notices
    ePatchState_Download_SyncData,     // files of the shop that is about to open
    ePatchState_Download_NewUser,      // files of the shop that a new player gets
    ePatchState_Download_NonSyncData,  // files that screens need during play
  };

  static cPatchManager* GetInstance();

  // From the login to play
  /// Downloads the file that says which version of the game is needed, and whether the servers are being maintained.
  void getClientInfoFileDown();
  /// Downloads everything that every player needs.
  void preparePatch();
  /// Begins another series of downloads.
  void changeState(ePatch_State state);
  /// Whether all downloads have ended, but at least one necessary file couldn't be downloaded.
  bool hasFailed() const { return !m_failedDownloads.empty() && jobCount() == 0; }
  /// Whether a download has failed because the device has no room for the file.
  bool isStorageFull() const { return m_progress->isStorageFull; }
  void retryFailed();
  /// Stops all downloads and forgets the list of resources.
  void stopDownloadPatchData();
  /// Deletes tables and other data, so that the next start downloads them again.
  void removeAllPatchLocalData();

  // Progress of the current series of downloads, in files
  int totalCount() const { return m_doneCount + remainingCount(); }
  int doneCount() const { return m_doneCount; }
  /// Returns how many per cent of the files that every player needs have arrived. Returns nullopt if that hasn't
  /// changed since the last call.
  std::optional<int> pollProgress();

  // cPatchManagerResources.cpp: resources that were requested
  /// Returns the checksum of a file on the server, or 0 if the server doesn't have the file.
  uint32_t getCRC(const std::string& folder, const std::string& file) const;
  /// Whether the resource was requested and hasn't arrived yet. In spite of the name, this doesn't look into
  /// m_downloadList.
  bool isExistDownloadList(const std::string& key) const { return m_requestedResources.contains(key); }
  /// Downloads a resource, if the server has it. If `waitsForBatch` is true, the download only begins when
  /// changeState() starts the batch.
  void addDownloadFile(const std::string& folder, const std::string& file, bool waitsForBatch,
                       const ArrivedCallback& onArrived);
  /// Removes the callbacks of `target`, such as a screen that closes.
  void removeReserveDownload(Ref* target);
  /// Call this before another shop opens. Removes all downloads and their callbacks, because the next shop doesn't
  /// need them and would have to wait for them.
  void removeAllReserveDownload();
  /// In spite of its name, drops all downloads. Those that are already running go on, but their results are ignored.
  void resetDownloadCountCheck();

  /// Called by the worker on the main thread when its download has ended.
  void downloadEnded(const cPatchDownloadWorker& worker);

 private:
  struct StateRow;
  static const StateRow& rowOf(ePatch_State state);

  cPatchManager();
  void thredWorkerEnd() override { downloadQueue(); }
  void startDownload(const Download& file);
  /// Downloads a file that only the patcher uses. Such files aren't in the list of resources.
  void downloadDirect(const std::string& remotePath, const std::string& path);
  /// Starts the downloads in m_downloadQueue.
  void downloadQueue();
  /// The number of files that are waiting, being downloaded, or have failed. Failed files are included because they
  /// are still needed and can be tried again.
  int remainingCount() const {
    return static_cast<int>(m_downloadQueue.size() + m_failedDownloads.size()) + jobCount();
  }
  /// Call this before a new series of downloads, so that their progress begins at 0.
  void resetCounts();
  /// Drops all downloads and their callbacks, and forgets the list of resources.
  void releasePatch();
  /// Removes the callbacks of all resources that were requested. Their downloads continue.
  void clearRequestedResources();
  /// Called when the download of a resource has ended. If the file has arrived, calls the callbacks that wait for it.
  void finishResource(const std::string& key, bool hasArrived);

  // What happens in each state; the table in rowOf() says when these functions are called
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
  int m_patchVersion = 0;          // version number of the resources
  /// True while a shop is open. Files for screens are then downloaded at once. While a shop is being loaded, they are
  /// downloaded together with its files.
  bool m_syncDone = false;

  DownloadList m_downloadList;              // everything that the server has
  std::deque<std::string> m_downloadQueue;  // keys of the resources whose download hasn't begun yet
  /// The callbacks that wait for one resource.
  using ArrivedCallbacks = std::vector<ArrivedCallback>;
  /// Resources that were requested and haven't arrived yet, by their keys.
  std::map<std::string, std::shared_ptr<ArrivedCallbacks>> m_requestedResources;

  int m_doneCount = 0;  // ended downloads of the current series, except those in m_failedDownloads
  std::vector<Download> m_failedDownloads;
  int m_reportedPercent = 0;  // what pollProgress() has returned last
  std::shared_ptr<DownloadProgress> m_progress = std::make_shared<DownloadProgress>();
};
