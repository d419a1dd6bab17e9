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

/// Keeps the device's resources as the resource server lists them, and fetches what a screen is missing.
///
/// The login scene asks for getClientInfoFileDown, then for preparePatch, and is told through its UI states how that
/// went. In play, screens go through ZupUtility::isExistResourceFile; a shop's resources are reserved as a batch,
/// which changeState starts. A resource is named by its key, folder + "/" + file.
class cPatchManager : public ThreadWorkerManager {
 public:
  /// Called with the file's name when it has arrived.
  using Arrived = Callback<const std::string&>;

  /// What the files under way are for.
  enum ePatch_State {
    ePatchState_None,
    ePatchState_Download_ClientInfo,
    ePatchState_VersionCheck,
    ePatchState_Download_FileList,
    ePatchState_DownLoad_Filse,        // that everybody needs
    ePatchState_LoadTables,            // and the pictures of today's notices
    ePatchState_Download_SyncData,     // of the shop that is about to open
    ePatchState_Download_NewUser,      // of the shop that a new player gets
    ePatchState_Download_NonSyncData,  // that screens ask for during play
  };

  static cPatchManager* GetInstance();

  // The way to play
  void getClientInfoFileDown();
  void preparePatch();
  void changeState(ePatch_State state);
  /// Nothing is under way any more, and something that is needed has not come.
  bool hasGivenUp() const { return !m_failed.empty() && workerCount() == 0; }
  /// Not for want of a connection: the device has no room.
  bool isStorageFull() const { return m_progress->isStorageFull; }
  /// Tries once more what was given up.
  void fetchFailed();
  void stopDownloadPatchData();
  /// Deletes what the next start will then fetch again.
  void removeAllPatchLocalData();

  // How far the files under way are
  int totalCount() const { return m_doneCount + remainCount(); }
  int doneCount() const { return m_doneCount; }
  /// How much of everybody's files has come, in per cent; nothing when that is what the last call has said.
  std::optional<int> takeProgress();

  // cPatchManagerReservations.cpp: resources that somebody waits for
  /// The checksum of what the server offers; 0 when that is nothing.
  uint32_t getCRC(const std::string& folder, const std::string& file) const;
  /// Whether somebody has asked for the resource already.
  bool isExistDownloadList(const std::string& key) const { return m_reservations.contains(key); }
  /// Fetches a resource that the server lists. One of a batch waits until the batch is started.
  void addDownloadFile(const std::string& folder, const std::string& file, bool batch, const Arrived& arrived);
  /// The target wants to hear no more of its downloads.
  void removeReserveDownload(Ref* target);
  /// Another shop is about to open. Nobody is to be told of anything any more, and what screens have asked for would
  /// keep that shop waiting.
  void removeAllReserveDownload();
  /// What is under way isn't waited for any more.
  void resetDownloadCountCheck();

  /// For the worker, on the main thread.
  void downloadEnded(const cPatchDownloadWorker& worker);

 private:
  struct Step;
  static const Step& stepOf(ePatch_State state);

  cPatchManager();
  void thredWorkerEnd() override { downloadQueue(); }
  void fetch(const Download& file);
  void downloadDirect(const std::string& remotePath, const std::string& path);
  void downloadQueue();
  /// Files waiting, under way or given up: the last are waited for too, until the player has had enough.
  int remainCount() const { return static_cast<int>(m_downloadQueue.size() + m_failed.size()) + workerCount(); }
  void resetCounts();
  void releasePatch();
  void forgetReservations();
  void endReservation(const std::string& key, bool hasArrived);

  // What the states do
  void fetchClientInfo();
  void readClientInfo();
  void fetchVersion();
  void readVersion();
  void fetchDownloadList();
  void readDownloadList();
  bool takeDownloadList(const std::optional<std::string>& text);
  void refreshDefaultFiles();
  void startBatch();
  void checkDefaultFiles();
  void loadTables();
  void patchDone();
  void patchFailed();
  void beginPlay();
  void openShop();
  void openNewShop();

  ePatch_State m_ePatchState = ePatchState_None;
  bool m_newPatchVersion = false;
  int m_patchVersion = 0;
  /// The shop is open: what screens ask for is fetched at once. Before that it joins the batch.
  bool m_syncDone = false;

  DownloadList m_downloadList;
  std::deque<std::string> m_downloadQueue;
  using Reservation = std::vector<Arrived>;
  std::map<std::string, std::shared_ptr<Reservation>> m_reservations;

  int m_doneCount = 0;
  std::vector<Download> m_failed;
  int m_shownPercent = 0;
  std::shared_ptr<DownloadProgress> m_progress = std::make_shared<DownloadProgress>();
};
