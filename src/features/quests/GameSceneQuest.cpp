#include "src/features/quests/GameSceneQuest.h"

#include "src/features/quests/QuestWindows.h"
#include "src/ui/Screen.h"

namespace {

const Screen quest({.state = inFront::quest,
                    .afterSave = tActivityNextMenuType::questMenu,
                    .open = [](const Screen::Arguments& to) {
                      QuestWindows::getInstance()->OpenQuestIconMenu(to[0]);
                    }});

}  // namespace
