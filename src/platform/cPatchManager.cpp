#include "src/platform/cPatchManager.h"

#include <algorithm>
#include <cstdlib>
#include <sstream>
#include <utility>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "src/app/BuildSettings.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cZupPlistManager.h"
#include "src/data/tables/Notices.h"
#include "src/net/QJCurl.h"
#include "src/platform/PlayEvents.h"
#include "src/platform/Title.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/initialFiles.h"
#include "src/platform/resources.h"

namespace {

constexpr int maxDownloads = 30;

constexpr char clientInfoPath[] = "/patch/clientinfo.txt";
constexpr char patchVersionPath[] = "/patch/patchversion.txt";
constexpr char downloadListPath[] = "/patch/downloadlist.txt";
constexpr char newDownloadListPath[] = "/patch/newdownloadlist.txt";

/// Returns where a file of the resource folder is on the device.
std::string toDevicePath(const std::string& path) { return PATH_ANDROID_RESOURCE_NOS + path; }

using Fields = std::vector<std::string>;

/// Reads a patch file and splits its lines at the tabs. Returns nullopt if the file doesn't exist.
std::optional<std::vector<Fields>> readLines(const std::string& path) {
  const auto text = files::readText(toDevicePath(path));
  if (!text) return {};
  std::vector<Fields> lines;
  std::istringstream stream(*text);
  for (std::string line; std::getline(stream, line);) lines.push_back(ZupUtility::ArrayByString(line, "\t\r"));
  return lines;
}

Title* title() { return platform().getMenuScene(); }

void setTitleState(int uiState) {
  if (title()) title()->showUiforDRX(uiState);
}

void resetLoginGauge() {
  if (title()) title()->initAniLoadingGauge();
}

/// Whether the player is one of the testers, who may also play while the servers are being maintained.
bool mayPlayDuringMaintenance() {
  const auto users = ZupUtility::ArrayByString(player().clientInfo[ZupGameData::testerIds], ", ");
  return std::find(users.begin(), users.end(), Account::current().userId) != users.end();
}

/// Returns the game's version without its points: "1.0.12" becomes 1012. So two versions can only be compared if they
/// have the same number of digits.
int clientVersion() {
  std::string version = platform().getClientVersion();
  std::erase(version, '.');
  return std::atoi(version.c_str());
}

}  // namespace

/// What the patcher does in a state. `onEntered` is called when the state begins. `onAllArrived` is called when all
/// of the state's downloads have ended.
struct cPatchManager::StateRow {
  const char* name;  // for the log
  void (cPatchManager::*onEntered)();
  void (cPatchManager::*onAllArrived)();
  /// False if the game can do without files that couldn't be downloaded. Then only a picture is missing.
  bool needsAllFiles = true;
};

const cPatchManager::StateRow& cPatchManager::rowOf(ePatch_State state) {
  using Self = cPatchManager;
  static const std::map<ePatch_State, StateRow> rows{
      {ePatchState_None, {"idle", nullptr, nullptr, false}},
      {ePatchState_Download_ClientInfo, {"client info", &Self::fetchClientInfo, &Self::readClientInfo}},
      {ePatchState_VersionCheck, {"version", &Self::fetchVersion, &Self::readVersion}},
      {ePatchState_Download_FileList, {"download list", &Self::fetchDownloadList, &Self::readDownloadList}},
      {ePatchState_DownLoad_Filse, {"everybody's files", &Self::startBatch, &Self::checkInitialFiles}},
      {ePatchState_LoadTables, {"tables and notices", &Self::loadTables, &Self::finishPatch, false}},
      {ePatchState_Download_SyncData, {"a shop's files", &Self::startBatch, &Self::openShop}},
      {ePatchState_Download_NewUser, {"a new shop's files", &Self::startBatch, &Self::openNewShop}},
      {ePatchState_Download_NonSyncData, {"single files", &Self::downloadQueue, nullptr, false}},
  };
  return rows.at(state);
}

cPatchManager::cPatchManager() : ThreadWorkerManager(maxDownloads) {}

cPatchManager* cPatchManager::GetInstance() {
  static auto& manager = *new Ptr<cPatchManager>(new cPatchManager);
  return manager;
}

void cPatchManager::getClientInfoFileDown() {
  // If the player comes back from a shop, downloads for that shop may still be running. The login shouldn't wait for
  // them.
  clearRequestedResources();
  resetDownloadCountCheck();
  changeState(ePatchState_Download_ClientInfo);
}

