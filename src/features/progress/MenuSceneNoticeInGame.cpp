#include "src/features/progress/MenuSceneNoticeInGame.h"

#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/QuestHud.h"
#include "src/ui/PlayStage.h"

MenuSceneNoticeInGame::MenuSceneNoticeInGame() {
  ZupUtility::setGamePopupState(sceneTag, true, true, false);
  open("UI_Resources/noticeUiInGame.xml");
}

void MenuSceneNoticeInGame::BackToGamePlay() {
  NoticePager::BackToGamePlay();
  ZupUtility::setGamePopupState(inFront::shop, true, true, false);
  removeFromParent();
  QuestHud::getInstance()->MenuQuestVisible(true);
  if (GameScene* play = ZupUtility::getGameScene()) play->getGameUI()->SetQuestArrow(true);
}
