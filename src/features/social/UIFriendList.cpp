#include "src/features/social/UIFriendList.h"

#include "src/ui/Screen.h"

namespace {

const Screen list({.state = inFront::friendList, .hud = Screen::shopBar});

}  // namespace
