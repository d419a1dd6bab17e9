#include "src/play/GameScene.h"

#include <utility>

#include "engine/Settings.h"
#include "engine/Timers.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Notices.h"
#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/net/QJSsl.h"
#include "src/play/ActivitySave.h"
#include "src/play/NetworkLock.h"
#include "src/play/PlayHost.h"
#include "src/play/Prompts.h"
#include "src/play/ShopOnMap.h"
#include "src/play/balloons/Balloons.h"
#include "src/play/balloons/ZupSendDataCare.h"
#include "src/play/callIfOpen.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/HudParts.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/people/ShopPeople.h"
#include "src/play/playMessages.h"
#include "src/play/resyncShop.h"
#include "src/play/retryLater.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/play/touch/MapGestures.h"
#include "src/play/touch/isUnderFinger.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/screenHistory.h"
#include "src/world/dolls/CtextureManager.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/Shadows.h"

namespace {

/// Whether music is switched on. At the very first start, this switches on music and sound effects.
bool isMusicSwitchedOn() {
  if (settings::getText("OPTION_BGM").empty()) {
    for (const char* option : {"OPTION_BGM", "OPTION_SOUND_EFFECT"}) settings::setBool(option, true);
    settings::flush();
  }
  return settings::getBool("OPTION_BGM");
}

class PlayNetworkEvents : public NetworkEvents {
  void setNetworkLock(bool locked) override {
    if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->setNetworkLock(locked);
  }
  void onUnreadableReply() override {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  }
  void sendLater(void (*sendRequest)()) override { ::retryLater(sendRequest); }
  void resyncShop() override { ::resyncShop(); }
  void resyncData(void (*requestData)()) override { ::resyncData(requestData); }
  void requestTotals() override { ZupSendDataUser::requestTotals(); }
  void onSignedInElsewhere() override { playMessages::showFinalMessage("중복 접속 입니다."); }
} playNetworkEvents;

}  // namespace

GameScene::GameScene()
    : networkLock_(new NetworkLock),
      gameUI_(new GameSceneUI),
      friendShopPanel_(new CPannelFriendShop({this, &GameScene::visitShopOf})),
      shopPeople_(new ShopPeople),
      prompts_(new Prompts),
      shopOnMap_(new ShopOnMap(*shopPeople_)) {
  PlayState::current() = {};
  Shop::shown() = {};
  addChild(prompts_, 0, Prompts::screenState);
}

GameScene* ZupUtility::getGameScene() { return dynamic_cast<GameScene*>(PlayStage::current()); }

GameScene::~GameScene() = default;

GameScene* GameScene::node() {
  auto* gameScene = new GameScene;
  gameScene->init();
  return gameScene;
}

void GameScene::init() {
  constexpr int shopMusic = 0;
  if (isMusicSwitchedOn()) ZupSoundManager::sharedData()->PlaySoundBGM_Idx(shopMusic, /*loop=*/true);
  if (!player().areRulesLoaded) ZupRuleData::sharedData()->initData();
  QJCurl::isConnected = QJCurl::isServerAnswering = true;
  addChild(new MapGestures({this, &GameScene::handleTap}));
  addChild(gameUI_, stageOrder::hud, GameSceneUI::screenState);
  addChild(friendShopPanel_, stageOrder::hud);
  addChild(new HudFriends, stageOrder::hud, HudFriends::screenState);
  addChild(new TrainingBubble, stageOrder::trainingBubble, TrainingBubble::screenState);
  auto* loading = new LoadingScreen;
  addChild(loading, stageOrder::loading, LoadingScreen::screenState);
  loading->showLoadingUI(LoadingScreen::ownShop);
}

void GameScene::initVariable() {
  CtextureManager::sharedCtextureManager();  // reads its tables now, before the first person appears
  objectLayer_ = new Layer;
  getLayerMap()->addChild(objectLayer_, mapOrder::objects, objectLayerTag);
  getLayerMap()->addChild(new Shadows, mapOrder::shadows);
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->clearShop();
  gameSceneTouch_ = new GameSceneTouch;
  shopPeople_->initCharacter();
  shopPeople_->scheduleStateBalloon();
  isShopRequestDue_ = true;
  setGameState(loading);
  setFrontState(inFront::shop);  // even if a pop-up of the title is still open: it closes with the title
  player().CreateMentTimer();    // the people in the shop are silent at first
  timers::callEvery(timers::eachFrame, {this, &GameScene::update});
}

Node* GameScene::getLayerMap() const { return parent() ? parent()->childByTag(mapLayerTag) : nullptr; }

void GameScene::notDrawCharacterAndMap(bool showPeople, bool showMap) {
  if (objectLayer_) objectLayer_->setVisible(showPeople);
  for (const int tag : {streetTag, mapLayerTag})
    if (Node* layer = parent() ? parent()->childByTag(tag) : nullptr) layer->setVisible(showMap);
}

void GameScene::setNetworkLock(bool locked) { networkLock_->setRequestPending(locked); }

// Called once a frame

void GameScene::update(float seconds) {
  gameLoop(seconds);
  if (!player().isSwitchingShop) {
    if (cleaningController_) cleaningController_->updateFrame(seconds);
    // In spite of its name, getLeftTime() removes the clerks whose contract has ended.
    if (!isVisitingFriend() && !PlayState::current().isNewUser) shopPeople_->getLeftTime();
  }
  constexpr int maxRepliesPerFrame = 5;
  for (int i = 0; i < maxRepliesPerFrame; ++i) QJSsl::pooling();  // handles one reply
  networkLock_->update();
}

