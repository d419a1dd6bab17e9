#include "src/features/progress/MenuSceneNoticeInGame.h"

#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"

namespace {

const Screen notices({.state = inFront::notices, .from = Screen::shop, .open = [](auto&) {
                        PlayStage* play = PlayStage::current();
                        if (play && Screen::canOpen(inFront::notices))
                          play->addChild(new MenuSceneNoticeInGame, stageOrder::screens, inFront::notices);
                      }});

}  // namespace

MenuSceneNoticeInGame::MenuSceneNoticeInGame() {
  ZupUtility::setGamePopupState(inFront::notices);
  open("UI_Resources/noticeUiInGame.xml");
}
