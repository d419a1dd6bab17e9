#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/ui/Screen.h"
#include "src/ui/help.h"

namespace {

const Screen furnitureAdvice({.state = help::furnitureAdvice, .open = [](const Screen::Arguments& to) {
                                CPannelQuestNpcTalk::openAdvice(to[0], to[1]);
                              }});

}  // namespace
