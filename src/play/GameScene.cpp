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
#include "src/play/touch/isUnder.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/screenHistory.h"
#include "src/world/dolls/CtextureManager.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/Shadows.h"

namespace {

/// Whether music is switched on. At the very first start, this switches on music and sound effects.
bool wantsMusic() {
  if (settings::getText("OPTION_BGM").empty()) {
    for (const char* option : {"OPTION_BGM", "OPTION_SOUND_EFFECT"}) settings::setBool(option, true);
    settings::flush();
  }
  return settings::getBool("OPTION_BGM");
}

/// Reacts to the game's requests and replies. Before play starts there are no touches to lock.
class RequestWatcher : public NetworkEvents {
  void setNetworkLock(bool locked) override {
    if (GameScene* play = ZupUtility::getGameScene()) play->setNetworkLock(locked);
  }
  void onUnreadableReply() override {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  }
  void retryLater(void (*sendRequest)()) override { ::retryLater(sendRequest); }
  void resyncShop() override { ::resyncShop(); }
  void resyncData(void (*requestData)()) override { ::resyncData(requestData); }
  void requestTotals() override { ZupSendDataUser::requestTotals(); }
  void onSignedInElsewhere() override { playMessages::showFinalMessage("중복 접속 입니다."); }
} watcher;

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
  addChild(prompts_, 0, Prompts::sceneTag);
}

GameScene* ZupUtility::getGameScene() { return dynamic_cast<GameScene*>(PlayStage::current()); }

GameScene::~GameScene() = default;

GameScene* GameScene::node() {
  auto* play = new GameScene;
  play->init();
  return play;
}

void GameScene::init() {
  if (wantsMusic()) ZupSoundManager::sharedData()->PlaySoundBGM_Idx(0, true);
  if (!player().areRulesLoaded) ZupRuleData::sharedData()->initData();
  QJCurl::isConnected = QJCurl::isServerAnswering = true;
  addChild(new MapGestures({this, &GameScene::handleTap}));
  addChild(gameUI_, stageOrder::hud, GameSceneUI::sceneTag);
  addChild(friendShopPanel_, stageOrder::hud);
  addChild(new HudFriends, stageOrder::hud, HudFriends::sceneTag);
  addChild(new TrainingBubble, stageOrder::trainingBubble, TrainingBubble::sceneTag);
  auto* loading = new LoadingScreen;
  addChild(loading, stageOrder::loading, LoadingScreen::sceneTag);
  loading->showLoadingUI(LoadingScreen::ownShop);
}

void GameScene::initVariable() {
  CtextureManager::sharedCtextureManager();  // reads its tables now, before the first person appears
  layerCharacter_ = new Layer;
  getLayerMap()->addChild(layerCharacter_, mapOrder::objects, objectTag);
  getLayerMap()->addChild(new Shadows, mapOrder::shadows);
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->clearShop();
  gameSceneTouch_ = new GameSceneTouch;
  shopPeople_->initCharacter();
  shopPeople_->scheduleStateBalloon();
  isFirstFrameDue_ = true;
  setGameState(loading);
  setFrontState(inFront::shop);  // pop-ups of the title don't matter: they disappear with it
  player().CreateMentTimer();
  timers::every(0, {this, &GameScene::update});
}

Node* GameScene::getLayerMap() const { return parent() ? parent()->childByTag(mapTag) : nullptr; }

void GameScene::notDrawCharacterAndMap(bool people, bool map) {
  if (layerCharacter_) layerCharacter_->setVisible(people);
  for (const int tag : {baseTag, mapTag})
    if (Node* layer = parent() ? parent()->childByTag(tag) : nullptr) layer->setVisible(map);
}

void GameScene::setNetworkLock(bool locked) { networkLock_->setRequestPending(locked); }

// Called once a frame

void GameScene::update(float seconds) {
  gameLoop(seconds);
  if (!player().isSwitchingShop) {
    if (cleaning_) cleaning_->updateFrame(seconds);
    if (!isVisitingFriend() && !PlayState::current().isNewUser) shopPeople_->getLeftTime();
  }
  constexpr int repliesInAFrame = 5;
  for (int i = 0; i < repliesInAFrame; ++i) QJSsl::pooling();
  networkLock_->update();
}

void GameScene::gameLoop(float seconds) {
  PlayState& now = PlayState::current();
  // Loading continues even if a pop-up is open, because it may have to wait until the loading screen has gone.
  if (now.gameState == loading && std::exchange(isFirstFrameDue_, false)) requestShop();
  else if (now.gameState == loaded && shopOnMap_->preloadSound()) beginPlay();

  if (!now.isAnyShopInFront()) return;

  if (now.gameState == playing) {
    if (std::exchange(now.areClerkNamesLost, false)) GCharacterManager::sharedManager()->CreateClerkName();
    if (!player().isSwitchingShop) gameStageProc(seconds);
  }
  if (now.isInteriorMode) return;
  shopPeople_->reorderObjectInShop();
  Balloons::current().arrangeBalloons();
}

