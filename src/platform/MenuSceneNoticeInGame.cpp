#include "src/platform/MenuSceneNoticeInGame.h"

#include "src/data/QuestBook.h"
#include "src/play/GameScene.h"
#include "src/play/GameSceneUI.h"

MenuSceneNoticeInGame::MenuSceneNoticeInGame() {
  ZupUtility::setGamePopupState(sceneTag, true, true, false);
  open("UI_Resources/noticeUiInGame.xml");
}

void MenuSceneNoticeInGame::BackToGamePlay() {
  NoticePager::BackToGamePlay();
  ZupUtility::setGamePopupState(1, true, true, false);
  removeFromParent();
  QuestBook::getInstance()->MenuQuestVisible(true);
  if (GameScene* play = ZupUtility::getGameScene()) play->getGameUI()->SetQuestArrow(true);
}
