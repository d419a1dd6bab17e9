#include "src/features/progress/MenuSceneNoticeInGame.h"

#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/tellPlay.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"

namespace {

const Screen notices({.state = inFront::notices, .open = [](auto&) { onStartNotices(); }});

}  // namespace

void onStartNotices() {
  constexpr int overHud = 3000;
  if (PlayStage* play = PlayStage::current()) play->addChild(new MenuSceneNoticeInGame, overHud, inFront::notices);
}

MenuSceneNoticeInGame::MenuSceneNoticeInGame() {
  ZupUtility::setGamePopupState(inFront::notices, true, true, false);
  open("UI_Resources/noticeUiInGame.xml");
}

void MenuSceneNoticeInGame::BackToGamePlay() {
  returnToShop();
  QuestHud::getInstance()->MenuQuestVisible(true);
  tellHud(&GameSceneUI::SetQuestArrow, true);
}
