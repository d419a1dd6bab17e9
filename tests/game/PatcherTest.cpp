#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <functional>
#include <thread>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "host/robot/finger.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/launch/MenuScene.h"
#include "src/net/QJCurl.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/initialFiles.h"
#include "src/platform/resources.h"
#include "src/play/GameScene.h"
#include "src/play/NetworkLock.h"
#include "src/ui/icons.h"
#include "tests/Archive.h"
#include "tests/ResourceTree.h"
#include "tests/Stage.h"
#include "tests/game/enterPlay.h"

namespace {

using Fault = ResourceServer::Fault;

/// A title screen that shows nothing. The tests only check which of its states it would show.
struct Title : MenuScene {
  void onEnter() override {}
  void onExit() override {}
};

const std::string downloadList = std::string(PATH_ANDROID_RESOURCE) + "patch/downloadlist.txt";

std::optional<std::string> readResource(const std::string& folder, const std::string& file) {
  return files::read(ZupUtility::getResourceFilePath(folder, file));
}

class Patcher : public testing::Test {
 protected:
  Patcher() { ZMPManagerAndroid::getInstance()->setMenuScene(title); }

  /// Logs in, from loading the client info to the end of the patch, or to the pop-up that stops it. Returns the
  /// title's state.
  int login() {
    title->showUiforDRX(0);
    patcher->getClientInfoFileDown();
    waitFor([&] { return title->nextUIState() != 0; });
    if (title->nextUIState() != MenuScene::eMENU_UI_VERSION_CHECK) return title->nextUIState();
    patcher->preparePatch();
    waitFor([&] { return title->nextUIState() > MenuScene::eMENU_UI_DOWNLOAD; });
    return title->nextUIState();
  }
  /// Like Stage::waitFor(), but with a faster clock, to shorten the pauses between attempts.
  bool waitFor(const std::function<bool()>& condition) {
    return stage.waitFor([&] {
      gameClock::advance(0.5);
      return condition();
    });
  }
  int requestCount(const std::string& file) { return resources.server().requestCount("/patch_new" + file); }

