#include "src/features/licence/UIStyleBook.h"

#include "src/data/ZupGameData.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"

namespace {

const Screen styleBook({.state = inFront::styleBook,
                        .coversShop = true,
                        .holdsMenu = true,
                        .afterSave = tActivityNextMenuType::styleBook,
                        .open = [](const Screen::Arguments& to) { onStartStyleBook(to[0], to[1], to[2]); }});

}  // namespace

void onStartStyleBook(int clerk, int job, int row) {
  if (!Screen::show<UIStyleBook>(clerk, job, row)) return;
  player().isStyleBookClosed = false;
  QuestGuide::getInstance()->HideArrowPositon();
  QuestGuide::getInstance()->SetArrowPosition();
}
