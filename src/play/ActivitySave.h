#pragma once

/// What the player earns: small gains are gathered, and saved together. Some screens open only after that
/// (Screen::open).
namespace ZupSendDataUser {

/// Something was earned. `saveNow` doesn't wait for more.
void callSaveActivityArray(int gold, int experience, int beautyProducts, int hearts, bool saveNow);
/// Saves what was earned, unless a save is on its way.
void callSaveActivityToServer();
/// The same, whether there is anything to save or not: its answer alone tells all totals, hearts among them.
void askForTotals();
/// Whether a screen waits for a save. Another one isn't opened then.
bool isScreenOnItsWay();
/// Before the player leaves for the title, where nobody hears the answer.
void saveForTheLastTime();
/// The phone may end the game from here on without a word. Or he plays on with another device, whose saves make
/// unreadable what waits on this one.
void saveInTime();
/// Whether anything is stored that was not saved. Repairs the store.
bool callSaveDataValueZore();

}  // namespace ZupSendDataUser