  ResourceTree resources;
  Stage stage;
  const Ptr<Title> title = new Title;
  cPatchManager* const patcher = cPatchManager::GetInstance();
};

TEST_F(Patcher, DownloadsEverythingOnceAndLaterOnlyMissingOrDamagedFiles) {
  ASSERT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(initialFiles().size(), 306u);
  for (const auto& [folder, file, isRequired] : initialFiles())
    EXPECT_EQ(readResource(folder, file), "<plist/> " + file) << folder;
  EXPECT_EQ(settings::getInt("PatchVersion"), 1);

  files::remove(ZupUtility::getResourceFilePath("/Plist", "story_quest4501.plist"));
  files::write(ZupUtility::getResourceFilePath("/UI_Resources/Icon_Lmtrl", "mtrl_010.png"), "damaged");
  ASSERT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(requestCount("/Plist/story_quest4501.plist"), 2);
  EXPECT_EQ(requestCount("/UI_Resources/Icon_Lmtrl/mtrl_010.png"), 2);
  EXPECT_EQ(requestCount("/Plist/story_quest4401.plist"), 1);

  resources.server().setPatchVersion(5);
  ASSERT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(requestCount("/Plist/story_quest4401.plist"), 2);
  EXPECT_EQ(settings::getInt("PatchVersion"), 5);
}

TEST_F(Patcher, NextLoginSucceedsAfterADownloadError) {
  constexpr char icon[] = "/patch_new/UI_Resources/Icon_Lmtrl/mtrl_050.png";
  const struct {
    const char* path;
    Fault fault;
    int times;
    int firstResult;
  } cases[] = {
      {"/clientinfo.txt", Fault::missing, 1, MenuScene::eMENU_POPUP_NETWORK_ERROR},
      {"/patch/patchversion.txt", Fault::error, 1, MenuScene::eMENU_POPUP_PATCH_FAILED},
      {"/patch/downloadlist.txt", Fault::missing, 1, MenuScene::eMENU_POPUP_PATCH_FAILED},
      {"/patch/downloadlist.txt", Fault::wrongBytes, 1, MenuScene::eMENU_POPUP_PATCH_FAILED},
      {"/patch/downloadlist.txt", Fault::truncatedWithoutLength, 1, MenuScene::eMENU_UI_PATCH_DONE},
      {icon, Fault::error, 1, MenuScene::eMENU_POPUP_PATCH_FAILED},
      {icon, Fault::cutOff, 10, MenuScene::eMENU_UI_PATCH_DONE},
      {icon, Fault::slow, 1, MenuScene::eMENU_UI_PATCH_DONE},
      {icon, Fault::wrongBytes, 1, MenuScene::eMENU_UI_PATCH_DONE},
  };
  for (const auto& [path, fault, times, firstResult] : cases) {
    SCOPED_TRACE(path + std::string(" ") + std::to_string(static_cast<int>(fault)));
    files::remove(downloadList);
    files::remove(ZupUtility::getResourceFilePath("/UI_Resources/Icon_Lmtrl", "mtrl_050.png"));
    resources.server().setFault(path, fault, times);
    EXPECT_EQ(login(), firstResult);
    EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
    EXPECT_EQ(readResource("/UI_Resources/Icon_Lmtrl", "mtrl_050.png"), "<plist/> mtrl_050.png");
  }
}

TEST_F(Patcher, AcceptsOnlyACompleteDownloadList) {
  ASSERT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  const std::string list = *files::read(downloadList);
  const size_t middle = list.find('\n', list.size() / 2) + 1;
  const struct {
    std::string list;
    int result;
  } cases[] = {
      {list.substr(0, middle), MenuScene::eMENU_POPUP_PATCH_FAILED},
      {list.substr(0, list.rfind('\t')), MenuScene::eMENU_POPUP_PATCH_FAILED},
      {list + "end", MenuScene::eMENU_POPUP_PATCH_FAILED},
      {list.substr(0, middle) + "end\n" + list.substr(middle), MenuScene::eMENU_POPUP_PATCH_FAILED},
      {list.substr(0, middle) + "\r\n" + list.substr(middle), MenuScene::eMENU_UI_PATCH_DONE},
      {list + "end\n", MenuScene::eMENU_UI_PATCH_DONE},
  };
  for (int version = 2; const auto& [newList, result] : cases) {
    resources.write("/patch/downloadlist.txt", newList);
    resources.server().setPatchVersion(version++);
    EXPECT_EQ(login(), result) << version;
    EXPECT_EQ(files::read(downloadList), result == MenuScene::eMENU_UI_PATCH_DONE ? newList : list);
  }

  constexpr char missingInList[] = "/Plist/tutorial.plist";
  const int requestsBefore = requestCount(missingInList);
  files::write(downloadList, list.substr(0, middle));
  EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(files::read(downloadList), std::end(cases)[-1].list);
  EXPECT_EQ(requestCount(missingInList), requestsBefore);
}

TEST_F(Patcher, KeepsAnOldTableUntilTheNewOneArrives) {
  ASSERT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  resources.offer("/Plist", "advice.plist", "new");
  resources.server().setPatchVersion(2);
  resources.server().setFault("/patch_new/Plist/advice.plist", Fault::error, 1);
  EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(readResource("/Plist", "advice.plist"), "<plist/> advice.plist");
  EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(readResource("/Plist", "advice.plist"), "new");
}

TEST_F(Patcher, ReportsTheProgressOfTheDownloads) {
  constexpr int delayedFiles = 20;
  const auto setFaults = [&](int times) {
    for (int i = 1; i <= delayedFiles; ++i)
      resources.server().setFault(MakeEngineString("/patch_new/UI_Resources/Icon_Lmtrl/mtrl_%03d.png", i),
                                  Fault::cutOff, times);
  };
  // When the server cuts off a file of one byte, nothing arrives at all.
  for (int i = 1; i <= delayedFiles; ++i)
    resources.offer("/UI_Resources/Icon_Lmtrl", MakeEngineString("mtrl_%03d.png", i), "x");
  setFaults(ResourceServer::always);
  const int fileCount = static_cast<int>(initialFiles().size());
  patcher->preparePatch();
  EXPECT_TRUE(stage.waitFor([&] { return patcher->doneCount() == fileCount - delayedFiles; }));
  EXPECT_EQ(patcher->pollProgress(), (fileCount - delayedFiles) * 100 / fileCount);
  EXPECT_FALSE(patcher->pollProgress());
  setFaults(0);
  EXPECT_TRUE(waitFor([&] { return title->nextUIState() == MenuScene::eMENU_UI_PATCH_DONE; }));
}

TEST_F(Patcher, DownloadsFailedFilesAgainIfThePlayerWaits) {
  const std::string icon(100'000, 'x');
  resources.offer("/UI_Resources/Icon_Lmtrl", "mtrl_050.png", icon);
  // Limits the size of files, as if the disk were nearly full.
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit limit{};
  getrlimit(RLIMIT_FSIZE, &limit);
  const rlim_t oldLimit = std::exchange(limit.rlim_cur, icon.size() / 2);
  setrlimit(RLIMIT_FSIZE, &limit);
  const double start = gameClock::now();
  patcher->preparePatch();
  EXPECT_TRUE(waitFor([&] { return requestCount("/UI_Resources/Icon_Lmtrl/mtrl_050.png") == 11; }));
  EXPECT_GT(gameClock::now() - start, 31) << "eleven attempts must take longer than a short failure of the server";
  std::this_thread::sleep_for(std::chrono::milliseconds(100));  // until the last attempt is over
  stage.run(0.5);
  EXPECT_LT(title->nextUIState(), MenuScene::eMENU_UI_PATCH_DONE);
  limit.rlim_cur = oldLimit;
  setrlimit(RLIMIT_FSIZE, &limit);
  title->passRepatchNotice();
  EXPECT_TRUE(waitFor([&] { return title->nextUIState() == MenuScene::eMENU_UI_PATCH_DONE; }));
  EXPECT_EQ(readResource("/UI_Resources/Icon_Lmtrl", "mtrl_050.png"), icon);
}

TEST_F(Patcher, MaintenanceAndOldVersionsStopTheLogin) {
  resources.server().setMaintenance(true);
  Account::current().userId = "123";
  EXPECT_EQ(login(), MenuScene::eMENU_POPUP_SERVICE_CHECK);
  EXPECT_EQ(ZupGameData::sharedData()->clientInfo[1], "Back at noon");
  Account::current().userId = "12";
  EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  resources.write("/clientinfo.txt", "0\na\nb\nc\n100\n");
  resources.server().setMaintenance(false);
  EXPECT_EQ(login(), MenuScene::eMENU_POPUP_NEW_CLIENT_VERSION);
}

TEST_F(Patcher, MissingPictureOfANoticeDoesNotStopTheLogin) {
  const std::string today = std::to_string(ZupUtility::getToday());
  resources.offer("/Plist", "notice.plist",
                  "<plist><array><dict><key>start</key><string>" + today + "</string><key>end</key><string>" + today +
                      "</string><key>img</key><string>today.png</string></dict></array></plist>");
  resources.offer("/Notice", "today.png", "picture");
  resources.server().setFault("/patch_new/Notice/today.png", Fault::cutOff);
  EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  EXPECT_EQ(requestCount("/Notice/today.png"), 11);
}

TEST_F(Patcher, WritesNothingOutsideTheResourceFolder) {
  resources.offer("/Plist/../../..", "escaped", "x");
  resources.offer("/Plist", "../../../escaped", "x");
  resources.offer("beside", "escaped", "x");
  writeArchive(files::toDiskPath("/pack"), {{"../../../escaped", "x"}, {"/escaped", "x"}, {"deep/kept", "x"}});
  resources.offer("/Images", "pack.zip", *files::read("/pack"));
  ASSERT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  for (const char* folder : {"/Plist/../../..", "beside"}) patcher->addDownloadFile(folder, "escaped", true, {});
  patcher->addDownloadFile("/Plist", "../../../escaped", true, {});
  patcher->addDownloadFile("/Images", "pack.zip", true, {});
  patcher->changeState(cPatchManager::ePatchState_Download_SyncData);
  EXPECT_TRUE(stage.waitFor([] { return readResource("/Images", "deep/kept").has_value(); }));
  EXPECT_TRUE(stage.waitFor([&] { return patcher->totalCount() == 0; }));
  EXPECT_FALSE(readResource("/Images", "pack.zip"));
  for (const char* path :
       {"/escaped", "/data/escaped", "/data/data/escaped", "/data/data/com.zupzup.VANTORELLE/escaped",
        "/data/data/com.zupzup.VANTORELLE/filesbeside/escaped"})
    EXPECT_FALSE(files::exists(path)) << path;
}

/// A screen that requests pictures of the shop. It calls `onArrival` each time one has arrived.
struct PictureScreen : Ref {
  explicit PictureScreen(std::function<void()> onArrival = {}) : onArrival(std::move(onArrival)) {}
  void arrived(const std::string& file) {
    arrivedFiles.push_back(file);
    if (onArrival) onArrival();
  }
  bool request(const std::string& file) {
    return ZupUtility::isExistResourceFile("/Tile", file, {this, &PictureScreen::arrived});
  }

  void requestInBatch(const std::string& file) {
    cPatchManager::GetInstance()->addDownloadFile("/Tile", file, true, {this, &PictureScreen::arrived});
  }

  std::function<void()> onArrival;
  std::vector<std::string> arrivedFiles;
};

class PictureDownloads : public Patcher {
 protected:
  PictureDownloads() {
    for (const char* file : {"a.png", "b.png", "c.png"}) resources.offer("/Tile", file, file);
    Pixels(20, 10, {200, 80, 120}).savePng(files::toDiskPath("/chair.png"));
    for (const char* folder : {"/Tile", "/UI_Resources/story_image"})
      resources.offer(folder, "chair.png", *files::read("/chair.png"));
    EXPECT_EQ(login(), MenuScene::eMENU_UI_PATCH_DONE);
  }
  /// Makes the downloads at the start of play. Afterwards, requested files are downloaded at once.
  void openShop() {
    patcher->changeState(cPatchManager::ePatchState_Download_SyncData);
    EXPECT_TRUE(stage.waitFor([&] { return patcher->totalCount() == 0; }));
  }
};

TEST_F(PictureDownloads, OneDownloadServesAllScreensThatRequestedIt) {
  const Ptr<PictureScreen> first = new PictureScreen, second = new PictureScreen, closed = new PictureScreen;
  for (PictureScreen* screen : {first, first, second, closed}) EXPECT_FALSE(screen->request("a.png"));
  ZupUtility::removeDownloadCallBack(closed);
  openShop();
  EXPECT_EQ(first->arrivedFiles, std::vector<std::string>{"a.png"});
  EXPECT_EQ(second->arrivedFiles, std::vector<std::string>{"a.png"});
  EXPECT_TRUE(closed->arrivedFiles.empty());
  EXPECT_EQ(requestCount("/Tile/a.png"), 1);
  EXPECT_TRUE(first->request("a.png"));
}

TEST_F(PictureDownloads, IconShowsItsPictureAfterTheDownload) {
  const Ptr<Node> icon = new CDownloadObjIcon({.folder = "/Tile", .file = "chair.png"});
  const auto shown = [&] { return icon->children().at(0)->children().at(0)->size(); };
  constexpr Size chair{10, 5};
  EXPECT_NE(shown(), chair);
  openShop();
  EXPECT_EQ(icon->children().size(), 1u);
  EXPECT_EQ(shown(), chair);
}

TEST_F(PictureDownloads, StoryPicturesMissingInTheApplicationAreDownloaded) {
  openShop();
  const Ptr<CDownloadObjIcon> old = icons::quest("style.png", {}, 1), newer = icons::quest("chair.png", {}, 1);
  EXPECT_TRUE(old->sprite()) << "a picture that comes with the application must be there at once";
  EXPECT_TRUE(stage.waitFor([&] { return newer->sprite(); }));
}

TEST_F(PictureDownloads, IconRequestsItsPictureAgainAfterACancelledDownload) {
  openShop();
  const Ptr<Node> icon = new CDownloadObjIcon({.folder = "/Tile", .file = "chair.png"});
  stage.scene().addChild(icon);
  patcher->removeAllReserveDownload();  // as the game does when another shop opens
  openShop();
  constexpr Size chair{10, 5};
  EXPECT_TRUE(stage.waitFor([&] { return icon->children().at(0)->children().at(0)->size() == chair; }));
}

TEST_F(PictureDownloads, IconIsShownEvenIfItDiffersFromTheDownloadList) {
  Pixels(40, 20, {200, 80, 120}).savePng(files::toDiskPath("/sofa.png"));
  resources.write("/patch_new/Tile/chair.png", *files::read("/sofa.png"));
  openShop();
  const Ptr<Node> icon = new CDownloadObjIcon({.folder = "/Tile", .file = "chair.png"});
  constexpr Size sofa{20, 10};
  EXPECT_TRUE(stage.waitFor([&] { return icon->children().at(0)->children().at(0)->size() == sofa; }));
  const Ptr<Node> again = new CDownloadObjIcon({.folder = "/Tile", .file = "chair.png"});
  EXPECT_EQ(again->children().at(0)->children().at(0)->size(), sofa);
  stage.run(0.5);
  EXPECT_EQ(requestCount("/Tile/chair.png"), 1);
}

TEST_F(PictureDownloads, BatchIncludesFilesThatAreRequestedMeanwhile) {
  openShop();
  const Ptr<PictureScreen> late = new PictureScreen;
  const Ptr<PictureScreen> early = new PictureScreen([&] { late->request("b.png"); });
  early->requestInBatch("a.png");
  stage.run(0.5);
  EXPECT_EQ(requestCount("/Tile/a.png"), 0);
  openShop();
  EXPECT_EQ(early->arrivedFiles.size(), 1u);
  EXPECT_EQ(late->arrivedFiles.size(), 1u);
}

TEST_F(PictureDownloads, DamagedFileIsDownloadedOnlyOnce) {
  resources.server().setFault("/patch_new/Tile/a.png", Fault::wrongBytes);
  openShop();
  Ptr<PictureScreen> screen = new PictureScreen([&] { screen->request("a.png"); });
  screen->request("a.png");
  EXPECT_TRUE(stage.waitFor([&] { return !screen->arrivedFiles.empty(); }));
  stage.run(0.5);
  EXPECT_EQ(requestCount("/Tile/a.png"), 1);
}

TEST_F(PictureDownloads, CallbackMayCancelAndRepeatItsRequest) {
  openShop();
  Ptr<PictureScreen> screen = new PictureScreen([&] {
    ZupUtility::removeDownloadCallBack(screen);
    screen->requestInBatch("a.png");
  });
  const Ptr<PictureScreen> other = new PictureScreen;
  for (const auto& requester : {screen, other}) requester->request("a.png");
  EXPECT_TRUE(stage.waitFor([&] { return !other->arrivedFiles.empty(); }));
  EXPECT_EQ(screen->arrivedFiles.size(), 1u);
}

TEST_F(PictureDownloads, CallbackMayCancelAllDownloads) {
  openShop();
  Ptr<PictureScreen> other = new PictureScreen;
  const Ptr<PictureScreen> first = new PictureScreen([&] {
    patcher->removeAllReserveDownload();
    other->requestInBatch("c.png");
  });
  first->request("a.png");
  other->request("a.png");
  EXPECT_TRUE(stage.waitFor([&] { return !first->arrivedFiles.empty(); }));
  EXPECT_TRUE(other->arrivedFiles.empty());
  openShop();
  EXPECT_EQ(other->arrivedFiles, std::vector<std::string>{"c.png"});
}

TEST_F(PictureDownloads, GameEndsOnlyIfAFileOfTheShopIsMissing) {
  openShop();
  stage.scene().removeAllChildren();
  stage.scene().addChild(new GameScene, 0, GameScene::stageTag);
  const Ptr<PictureScreen> screen = new PictureScreen;
  resources.server().setFault("/patch_new/Tile/a.png", Fault::error);
  screen->request("a.png");
  EXPECT_TRUE(waitFor([&] { return patcher->doneCount() == 1; }));
  EXPECT_TRUE(QJCurl::isConnected);
  EXPECT_TRUE(screen->arrivedFiles.empty());
  constexpr int attempts = 11;
  resources.server().setFault("/patch_new/Tile/b.png", Fault::cutOff, attempts);
  screen->request("b.png");
  EXPECT_TRUE(waitFor([&] { return patcher->doneCount() == 2; }));
  EXPECT_TRUE(QJCurl::isConnected);
  EXPECT_FALSE(readResource("/Tile", "b.png"));
  screen->request("b.png");
  EXPECT_TRUE(waitFor([&] { return screen->arrivedFiles == std::vector<std::string>{"b.png"}; }));

  resources.server().setFault("/patch_new/Tile/c.png", Fault::cutOff);
  screen->requestInBatch("c.png");
  patcher->changeState(cPatchManager::ePatchState_Download_SyncData);
  EXPECT_TRUE(waitFor([] { return !QJCurl::isConnected; }));

  QJCurl::isConnected = true;
  PlayState::current().gameState = PlayState::downloading;
  files::write(ZupUtility::getResourceFilePath("/Tile/chair.png", "x"), "");  // the picture can't replace this folder
  screen->requestInBatch("chair.png");
  patcher->changeState(cPatchManager::ePatchState_Download_SyncData);
  EXPECT_TRUE(waitFor([] { return !QJCurl::isConnected; }));
  const Ptr<NetworkLock> lock = new NetworkLock;
  lock->update();
  EXPECT_TRUE(finger::containsText(stage.scene(), "저장 공간")) << "a full device must not look like a lost server";
}

TEST_F(PictureDownloads, NextShopDoesNotWaitForPicturesOfScreens) {
  openShop();
  GameScene* play = enterPlay(stage);
  const Ptr<PictureScreen> screen = new PictureScreen;
  resources.server().setFault("/patch_new/Tile/a.png", Fault::cutOff);
  screen->request("a.png");
  play->processForVisitingFriend();
  patcher->addDownloadFile("/Tile", "b.png", true, {});
  openShop();
  EXPECT_TRUE(readResource("/Tile", "b.png"));
}

}  // namespace