/// Loads the shop, or updates it if it is already open.
void GameScene::gameLoop(float seconds) {
  PlayState& playState = PlayState::current();
  // Loading continues even if a pop-up is open. Some pop-ups are hidden behind the loading screen, so the player can
  // close them only when loading is finished.
  if (playState.gameState == loading && std::exchange(isShopRequestDue_, false)) requestShop();
  else if (playState.gameState == loaded && shopOnMap_->preloadSound()) beginPlay();

  if (!playState.isAnyShopInFront()) return;

  if (playState.gameState == playing) {
    // The system may delete the names' textures while the application is in the background.
    if (std::exchange(playState.areClerkNamesLost, false)) GCharacterManager::sharedManager()->CreateClerkName();
    if (!player().isSwitchingShop) gameStageProc(seconds);
  }
  if (playState.isFurnishingShop) return;
  shopPeople_->reorderObjectInShop();
  Balloons::current().arrangeBalloons();
}

void GameScene::requestShop() {
  // The gauge stays full until the reply arrives. After that, it may start again to count the shop's files.
  callIfOpen(&LoadingScreen::initAniLoadingGauge);
  constexpr int fullGauge = 100;
  callIfOpen(&LoadingScreen::UpdateLoadingGauge, fullGauge);
  setGameState(waitingForInit);
  ZupSendDataUser::callGameInit();
}

void GameScene::gameStageProc(float seconds) {
  // screenHistory remembers screens that open again when the screen after them closes. The shop is in front now, so
  // they aren't needed any more.
  if (!PlayState::current().isRequestPending && !ZupSendDataUser::isScreenWaitingForSave()) screenHistory::clear();
  if (!isVisitingFriend()) updateOwnShop(seconds);
  // Updates the time that is left of the cleaning service.
  if (std::exchange(player().secondsSinceCleanerUpdate, 0) > 0) AllCleanDataManager::getInstance()->UpdateAutoTrash();

  constexpr int secondsToNextPasserBy = 10;
  shopPeople_->addPlayerByTimer(seconds);  // brings customers
  if (player().secondsSincePasserBy > secondsToNextPasserBy) {
    player().secondsSincePasserBy = 0;
    shopPeople_->AddPasserByMove();
  }
  GCharacterManager::sharedManager()->updateAniFrame(seconds);
  shopPeople_->characterDelete();  // removes those who have left
  gameUI_->ShowBpOrderState();     // the signs over the cabinets

  if (getGamePopupState() != inFront::shop) return;
  // The details of a new service can wait for a quiet moment, because the level-up window has already mentioned it.
  // GetLevelNewService() returns each service only once.
  if (const int level = NewServiceDataManager::getInstance()->GetLevelNewService(); level > 0)
    prompts_->queuePrompt([level] { playMessages::showNewService(level); });
}

void GameScene::updateOwnShop(float seconds) {
  if (player().hasDayChangedSinceLastCall()) PlayHost::current().onNewDay();
  // Friends who have cared for the furniture appear as photos over it. So their list is requested only now, when the
  // furniture is in the shop.
  if (player().session.userId && !std::exchange(isCareListRequested_, true)) ZupSendDataCare::callHomeCareList();
  constexpr Point goldKeyPosition{200, 100};
  // The server may send the daily gold key when play has already begun, so each frame checks for it. During the
  // tutorial the key doesn't drop, because it would be in the player's way.
  if (!QuestBook::getInstance()->isTutorialRunning() && std::exchange(player().isGoldKeyGiftPending, false))
    EffectManager::dropReward(Reward::goldKey, player().dailyGoldKeys, goldKeyPosition);
  prompts_->PhotoAddCheck();
  prompts_->RecommendCheck();
  WorkInven::getInstance()->work_update(seconds);
  if (!ZupSendDataUser::isScreenWaitingForSave()) {  // a new window would keep the waiting screen from opening
    LevelUpManager::getInstance()->LevelUp_update(seconds);
    QuestBook::getInstance()->quest_update(seconds);
  }
  QuestHud::getInstance()->update();
  QuestGuide::getInstance()->update();
  // Once a day during an event, somebody with a notice walks past the shop.
  if (!player().getIsShowNoticeNPC() && !PlayState::current().isNewUser &&
      !QuestBook::getInstance()->IsTutorialQuest())
    shopPeople_->checkShowNoticeNPC();
}

/// Offers the tap to one object after the other until one accepts it. Objects exactly under the finger come first,
/// and then those that the finger has only just missed.
void GameScene::handleTap(Point point) {
  // A tap on one of these two panels isn't meant for the shop behind it.
  for (const int panelTag : {TrainingBubble::screenState, int{inFront::visitAlarm}})
    if (const Node* panel = childByTag(panelTag); panel && isUnderFinger(*panel, point)) return;
  constexpr float noMargin = 0;
  const bool isMenuClosed = !isHudMenuOpen();
  if (EffectManager::touchEndedWithLocation(point, noMargin)) return;
  // The open list of friends covers the shop.
  if (friendShopPanel_->isFriendStripOpen()) return friendShopPanel_->touchEnded(point);
  if (isMenuClosed && gameSceneTouch_->tapBalloonOrSign(point)) return;
  if (cleaningController_ && cleaningController_->touchCleanEndedWithLocation(point, noMargin)) return;
  if (isMenuClosed && gameSceneTouch_->tapPersonOrFurniture(point)) return;
  if (EffectManager::touchEndedWithLocation(point)) return;
  if (cleaningController_ && cleaningController_->touchCleanEndedWithLocation(point)) return;
  if (isMenuClosed && gameSceneTouch_->tapFloor(point)) return;
  if (PlayState::current().isShopInFront()) gameUI_->touchEnded(point);
  else friendShopPanel_->touchEnded(point);
}
