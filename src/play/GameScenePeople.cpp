#include "engine/Timers.h"
#include "src/app/NotBuilt.h"
#include "src/play/GameScene.h"

void GameScene::scheduleStateBalloon() { timers::every(2, {this, &GameScene::DeleteStateBalloon}); }

void GameScene::unscheduleStateBalloon() { timers::stop({this, &GameScene::DeleteStateBalloon}); }

void GameScene::DeleteStateBalloon() { notBuilt("GameScene::DeleteStateBalloon"); }

void GameScene::initCharacter() { notBuilt("GameScene::initCharacter"); }

void GameScene::allUserCreate(bool, int) { notBuilt("GameScene::allUserCreate"); }

void GameScene::processForAllClerkCreate() { notBuilt("GameScene::processForAllClerkCreate"); }

void GameScene::addPlayersInShop() { notBuilt("GameScene::addPlayersInShop"); }

void GameScene::addPlayerByTimer() { notBuilt("GameScene::addPlayerByTimer"); }

void GameScene::checkShowNoticeNPC() { notBuilt("GameScene::checkShowNoticeNPC"); }

void GameScene::AddPasserByMove() { notBuilt("GameScene::AddPasserByMove"); }

void GameScene::getLeftTime() { notBuilt("GameScene::getLeftTime"); }

void GameScene::characterDelete() { notBuilt("GameScene::characterDelete"); }

void GameScene::deleteAllPlayer() { notBuilt("GameScene::deleteAllPlayer"); }

void GameScene::reorderObjectInShop() { notBuilt("GameScene::reorderObjectInShop"); }
