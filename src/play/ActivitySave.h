#pragma once

#include "src/ui/Screen.h"

/// What the player earns: small gains are gathered, and saved together.
namespace ZupSendDataUser {

/// Something was earned. `saveNow` doesn't wait for more.
void callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow);
/// Saves what was earned and opens the screen when that is done, at once when there is nothing to save. While a save
/// is on its way it waits for that.
void callSaveActivityToServer(tActivityNextMenuType menu = {}, int a = 0, int b = 0, int c = 0, int d = 0);
/// Whether a screen waits for a save. Another one isn't opened then.
bool isScreenOnItsWay();
/// Before the player leaves for the title, where nobody hears the answer.
void saveForTheLastTime();
/// Whether anything is stored that was not saved. Repairs the store.
bool callSaveDataValueZore();

}  // namespace ZupSendDataUser
