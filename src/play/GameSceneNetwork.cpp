#include "engine/Clock.h"
#include "engine/Timers.h"
#include "src/data/ZupGameData.h"
#include "src/net/QJCurl.h"
#include "src/play/GameScene.h"
#include "src/ui/PopupManager.h"
#include "src/ui/cZupIcon.h"

void GameScene::setNetworkLock(bool locked) {
  if (ZupGameData::sharedData()->isResuming) {
    PlayState::current().isNetworkLocked = locked;
    return;
  }
  m_isLockWanted = locked;
  if (!locked) m_lockStart = gameClock::now();  // what is still out has its full time from here
  // A reply that comes at once shows no mark.
  timers::once(0.1f, {this, &GameScene::initLoadingAniDraw});
}

void GameScene::initLoadingAniDraw() {
  if (m_lostPopupShown) return;
  if (m_isLockWanted && !m_lockMark) {
    m_lockMark = new cZupIcon;
    m_lockMark->initLoadingAni({size().width / 2, size().height / 2});
    addChild(m_lockMark, 415);
    m_lockStart = gameClock::now();
  } else if (!m_isLockWanted && m_lockMark) {
    removeChild(m_lockMark);
    m_lockMark = nullptr;
  }
  PlayState::current().isNetworkLocked = m_isLockWanted;
}

void GameScene::watchNetwork() {
  constexpr double patience = 150;
  if (m_lostPopupShown) return;
  const bool isLate = m_lockMark && gameClock::now() - m_lockStart > patience;
  if (!isLate && QJCurl::isConnected) return;
  m_lostPopupShown = true;  // either message ends the game
  PopupManager::sharedManager()->pushPopupOneButton(isLate ? PopupManager::networkTrouble
                                                           : PopupManager::disconnected);
}
