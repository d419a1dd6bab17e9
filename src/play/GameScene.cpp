#include "src/play/GameScene.h"

#include <utility>

#include "engine/Settings.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Licences.h"
#include "src/net/QJCurl.h"
#include "src/play/Prompts.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupIcon.h"
#include "src/world/dolls/CtextureManager.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// The player hears music and effects until he switches them off.
bool wantsMusic() {
  if (settings::getText("OPTION_BGM").empty()) {
    for (const char* option : {"OPTION_BGM", "OPTION_SOUND_EFFECT"}) settings::setBool(option, true);
    settings::flush();
  }
  return settings::getBool("OPTION_BGM");
}

}  // namespace

GameScene::GameScene() : gameUI_(new GameSceneUI), guests_(new Guests), prompts_(new Prompts) {
  PlayState::current() = {};
  Shop::shown() = {};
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
  QJCurl::isConnected = true;
  touches::addMultiTouch(this);
  addChild(gameUI_, 6, GameSceneUI::sceneTag);
  addChild(new HudFriends, 6, HudFriends::sceneTag);
  addChild(new TrainingBubble, 415, TrainingBubble::sceneTag);
  auto* loading = new LoadingScreen;
  addChild(loading, 435, LoadingScreen::sceneTag);
  loading->showLoadingUI(LoadingScreen::ownShop);
}

void GameScene::initVariable() {
  ClicenseData::getDataOnce();
  CtextureManager::sharedCtextureManager();  // reads its tables before anybody comes
  layerCharacter_ = new Layer;
  getLayerMap()->addChild(layerCharacter_, 30, objectTag);
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->clearShop();
  gameSceneTouch_ = new GameSceneTouch;
  guests_->initCharacter();
  guests_->scheduleStateBalloon();
  isFirstFrameDue_ = true;
  setGameState(loading);
  putInFront(inFront::shop, false);  // whatever message the title still shows goes with it
  player().CreateMentTimer();
  timers::every(0, {this, &GameScene::update});
}

Node* GameScene::getLayerMap() const { return parent() ? parent()->childByTag(mapTag) : nullptr; }

void GameScene::notDrawCharacterAndMap(bool people, bool map) {
  if (layerCharacter_) layerCharacter_->setVisible(people);
  if (Node* layer = getLayerMap()) layer->setVisible(map);
}

void GameScene::showHudFor(int popupState) {
  if (isFirstFrameDue_) return;
  if (cleaning_ && Screen::of(popupState).hud == Screen::everything) cleaning_->showAllCleanUI();
  gameUI_->follow();
}
