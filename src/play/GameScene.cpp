#include "src/play/GameScene.h"

#include <utility>

#include "src/app/NotBuilt.h"
#include "src/play/CleaningController.h"
#include "src/play/GameSceneTouch.h"
#include "src/play/GameSceneUI.h"
#include "src/world/GameSceneDeco.h"

GameScene::GameScene() : m_gameUI(new GameSceneUI) {}

GameScene::~GameScene() = default;

GameScene* GameScene::node() { return new GameScene; }

void GameScene::setGamePopupState(int state, bool updateHud, bool applyHud, bool /*extra*/) {
  if (state != m_gamePopupState) m_oldPopupState = std::exchange(m_gamePopupState, state);
  if (updateHud && applyHud) showHudFor(state);
}

Node* GameScene::getLayerMap() const { return parent() ? parent()->childByTag(mapTag) : nullptr; }

void GameScene::initVariable() { notBuilt("GameScene::initVariable"); }

void GameScene::onStartLicenses(int, bool, int) { notBuilt("GameScene::onStartLicenses"); }

void GameScene::onStartBeautyMagazine(int) { notBuilt("GameScene::onStartBeautyMagazine"); }

void GameScene::onStartBeautyMagazineSet(int) { notBuilt("GameScene::onStartBeautyMagazineSet"); }

void GameScene::onStartEmployee() { notBuilt("GameScene::onStartEmployee"); }

void GameScene::onStartMetetial() { notBuilt("GameScene::onStartMetetial"); }

void GameScene::onStartOption() { notBuilt("GameScene::onStartOption"); }

void GameScene::onStartHelp() { notBuilt("GameScene::onStartHelp"); }

void GameScene::onStartDecoShop(int) { notBuilt("GameScene::onStartDecoShop"); }

void GameScene::onStartBeautyProducts(int, int, int, int) { notBuilt("GameScene::onStartBeautyProducts"); }

void GameScene::onStartStyleBook(int, int, int) { notBuilt("GameScene::onStartStyleBook"); }

void GameScene::onStartGiveGift() { notBuilt("GameScene::onStartGiveGift"); }

void GameScene::onStartTrainingScene(int, int) { notBuilt("GameScene::onStartTrainingScene"); }

void GameScene::onStartCollect(int) { notBuilt("GameScene::onStartCollect"); }

void GameScene::onStartShopClass(bool) { notBuilt("GameScene::onStartShopClass"); }

void GameScene::onStartAddCashGold(int) { notBuilt("GameScene::onStartAddCashGold"); }

void GameScene::onStartDailyPopup() { notBuilt("GameScene::onStartDailyPopup"); }

void GameScene::onStartReviewPromotion() { notBuilt("GameScene::onStartReviewPromotion"); }

void GameScene::onStartMysteryShop() { notBuilt("GameScene::onStartMysteryShop"); }

void GameScene::onStartDailySale() { notBuilt("GameScene::onStartDailySale"); }

void GameScene::onStartMonthSale(int) { notBuilt("GameScene::onStartMonthSale"); }

void GameScene::onStartCashShop() { notBuilt("GameScene::onStartCashShop"); }

void GameScene::onStartStyleBookPopup(int) { notBuilt("GameScene::onStartStyleBookPopup"); }

void GameScene::onStartStyleAdvice(int, int) { notBuilt("GameScene::onStartStyleAdvice"); }

void GameScene::onStartPopupReJoinUser() { notBuilt("GameScene::onStartPopupReJoinUser"); }

void GameScene::onStartPopupNoJoinTime() { notBuilt("GameScene::onStartPopupNoJoinTime"); }

void GameScene::setNetworkLock(bool) { notBuilt("GameScene::setNetworkLock"); }

void GameScene::notDrawCharacterAndMap(bool, bool) { notBuilt("GameScene::notDrawCharacterAndMap"); }

void GameScene::allUserCreate(bool, int) { notBuilt("GameScene::allUserCreate"); }

void GameScene::processForAllClerkCreate() { notBuilt("GameScene::processForAllClerkCreate"); }

void GameScene::addPlayersInShop() { notBuilt("GameScene::addPlayersInShop"); }

void GameScene::processForVisitingFriend() { notBuilt("GameScene::processForVisitingFriend"); }

void GameScene::visitFriendShopWithSiteID() { notBuilt("GameScene::visitFriendShopWithSiteID"); }

void GameScene::BackToMenuScene() { notBuilt("GameScene::BackToMenuScene"); }

void GameScene::BackToMenuSceneLogin() { notBuilt("GameScene::BackToMenuSceneLogin"); }

void GameScene::releaseDeco() { notBuilt("GameScene::releaseDeco"); }

void GameScene::startCleaning() { notBuilt("GameScene::startCleaning"); }

void GameScene::finishCleaning() { notBuilt("GameScene::finishCleaning"); }

void GameScene::scheduleStateBalloon() { notBuilt("GameScene::scheduleStateBalloon"); }

void GameScene::unscheduleStateBalloon() { notBuilt("GameScene::unscheduleStateBalloon"); }

void GameScene::schedulePlayerInfo() { notBuilt("GameScene::schedulePlayerInfo"); }

void GameScene::unschedulePlayerInfo() { notBuilt("GameScene::unschedulePlayerInfo"); }

void GameScene::createRandomViralPoint(const std::vector<int64_t>&, int) {
  notBuilt("GameScene::createRandomViralPoint");
}

void GameScene::setEventSystemAlert(const std::string&, const std::string&, const std::string&, int) {
  notBuilt("GameScene::setEventSystemAlert");
}

void GameScene::alertView(int) { notBuilt("GameScene::alertView"); }

void GameScene::SavePhotoState() { notBuilt("GameScene::SavePhotoState"); }

void GameScene::getOneTimeMtrlInfo() { notBuilt("GameScene::getOneTimeMtrlInfo"); }

void GameScene::downloadCompleteLoadResource() { notBuilt("GameScene::downloadCompleteLoadResource"); }

void GameScene::downloadCompleteLoadResourceNewUser() { notBuilt("GameScene::downloadCompleteLoadResourceNewUser"); }

void GameScene::initAfterDBLoad() { notBuilt("GameScene::initAfterDBLoad"); }

void GameScene::showHudFor(int) { notBuilt("GameScene::showHudFor"); }

void GameScene::visitShopOf(int64_t) { notBuilt("GameScene::visitShopOf"); }