void cPatchManager::preparePatch() {
  releasePatch();
  // In spite of its name, the setting "FirstLaunch" is true after all resources have been downloaded for the first
  // time.
  m_patchVersion = settings::getBool("FirstLaunch") ? settings::getInt("PatchVersion") : 0;
  changeState(ePatchState_VersionCheck);
}

void cPatchManager::changeState(ePatch_State state) {
  const StateRow& row = rowOf(state);
  if (state != m_ePatchState) logLine("patcher: %s", row.name);
  m_ePatchState = state;
  if (row.onEntered) (this->*row.onEntered)();
}

void cPatchManager::stopDownloadPatchData() {
  m_ePatchState = ePatchState_None;
  releasePatch();
}

void cPatchManager::removeAllPatchLocalData() {
  for (const InitialFile& file : initialFiles())
    if (file.folder == "/Zupdata") files::remove(ZupUtility::getResourceFilePath(file.folder, file.file));
  for (const char* folder : {"/Plist", "/Notice"}) ZupUtility::removeDirectoryContents(toDevicePath(folder));
}

void cPatchManager::releasePatch() {
  clearRequestedResources();
  resetDownloadCountCheck();
  m_downloadList.clear();
  m_newPatchVersion = false;
  resetCounts();
}

void cPatchManager::resetCounts() {
  m_doneCount = 0;
  m_failedDownloads.clear();
  m_reportedPercent = 0;
  m_progress = std::make_shared<DownloadProgress>();
}

std::optional<int> cPatchManager::pollProgress() {
  // In the other states, the title screen's progress bar doesn't show the downloads.
  if (m_ePatchState != ePatchState_DownLoad_Filse || totalCount() == 0) return {};
  const auto percent =
      static_cast<int>(m_progress->finishedParts * 100 / (totalCount() * DownloadProgress::partsPerFile));
  if (std::exchange(m_reportedPercent, percent) == percent) return {};
  return percent;
}

void cPatchManager::startDownload(const Download& file) {
  thredWorkerAdd(std::make_shared<cPatchDownloadWorker>(file, m_progress));
}

void cPatchManager::retryFailed() {
  m_progress->isStorageFull = false;
  for (const Download& file : std::exchange(m_failedDownloads, {})) startDownload(file);
}

void cPatchManager::downloadDirect(const std::string& remotePath, const std::string& path) {
  resetLoginGauge();
  resetCounts();
  files::remove(toDevicePath(path));  // otherwise the old version could be mistaken for the new one
  startDownload({buildSettings().resourceServer + remotePath, path});
}

void cPatchManager::downloadQueue() {
  for (; !m_downloadQueue.empty(); m_downloadQueue.pop_front()) {
    const std::string& key = m_downloadQueue.front();
    startDownload({buildSettings().resourceServer + "/patch_new" + key, key});
  }
}

void cPatchManager::downloadEnded(const cPatchDownloadWorker& worker) {
  using Result = cPatchDownloadWorker::Result;
  const StateRow& row = rowOf(m_ePatchState);
  if (worker.result() == Result::failed && row.needsAllFiles) {
    m_failedDownloads.push_back(worker.file());
    if (PlayState::current().isPlaySceneRunning) QJCurl::isConnected = false;  // the play scene tells the player
    return;
  }
  if (worker.result() == Result::arrived) retryFailed();  // the server can be reached, so other files may arrive, too
  ++m_doneCount;
  if (m_ePatchState == ePatchState_Download_SyncData) PlayEvents::current().onResourceArrived(m_doneCount);
  finishResource(worker.file().path, worker.result() == Result::arrived);
  // A callback may have changed the state, so `row` may be out of date.
  const auto onAllArrived = rowOf(m_ePatchState).onAllArrived;
  if (remainingCount() == 0 && onAllArrived) (this->*onAllArrived)();
}

/// Starts a batch: all downloads that are waiting, such as the files of a shop. Files that are requested while the
/// batch is running become part of it.
void cPatchManager::startBatch() {
  m_syncDone = false;
  resetLoginGauge();
  resetCounts();
  downloadQueue();
  if (remainingCount() == 0) (this->*rowOf(m_ePatchState).onAllArrived)();
}

void cPatchManager::fetchClientInfo() { downloadDirect("/clientinfo.txt", clientInfoPath); }

