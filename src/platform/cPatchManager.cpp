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
#include "src/platform/defaultFiles.h"
#include "src/platform/resources.h"

namespace {

constexpr int maxDownloads = 30;

constexpr char clientInfo[] = "/patch/clientinfo.txt";
constexpr char patchVersion[] = "/patch/patchversion.txt";
constexpr char downloadList[] = "/patch/downloadlist.txt";
constexpr char newDownloadList[] = "/patch/newdownloadlist.txt";

std::string onDevice(const std::string& path) { return PATH_ANDROID_RESOURCE_NOS + path; }

using Fields = std::vector<std::string>;

/// Reads a patch file and splits its lines at the tabs. Returns nullopt if the file doesn't exist.
std::optional<std::vector<Fields>> readLines(const std::string& path) {
  const auto text = files::readText(onDevice(path));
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

bool mayPlayDuringMaintenance() {
  const auto users = ZupUtility::ArrayByString(player().clientInfo[ZupGameData::testerIds], ", ");
  return std::find(users.begin(), users.end(), Account::current().userId) != users.end();
}

/// The version without its points: "1.0.12" becomes 1012.
int clientVersion() {
  std::string version = platform().getClientVersion();
  std::erase(version, '.');
  return std::atoi(version.c_str());
}

}  // namespace

/// What the patcher does in a state. `enter` is called when the state begins, and `allArrived` when all of its
/// downloads have ended.
struct cPatchManager::StateRow {
  const char* name;
  void (cPatchManager::*enter)();
  void (cPatchManager::*allArrived)();
  /// Whether every file is necessary. Otherwise a failed download only means that a picture is missing.
  bool needsAllFiles = true;
};

const cPatchManager::StateRow& cPatchManager::rowOf(ePatch_State state) {
  using Self = cPatchManager;
  static const std::map<ePatch_State, StateRow> steps{
      {ePatchState_None, {"idle", nullptr, nullptr, false}},
      {ePatchState_Download_ClientInfo, {"client info", &Self::fetchClientInfo, &Self::readClientInfo}},
      {ePatchState_VersionCheck, {"version", &Self::fetchVersion, &Self::readVersion}},
      {ePatchState_Download_FileList, {"download list", &Self::fetchDownloadList, &Self::readDownloadList}},
      {ePatchState_DownLoad_Filse, {"everybody's files", &Self::startBatch, &Self::checkDefaultFiles}},
      {ePatchState_LoadTables, {"tables and notices", &Self::loadTables, &Self::patchDone, false}},
      {ePatchState_Download_SyncData, {"a shop's files", &Self::startBatch, &Self::openShop}},
      {ePatchState_Download_NewUser, {"a new shop's files", &Self::startBatch, &Self::openNewShop}},
      {ePatchState_Download_NonSyncData, {"single files", &Self::downloadQueue, nullptr, false}},
  };
  return steps.at(state);
}

cPatchManager::cPatchManager() : ThreadWorkerManager(maxDownloads) {}

cPatchManager* cPatchManager::GetInstance() {
  static auto& manager = *new Ptr<cPatchManager>(new cPatchManager);
  return manager;
}

/// The first step of the login: downloads the file that says which version of the game is needed.
void cPatchManager::getClientInfoFileDown() {
  // Drops the downloads that play has started, because the login would wait for them.
  clearReservations();
  resetDownloadCountCheck();
  changeState(ePatchState_Download_ClientInfo);
}

void cPatchManager::preparePatch() {
  releasePatch();
  m_patchVersion = settings::getBool("FirstLaunch") ? settings::getInt("PatchVersion") : 0;
  changeState(ePatchState_VersionCheck);
}

void cPatchManager::changeState(ePatch_State state) {
  const StateRow& step = rowOf(state);
  if (state != m_ePatchState) logLine("patcher: %s", step.name);
  m_ePatchState = state;
  if (step.enter) (this->*step.enter)();
}

void cPatchManager::stopDownloadPatchData() {
  m_ePatchState = ePatchState_None;
  releasePatch();
}

void cPatchManager::removeAllPatchLocalData() {
  for (const DefaultFile& file : defaultFiles())
    if (file.folder == "/Zupdata") files::remove(ZupUtility::getResourceFilePath(file.folder, file.file));
  for (const char* folder : {"/Plist", "/Notice"}) ZupUtility::removeDirectoryContents(onDevice(folder));
}

void cPatchManager::releasePatch() {
  clearReservations();
  resetDownloadCountCheck();
  m_downloadList.clear();
  m_newPatchVersion = false;
  resetCounts();
}

void cPatchManager::resetCounts() {
  m_doneCount = 0;
  m_failed.clear();
  m_shownPercent = 0;
  m_progress = std::make_shared<DownloadProgress>();
}

std::optional<int> cPatchManager::pollProgress() {
  // During the login, the other states only download a few small files.
  if (m_ePatchState != ePatchState_DownLoad_Filse || totalCount() == 0) return {};
  const auto percent = static_cast<int>(m_progress->parts * 100 / (totalCount() * DownloadProgress::partsPerFile));
  if (std::exchange(m_shownPercent, percent) == percent) return {};
  return percent;
}

void cPatchManager::startDownload(const Download& file) {
  thredWorkerAdd(std::make_shared<cPatchDownloadWorker>(file, m_progress));
}

void cPatchManager::retryFailed() {
  m_progress->isStorageFull = false;
  for (const Download& file : std::exchange(m_failed, {})) startDownload(file);
}

void cPatchManager::downloadDirect(const std::string& remotePath, const std::string& path) {
  resetLoginGauge();
  resetCounts();
  files::remove(onDevice(path));  // otherwise the old version could be mistaken for the new one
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
  const StateRow& step = rowOf(m_ePatchState);
  if (worker.result() == Result::failed && step.needsAllFiles) {
    m_failed.push_back(worker.file());
    if (PlayState::current().isPlaying) QJCurl::isConnected = false;
    return;
  }
  if (worker.result() == Result::arrived) retryFailed();  // the server can be reached again
  ++m_doneCount;
  if (m_ePatchState == ePatchState_Download_SyncData) PlayEvents::current().resourceArrived(m_doneCount);
  endReservation(worker.file().path, worker.result() == Result::arrived);
  const auto allArrived = rowOf(m_ePatchState).allArrived;  // not from `step`: a callback may have changed the state
  if (remainCount() == 0 && allArrived) (this->*allArrived)();
}

void cPatchManager::startBatch() {
  m_syncDone = false;
  resetLoginGauge();
  resetCounts();
  downloadQueue();
  if (remainCount() == 0) (this->*rowOf(m_ePatchState).allArrived)();
}

void cPatchManager::fetchClientInfo() { downloadDirect("/clientinfo.txt", clientInfo); }

void cPatchManager::readClientInfo() {
  const auto lines = readLines(clientInfo);
  if (!lines) return setTitleState(Title::eMENU_POPUP_NETWORK_ERROR);
  auto& texts = player().clientInfo;
  for (size_t i = 0; i < std::min(lines->size(), texts.size()); ++i)
    if (!(*lines)[i].empty()) texts[i] = (*lines)[i].front();
  if (texts[ZupGameData::isInMaintenance] == "1")
    return setTitleState(mayPlayDuringMaintenance() ? Title::eMENU_UI_VERSION_CHECK
                                                    : Title::eMENU_POPUP_SERVICE_CHECK);
  setTitleState(clientVersion() < std::atoi(texts[ZupGameData::minimumVersion].c_str())
                    ? Title::eMENU_POPUP_NEW_CLIENT_VERSION
                    : Title::eMENU_UI_VERSION_CHECK);
}

void cPatchManager::fetchVersion() { downloadDirect(patchVersion, patchVersion); }

void cPatchManager::readVersion() {
  const auto lines = readLines(patchVersion);
  if (!lines) return patchFailed();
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

void cPatchManager::fetchDownloadList() {
  if (!m_newPatchVersion && useDownloadList(files::read(onDevice(downloadList)))) refreshDefaultFiles();
  else downloadDirect(downloadList, newDownloadList);
}

void cPatchManager::readDownloadList() {
  const auto text = files::read(onDevice(newDownloadList));
  files::remove(onDevice(newDownloadList));
  if (!useDownloadList(text)) return patchFailed();
  files::write(onDevice(downloadList), *text);
  refreshDefaultFiles();
}

bool cPatchManager::useDownloadList(const std::optional<std::string>& text) {
  auto list = text ? parseDownloadList(*text) : std::nullopt;
  if (list) m_downloadList = std::move(*list);
  return list.has_value();
}

void cPatchManager::refreshDefaultFiles() {
  for (const auto& [folder, file, isRequired] : defaultFiles())
    if (m_newPatchVersion || ZupUtility::isExistResourceDeleteFile(folder, file))  // missing or damaged
      addDownloadFile(folder, file, /*batch=*/true, {});
  if (m_newPatchVersion) setTitleState(Title::eMENU_UI_DOWNLOAD);
  changeState(ePatchState_DownLoad_Filse);
}

void cPatchManager::checkDefaultFiles() {
  if (title()) title()->DrawDownLoadTotalInfo();
  const auto& files = defaultFiles();
  const bool isComplete = std::all_of(files.begin(), files.end(), [](const DefaultFile& file) {
    return !file.isRequired || ZupUtility::isExistFile(file.folder, file.file);
  });
  if (isComplete) changeState(ePatchState_LoadTables);
  else patchFailed();
}

void cPatchManager::loadTables() {
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
  settings::setInt("PatchVersion", m_patchVersion);
  settings::setBool("FirstLaunch", true);
  settings::flush();
  for (const char* file : {"/patch/flash_info.txt", patchVersion}) files::remove(onDevice(file));  // no longer needed
  for (const NoticeData* notice : NoticeDataManager::getInstance()->getTodayList())
    ZupUtility::addToDownloadBatch("/Notice", notice->img);
  startBatch();
}

void cPatchManager::patchDone() {
  m_ePatchState = ePatchState_None;
  m_newPatchVersion = false;
  resetCounts();
  setTitleState(Title::eMENU_UI_PATCH_DONE);
}

void cPatchManager::patchFailed() {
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
  PlayEvents::current().shopDownloaded();
}

void cPatchManager::openNewShop() {
  beginPlay();
  PlayEvents::current().newShopDownloaded();
}