void GameScene::requestShop() {
  callIfOpen(&LoadingScreen::initAniLoadingGauge);
  callIfOpen(&LoadingScreen::UpdateLoadingGauge, 100);
  setGameState(waitingForInit);
  ZupSendDataUser::callGameInit();
}

void GameScene::gameStageProc(float seconds) {
  // Forgets the way back from a screen that was requested but hasn't opened, because it won't open any more.
  if (!PlayState::current().isRequestPending && !ZupSendDataUser::isScreenWaitingForSave()) screenHistory::clear();
  if (!isVisitingFriend()) updateOwnShop(seconds);
  if (std::exchange(player().secondsSinceCleanerUpdate, 0) > 0) AllCleanDataManager::getInstance()->UpdateAutoTrash();

  constexpr int secondsToNextPasserBy = 10;
  shopPeople_->addPlayerByTimer(seconds);
  if (player().secondsSincePasserBy > secondsToNextPasserBy) {
    player().secondsSincePasserBy = 0;
    shopPeople_->AddPasserByMove();
  }
  GCharacterManager::sharedManager()->updateAniFrame(seconds);
  shopPeople_->characterDelete();
  gameUI_->ShowBpOrderState();

  if (getGamePopupState() != inFront::shop) return;
  // This can wait for a quiet moment, because the level-up windows have already mentioned the new service.
  if (const int level = NewServiceDataManager::getInstance()->GetLevelNewService(); level > 0)
    prompts_->queuePrompt([level] { playMessages::showNewService(level); });
}

void GameScene::updateOwnShop(float seconds) {
  if (player().hasDayChanged()) PlayHost::current().onNewDay();
  // Photos of friends who cared for the shop hang over its furniture, so they are requested when it is there.
  if (player().session.userId && !std::exchange(isCareListRequested_, true)) ZupSendDataCare::callHomeCareList();
  constexpr Point besideCounters{200, 100};
  // The server may send the gold key after play has begun. During the tutorial it would be in the player's way.
  if (!QuestBook::getInstance()->isTutorialRunning() && std::exchange(player().isGoldKeyGiftPending, false))
    EffectManager::addEffectAction(Reward::goldKey, player().goldKeyGift, besideCounters);
  prompts_->PhotoAddCheck();
  prompts_->RecommendCheck();
  WorkInven::getInstance()->work_update(seconds);
  if (!ZupSendDataUser::isScreenWaitingForSave()) {  // a new window would keep the waiting screen from opening
    LevelUpManager::getInstance()->LevelUp_update(seconds);
    QuestBook::getInstance()->quest_update(seconds);
  }
  QuestHud::getInstance()->update();
  QuestGuide::getInstance()->update();
  if (!player().getIsShowNoticeNPC() && !PlayState::current().isNewUser &&
      !QuestBook::getInstance()->IsTutorialQuest())
    shopPeople_->checkShowNoticeNPC();
}

/// Offers the tap to one object after the other until one accepts it. Objects exactly under the finger come first,
/// from front to back, and then those that the finger has only just missed.
void GameScene::handleTap(Point point) {
  // A tap on these panels isn't meant for the shop behind them.
  for (const int panel : {TrainingBubble::sceneTag, int{inFront::visitAlarm}})
    if (const Node* shown = childByTag(panel); shown && isUnder(*shown, point)) return;
  constexpr float noMargin = 0;
  const bool isMenuClosed = !isHudMenuOpen();
  if (EffectManager::touchEndedWithLocation(point, noMargin)) return;
  if (friendShopPanel_->isStripOpen()) return friendShopPanel_->touchEnded(point);  // the strip covers the shop
  if (isMenuClosed && gameSceneTouch_->tapBalloon(point)) return;
  if (cleaning_ && cleaning_->touchCleanEndedWithLocation(point, noMargin)) return;
  if (isMenuClosed && gameSceneTouch_->tapThing(point)) return;
  if (EffectManager::touchEndedWithLocation(point)) return;
  if (cleaning_ && cleaning_->touchCleanEndedWithLocation(point)) return;
  if (isMenuClosed && gameSceneTouch_->tapFloor(point)) return;
  if (PlayState::current().isShopInFront()) gameUI_->touchEnded(point);
  else friendShopPanel_->touchEnded(point);
}
