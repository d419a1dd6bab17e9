#include "engine/Timers.h"
#include "src/app/NotBuilt.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

void GameScene::schedulePlayerInfo() { timers::every(3, {this, &GameScene::RunPlayerInfo}); }

void GameScene::unschedulePlayerInfo() { timers::stop({this, &GameScene::RunPlayerInfo}); }

void GameScene::RunPlayerInfo() { notBuilt("GameScene::RunPlayerInfo"); }

void GameScene::TimerTickXP() {
  if (!keepsHudOpen()) gameUI_->hideXPGaugeUI();
}

void GameScene::TimerTickPopul() {
  if (!keepsHudOpen()) gameUI_->hidePopulGaugeUI();
}

void GameScene::TimerTickUI() {
  if (!keepsHudOpen()) gameUI_->hideSubUI();
}

void GameScene::PhotoAddCheck() { notBuilt("GameScene::PhotoAddCheck"); }

void GameScene::RecommendCheck() { notBuilt("GameScene::RecommendCheck"); }

void GameScene::SavePhotoState() { notBuilt("GameScene::SavePhotoState"); }

void GameScene::setEventSystemAlert(const std::string&, const std::string&, const std::string&, int) {
  notBuilt("GameScene::setEventSystemAlert");
}

void GameScene::alertView(int) { notBuilt("GameScene::alertView"); }

void GameScene::createRandomViralPoint(const std::vector<int64_t>&, int) {
  notBuilt("GameScene::createRandomViralPoint");
}

void GameScene::getOneTimeMtrlInfo() { notBuilt("GameScene::getOneTimeMtrlInfo"); }
