#pragma once

#include "src/ui/Screen.h"

/// What the player earns: small gains are gathered, and saved together.
namespace ZupSendDataUser {

/// Something was earned. `saveNow` doesn't wait for more.
void callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow);
/// Saves what was earned and opens the screen when that is done, at once when there is nothing to save. While a save
/// is on its way it waits for that; of several screens the last one opens.
void callSaveActivityToServer(tActivityNextMenuType menu = {}, int a = 0, int b = 0, int c = 0, int d = 0);
/// Whether anything is stored that was not saved. Repairs the store.
bool callSaveDataValueZore();

}  // namespace ZupSendDataUser
