#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/ui/Screen.h"

namespace {

const Screen furnitureAdvice({.state = inFront::furnitureAdvice, .open = [](const Screen::Arguments& to) {
                                CPannelQuestNpcTalk::openAdvice(to[0], to[1]);
                              }});

}  // namespace
