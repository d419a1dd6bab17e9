#include "src/features/quests/GameSceneQuest.h"

#include "src/data/quests/QuestBook.h"
#include "src/ui/Screen.h"

namespace {

const Screen quest({.state = inFront::quest,
                    .afterSave = tActivityNextMenuType::questMenu,
                    .open = [](const Screen::Arguments& to) { QuestBook::getInstance()->OpenQuestIconMenu(to[0]); }});

}  // namespace
