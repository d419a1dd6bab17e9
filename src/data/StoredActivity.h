#pragma once

#include <string>

#include "src/data/ZupGameData.h"

// These functions store in the settings what the player has earned since the last save, so that it isn't lost when
// the game ends, even if somebody else plays on this device next. The amounts are encrypted with a key from the
// server. Check values show whether they were changed from outside.

/// Returns the encrypted text as Base64, with a line feed at the end.
std::string encryptString(const std::string& text);
/// Returns the text with a zero byte at its end, so read it as a C string. If it is damaged or was encrypted with
/// another key, returns an empty text and sets all stored amounts to 0.
std::string decryptString(const std::string& stored);

/// Stores `toSave`, the content of the running save (or everything if no save is running), and `earnedDuringSave`,
/// what was earned after that save started. The server changes the encryption when it has carried out a save. So if
/// the game ends before it knows the result, the next start can't read a `toSave` that was already paid, and nothing
/// is paid twice. `earnedDuringSave` is encrypted in a way that doesn't change.
void storeEarnedAmounts(const ZupGameData::Amounts& toSave, const ZupGameData::Amounts& earnedDuringSave = {});
ZupGameData::Amounts loadStoredAmounts();
/// If an earlier run ended during a save, adds what was earned during that save to the other stored amounts.
void mergeEarnedDuringSave();
/// Sets entries to 0 that are missing or have the wrong length.
void repairStoredAmounts();
/// Whether the check values match the amounts.
bool areStoredAmountsValid();
