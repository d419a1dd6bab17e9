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

/// Tells the play scene about requests and replies. Before play starts, there is no scene whose touches could be
/// locked.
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
  addChild(prompts_, 0, Prompts::screenState);  // the tag by which callIfOpen() finds the node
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

/// Prepares the map and the people, and starts the frame loop.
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
  setFrontState(inFront::shop);  // pop-ups of the title don't matter: they disappear with it
  player().CreateMentTimer();    // the people in the shop are silent at first
  timers::callEvery(timers::eachFrame, {this, &GameScene::update});
}

Node* GameScene::getLayerMap() const { return parent() ? parent()->childByTag(mapLayerTag) : nullptr; }

/// Shows the people and the map if the values are true, and hides them otherwise.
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
    // getLeftTime() removes clerks who were hired for a limited time, when that time is over.
    if (!isVisitingFriend() && !PlayState::current().isNewUser) shopPeople_->getLeftTime();
  }
  constexpr int repliesInAFrame = 5;
  for (int i = 0; i < repliesInAFrame; ++i) QJSsl::pooling();  // handles one reply
  networkLock_->update();
}

/// Loads the shop, or lets its people live if it is already open.
void GameScene::gameLoop(float seconds) {
  PlayState& playState = PlayState::current();
  // Loading continues even if a pop-up is open, because some pop-ups are hidden behind the loading screen: the player
  // can answer them only when loading is finished.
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
  callIfOpen(&LoadingScreen::initAniLoadingGauge);
  constexpr int fullGauge = 100;
  callIfOpen(&LoadingScreen::UpdateLoadingGauge, fullGauge);
  setGameState(waitingForInit);
  ZupSendDataUser::callGameInit();
}

/// Updates the people, the rewards and the quests while a shop is open.
void GameScene::gameStageProc(float seconds) {
  // Here no screen is open or about to open. So if a screen was closed to make room for another one that then didn't
  // open, it needn't come back.
  if (!PlayState::current().isRequestPending && !ZupSendDataUser::isScreenWaitingForSave()) screenHistory::clear();
  if (!isVisitingFriend()) updateOwnShop(seconds);
  // Updates how long the hired cleaner still works for the player.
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
  // This can wait for a quiet moment, because the level-up windows have already mentioned the new service.
  if (const int level = NewServiceDataManager::getInstance()->GetLevelNewService(); level > 0)
    prompts_->queuePrompt([level] { playMessages::showNewService(level); });
}

void GameScene::updateOwnShop(float seconds) {
  if (player().hasDayChanged()) PlayHost::current().onNewDay();
  // Friends who have cared for the shop appear as photos over its furniture. So they are requested only now, when the
  // furniture is there.
  if (player().session.userId && !std::exchange(isCareListRequested_, true)) ZupSendDataCare::callHomeCareList();
  constexpr Point goldKeyPosition{200, 100};
  // The daily gold key drops here because the server may send it after play has begun. During the tutorial it has to
  // wait, because it would be in the player's way.
  if (!QuestBook::getInstance()->isTutorialRunning() && std::exchange(player().isGoldKeyGiftPending, false))
    EffectManager::addEffectAction(Reward::goldKey, player().goldKeyGift, goldKeyPosition);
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
/// from front to back, and then those that the finger has only just missed.
void GameScene::handleTap(Point point) {
  // A tap on these panels isn't meant for the shop behind them.
  for (const int panelTag : {TrainingBubble::screenState, int{inFront::visitAlarm}})
    if (const Node* panel = childByTag(panelTag); panel && isUnderFinger(*panel, point)) return;
  constexpr float noMargin = 0;
  const bool isMenuClosed = !isHudMenuOpen();
  if (EffectManager::touchEndedWithLocation(point, noMargin)) return;
  if (friendShopPanel_->isFriendStripOpen()) return friendShopPanel_->touchEnded(point);  // the strip covers the shop
  if (isMenuClosed && gameSceneTouch_->tapBalloon(point)) return;
  if (cleaningController_ && cleaningController_->touchCleanEndedWithLocation(point, noMargin)) return;
  if (isMenuClosed && gameSceneTouch_->tapPersonOrFurniture(point)) return;
  if (EffectManager::touchEndedWithLocation(point)) return;
  if (cleaningController_ && cleaningController_->touchCleanEndedWithLocation(point)) return;
  if (isMenuClosed && gameSceneTouch_->tapFloor(point)) return;
  if (PlayState::current().isShopInFront()) gameUI_->touchEnded(point);
  else friendShopPanel_->touchEnded(point);
}
