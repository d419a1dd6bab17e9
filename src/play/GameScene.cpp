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
#include "src/play/askLater.h"
#include "src/play/balloons/Balloons.h"
#include "src/play/balloons/ZupSendDataCare.h"
#include "src/play/checkShop.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/HudParts.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/playMessages.h"
#include "src/play/tellPlay.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/play/touch/MapFingers.h"
#include "src/play/touch/isUnder.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/wayBack.h"
#include "src/world/dolls/CtextureManager.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/Shadows.h"

namespace {

/// The player hears music and effects until he switches them off.
bool wantsMusic() {
  if (settings::getText("OPTION_BGM").empty()) {
    for (const char* option : {"OPTION_BGM", "OPTION_SOUND_EFFECT"}) settings::setBool(option, true);
    settings::flush();
  }
  return settings::getBool("OPTION_BGM");
}

/// Before play there is nothing to lock.
class RequestWatcher : public NetworkEvents {
  void setNetworkLock(bool locked) override {
    if (GameScene* play = ZupUtility::getGameScene()) play->setNetworkLock(locked);
  }
  void replyIsUnreadable() override {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  }
  void askLater(void (*ask)()) override { ::askLater(ask); }
  void checkShop() override { ::checkShop(); }
  void lookInto(void (*look)()) override { ::lookInto(look); }
  void askForTotals() override { ZupSendDataUser::askForTotals(); }
  void signedInElsewhere() override { playMessages::endGame("중복 접속 입니다."); }
} watcher;

}  // namespace

GameScene::GameScene()
    : networkLock_(new NetworkLock),
      gameUI_(new GameSceneUI),
      friendShopPanel_(new CPannelFriendShop({this, &GameScene::visitShopOf})),
      guests_(new Guests),
      prompts_(new Prompts),
      shop_(new ShopOnMap(*guests_)) {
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
  QJCurl::isConnected = QJCurl::isAnswering = true;
  addChild(new MapFingers({this, &GameScene::tap}));
  addChild(gameUI_, stageOrder::hud, GameSceneUI::sceneTag);
  addChild(friendShopPanel_, stageOrder::hud);
  addChild(new HudFriends, stageOrder::hud, HudFriends::sceneTag);
  addChild(new TrainingBubble, stageOrder::trainingBubble, TrainingBubble::sceneTag);
  auto* loading = new LoadingScreen;
  addChild(loading, stageOrder::loading, LoadingScreen::sceneTag);
  loading->showLoadingUI(LoadingScreen::ownShop);
}

void GameScene::initVariable() {
  CtextureManager::sharedCtextureManager();  // has tables to read before anybody comes
  layerCharacter_ = new Layer;
  getLayerMap()->addChild(layerCharacter_, mapOrder::objects, objectTag);
  getLayerMap()->addChild(new Shadows, mapOrder::shadows);
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->clearShop();
  gameSceneTouch_ = new GameSceneTouch;
  guests_->initCharacter();
  guests_->scheduleStateBalloon();
  isFirstFrameDue_ = true;
  setGameState(loading);
  putInFront(inFront::shop);  // whatever message the title still shows goes with it
  player().CreateMentTimer();
  timers::every(0, {this, &GameScene::update});
}

Node* GameScene::getLayerMap() const { return parent() ? parent()->childByTag(mapTag) : nullptr; }

void GameScene::notDrawCharacterAndMap(bool people, bool map) {
  if (layerCharacter_) layerCharacter_->setVisible(people);
  for (const int tag : {baseTag, mapTag})
    if (Node* layer = parent() ? parent()->childByTag(tag) : nullptr) layer->setVisible(map);
}

void GameScene::setNetworkLock(bool locked) { networkLock_->set(locked); }

// Once a frame

void GameScene::update(float seconds) {
  gameLoop(seconds);
  if (!player().isSwitchingShop) {
    if (cleaning_) cleaning_->updateFrame(seconds);
    if (!isVisitingFriend() && !PlayState::current().isNewUser) guests_->getLeftTime();
  }
  constexpr int repliesInAFrame = 5;
  for (int i = 0; i < repliesInAFrame; ++i) QJSsl::pooling();
  networkLock_->watch();
}