void cPatchManager::readClientInfo() {
  const auto lines = readLines(clientInfoPath);
  if (!lines) return setTitleState(Title::eMENU_POPUP_NETWORK_ERROR);
  auto& texts = player().clientInfo;  // the first field of each line
  for (size_t i = 0; i < std::min(lines->size(), texts.size()); ++i)
    if (!(*lines)[i].empty()) texts[i] = (*lines)[i].front();
  if (texts[ZupGameData::maintenanceFlag] == "1")
    return setTitleState(mayPlayDuringMaintenance() ? Title::eMENU_UI_VERSION_CHECK
                                                    : Title::eMENU_POPUP_SERVICE_CHECK);
  setTitleState(clientVersion() < std::atoi(texts[ZupGameData::minimumVersion].c_str())
                    ? Title::eMENU_POPUP_NEW_CLIENT_VERSION
                    : Title::eMENU_UI_VERSION_CHECK);
}

void cPatchManager::fetchVersion() { downloadDirect(patchVersionPath, patchVersionPath); }

void cPatchManager::readVersion() {
  const auto lines = readLines(patchVersionPath);
  if (!lines) return reportPatchFailure();
  // The first line with a newer version counts, and the lines after it are ignored.
  for (const Fields& line : *lines) {
    if (line.empty()) break;
    const int version = std::atoi(line.front().c_str());
    if (version <= m_patchVersion) continue;
    m_newPatchVersion = true;
    m_patchVersion = version;
    break;
  }
  changeState(ePatchState_Download_FileList);
}

/// Loads the list of all resources. If the resources are unchanged, the list that is saved on the device is enough.
void cPatchManager::fetchDownloadList() {
  if (!m_newPatchVersion && useDownloadList(files::read(toDevicePath(downloadListPath)))) refreshInitialFiles();
  else downloadDirect(downloadListPath, newDownloadListPath);
}

void cPatchManager::readDownloadList() {
  const auto text = files::read(toDevicePath(newDownloadListPath));
  files::remove(toDevicePath(newDownloadListPath));
  if (!useDownloadList(text)) return reportPatchFailure();
  files::write(toDevicePath(downloadListPath), *text);
  refreshInitialFiles();
}

/// Reads the list of all resources. Returns false if it is missing or incomplete.
bool cPatchManager::useDownloadList(const std::optional<std::string>& text) {
  auto list = text ? parseDownloadList(*text) : std::nullopt;
  if (list) m_downloadList = std::move(*list);
  return list.has_value();
}

/// Downloads the files that every player needs: all of them if the server has a new version, otherwise only those
/// that are missing or damaged.
void cPatchManager::refreshInitialFiles() {
  for (const auto& [folder, file, isRequired] : initialFiles())
    if (m_newPatchVersion || ZupUtility::isExistResourceDeleteFile(folder, file))  // whether it is missing or damaged
      addDownloadFile(folder, file, /*waitsForBatch=*/true, {});
  if (m_newPatchVersion) setTitleState(Title::eMENU_UI_DOWNLOAD);
  changeState(ePatchState_DownLoad_Filse);
}

void cPatchManager::checkInitialFiles() {
  if (title()) title()->DrawDownLoadTotalInfo();
  const auto& files = initialFiles();
  const bool isComplete = std::all_of(files.begin(), files.end(), [](const InitialFile& file) {
    return !file.isRequired || ZupUtility::isExistFile(file.folder, file.file);
  });
  if (isComplete) changeState(ePatchState_LoadTables);
  else reportPatchFailure();
}

void cPatchManager::loadTables() {
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
  settings::setInt("PatchVersion", m_patchVersion);
  settings::setBool("FirstLaunch", true);
  settings::flush();
  // The version file isn't needed any more. An older version of the game may have left the other file.
  for (const char* file : {"/patch/flash_info.txt", patchVersionPath}) files::remove(toDevicePath(file));
  for (const NoticeData* notice : NoticeDataManager::getInstance()->getTodayList())
    ZupUtility::addToDownloadBatch("/Notice", notice->img);
  startBatch();
}

void cPatchManager::finishPatch() {
  m_ePatchState = ePatchState_None;
  m_newPatchVersion = false;
  resetCounts();
  setTitleState(Title::eMENU_UI_PATCH_DONE);
}

void cPatchManager::reportPatchFailure() {
  m_ePatchState = ePatchState_None;
  setTitleState(Title::eMENU_POPUP_PATCH_FAILED);
}

void cPatchManager::beginPlay() {
  m_ePatchState = ePatchState_None;
  m_syncDone = true;
  resetCounts();
}

void cPatchManager::openShop() {
  beginPlay();
  PlayEvents::current().onShopDownloaded();
}

void cPatchManager::openNewShop() {
  beginPlay();
  PlayEvents::current().onNewShopDownloaded();
}
