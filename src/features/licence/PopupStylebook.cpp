#include "src/features/licence/PopupStylebook.h"

#include "src/ui/Screen.h"

namespace {

const Screen work({.state = inFront::clerkWork,
                   .open = [](const Screen::Arguments& to) { onStartStyleBookPopup(to[0]); }});

}  // namespace

void onStartStyleBookPopup(int row) { Screen::popUp(PopupStylebook::create(row), inFront::question); }
