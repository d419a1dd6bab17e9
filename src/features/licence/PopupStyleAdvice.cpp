#include "src/features/licence/PopupStyleAdvice.h"

#include "src/ui/Screen.h"

namespace {

const Screen advice({.state = inFront::styleAdvice,
                     .open = [](const Screen::Arguments& to) { onStartStyleAdvice(to[0], to[1]); }});

}  // namespace

void onStartStyleAdvice(int guest, int sex) { Screen::popUp(PopupStyleAdvice::create(guest, sex), inFront::message); }
