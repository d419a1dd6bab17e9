#include "src/features/progress/MenuSceneNoticeInGame.h"

#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"

namespace {

const Screen noticesScreen({.state = inFront::notices, .opensFrom = Screen::ownShop, .open = [](auto&) {
                              PlayStage* play = PlayStage::current();
                              if (play && Screen::canOpen(inFront::notices))
                                play->addChild(new MenuSceneNoticeInGame, stageOrder::screens, inFront::notices);
                            }});

}  // namespace

MenuSceneNoticeInGame::MenuSceneNoticeInGame() {
  ZupUtility::setGamePopupState(inFront::notices);
  showNotices("UI_Resources/noticeUiInGame.xml");
}
