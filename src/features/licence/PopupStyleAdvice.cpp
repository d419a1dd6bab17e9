#include "src/features/licence/PopupStyleAdvice.h"

#include "src/ui/Screen.h"

void onStartStyleAdvice(int guest, int sex) { Screen::popUp(PopupStyleAdvice::create(guest, sex), inFront::message); }
