#pragma once

#include "src/data/ZupSendDataUser.h"

/// Opens the screen that a save was asked for on the way to.
void openAfterSave(tActivityNextMenuType menu, int a, int b, int c, int d);
