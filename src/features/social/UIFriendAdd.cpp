#include "src/features/social/UIFriendAdd.h"

#include "src/data/ZupSoundManager.h"
#include "src/ui/Screen.h"

namespace {

const Screen search({.state = inFront::friendSearch,
                     .coversShop = true,
                     .afterSave = tActivityNextMenuType::friendAdd,
                     .open = [](const Screen::Arguments& to) {
                       Screen::show<UIFriendAdd>(to[0]);
                       ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
                     }});
const Screen rewards({.state = inFront::friendRewards, .hud = Screen::asBefore});
const Screen ranking({.state = inFront::ranking, .coversShop = true});

}  // namespace
