#include "src/features/staff/PopupCreateNickname.h"

#include "src/ui/Screen.h"

namespace {

const Screen newCharacter({.state = inFront::newCharacter, .coversShop = true, .holdsMenu = true});

}  // namespace
