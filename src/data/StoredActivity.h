#pragma once

#include <string>

#include "src/data/ZupGameData.h"

// From time to time, the game saves on the server what the player has earned. These functions store the unsaved
// amounts in the device's settings, so that they aren't lost when the game ends. Each player of the device has his
// own settings. The amounts are encrypted with a key from the server. Check values show whether somebody has changed
// them.

/// Returns the encrypted text as Base64, with a line feed at the end.
std::string encryptString(const std::string& text);
/// Returns the text with a zero byte at its end, so read it as a C string. If it is damaged or was encrypted with
/// another key, returns an empty text and sets all stored amounts to 0.
std::string decryptString(const std::string& stored);

/// Stores the unsaved amounts in two parts. `toSave` is what the running save contains, or everything if no save is
/// running. `earnedDuringSave` is what the player has earned since the running save started.
///
/// After each save, the server changes the encryption of `toSave`. The game may end before the reply to a save has
/// arrived. If the server has carried out that save, the next run can't read the old amounts, so they aren't saved
/// twice. The encryption of `earnedDuringSave` never changes, so pass all amounts there, too, if the next key for
/// `toSave` is unknown.
void storeEarnedAmounts(const ZupGameData::Amounts& toSave, const ZupGameData::Amounts& earnedDuringSave = {});
ZupGameData::Amounts loadStoredAmounts();
/// Adds up the two parts that storeEarnedAmounts() has stored. Call this before the first save of a run.
void mergeEarnedDuringSave();
/// Sets stored amounts and check values to 0 if they are missing or have the wrong length.
void repairStoredAmounts();
/// Whether the stored amounts match their check values.
bool areStoredAmountsValid();