void GameScene::gameLoop(float seconds) {
  PlayState& now = PlayState::current();
  // Whatever lies over it: a message may have to wait until the loading screen has gone.
  if (now.gameState == loading && std::exchange(isFirstFrameDue_, false)) askForShop();
  else if (now.gameState == loaded && shop_->preloadSound()) beginPlay();

  if (!now.isAnyShopInFront()) return;

  if (now.gameState == playing) {
    if (std::exchange(now.renameClerks, false)) GCharacterManager::sharedManager()->CreateClerkName();
    if (!player().isSwitchingShop) gameStageProc(seconds);
  }
  if (now.isInteriorMode) return;
  guests_->reorderObjectInShop();
  Balloons::current().makeRoom();
}

void GameScene::askForShop() {
  tellScreen(&LoadingScreen::initAniLoadingGauge);
  tellScreen(&LoadingScreen::UpdateLoadingGauge, 100);
  setGameState(waitingForInit);
  ZupSendDataUser::callGameInit();
}

void GameScene::gameStageProc(float seconds) {
  // The screen he was led to never came.
  if (!PlayState::current().isRequestOut && !ZupSendDataUser::isScreenOnItsWay()) wayBack::forget();
  if (!isVisitingFriend()) updateOwnShop(seconds);
  if (std::exchange(player().trashSeconds, 0) > 0) AllCleanDataManager::getInstance()->UpdateAutoTrash();

  constexpr int secondsToNextPasserBy = 10;
  guests_->addPlayerByTimer(seconds);
  if (player().passerBySeconds > secondsToNextPasserBy) {
    player().passerBySeconds = 0;
    guests_->AddPasserByMove();
  }
  GCharacterManager::sharedManager()->updateAniFrame(seconds);
  guests_->characterDelete();
  gameUI_->ShowBpOrderState();

  if (getGamePopupState() != inFront::shop) return;
  // The new level's windows have told of it already.
  if (const int level = NewServiceDataManager::getInstance()->GetLevelNewService(); level > 0)
    prompts_->askInQuiet([level] { playMessages::showNewService(level); });
}

void GameScene::updateOwnShop(float seconds) {
  if (player().hasDayBegun()) PlayHost::current().dayHasBegun();
  // The photos of those who came need furniture to hang over.
  if (player().session.userId && !std::exchange(isCareAskedFor_, true)) ZupSendDataCare::callHomeCareList();
  constexpr Point besideCounters{200, 100};
  // The server may tell when play has begun. It would lie in a new player's way.
  if (!QuestBook::getInstance()->isGuiding() && std::exchange(player().isGoldKeyGiftPending, false))
    EffectManager::addEffectAction(Reward::goldKey, player().goldKeyGift, besideCounters);
  prompts_->PhotoAddCheck();
  prompts_->RecommendCheck();
  WorkInven::getInstance()->work_update(seconds);
  if (!ZupSendDataUser::isScreenOnItsWay()) {  // it would find another in front, and not open
    LevelUpManager::getInstance()->LevelUp_update(seconds);
    QuestBook::getInstance()->quest_update(seconds);
  }
  QuestHud::getInstance()->update();
  QuestGuide::getInstance()->follow();
  if (!player().getIsShowNoticeNPC() && !PlayState::current().isNewUser &&
      !QuestBook::getInstance()->IsTutorialQuest())
    guests_->checkShowNoticeNPC();
}

/// Whoever takes it first: what lies under the finger, as it is drawn, goes before what the finger has just missed.
void GameScene::tap(Point point) {
  for (const int panel : {TrainingBubble::sceneTag, int{inFront::visitAlarm}})  // they hide what is behind them
    if (const Node* shown = childByTag(panel); shown && isUnder(*shown, point)) return;
  constexpr float exactly = 0;
  const bool isClear = !isHudOpen();
  if (EffectManager::touchEndedWithLocation(point, exactly)) return;
  if (friendShopPanel_->isStripOpen()) return friendShopPanel_->touchEnded(point);  // it lies over the shop
  if (isClear && gameSceneTouch_->tapBalloon(point)) return;
  if (cleaning_ && cleaning_->touchCleanEndedWithLocation(point, exactly)) return;
  if (isClear && gameSceneTouch_->tapThing(point)) return;
  if (EffectManager::touchEndedWithLocation(point)) return;
  if (cleaning_ && cleaning_->touchCleanEndedWithLocation(point)) return;
  if (isClear && gameSceneTouch_->tapFloor(point)) return;
  if (isShopInFront()) gameUI_->touchEnded(point);
  else friendShopPanel_->touchEnded(point);
}
