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

/// `toSave` is the content of the running save, or everything if no save is running. `earnedDuringSave` is what was
/// earned after that save started. When the server has carried out a save, it expects another key. After that,
/// `toSave` can't be read any more, so nothing is saved twice, but `earnedDuringSave` still can.
void storeActivity(const ZupGameData::Amounts& toSave, const ZupGameData::Amounts& earnedDuringSave = {});
ZupGameData::Amounts loadStoredActivity();
/// If an earlier run ended during a save, adds what was earned during that save to the other stored amounts.
void mergeEarnedDuringSave();
/// Sets entries to 0 that are missing or have the wrong length.
void repairStoredActivity();
/// Whether the check values match the amounts.
bool areStoredAmountsValid();
