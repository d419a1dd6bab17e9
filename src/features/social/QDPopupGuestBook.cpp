#include "src/features/social/QDPopupGuestBook.h"

#include "src/ui/Screen.h"

namespace {

const Screen book({.state = inFront::guestBook, .holdsMenu = true, .hud = Screen::asBefore});
const Screen writing({.state = inFront::guestBookEntry, .holdsMenu = true, .hud = Screen::asBefore});
const Screen deletion({.state = inFront::guestBookDeletion, .holdsMenu = true, .hud = Screen::asBefore});
const Screen friendship({.state = inFront::guestBookFriend, .holdsMenu = true, .hud = Screen::asBefore});

}  // namespace
