#include "src/features/licence/PopupStylebook.h"

#include "src/ui/Screen.h"

void onStartStyleBookPopup(int row) { Screen::popUp(PopupStylebook::create(row), inFront::question); }
