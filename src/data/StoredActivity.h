#pragma once

#include <string>

#include "src/data/ZupGameData.h"

// What a player has earned since the last save waits in the settings, ciphered with a key from the server, so that it
// outlives the process, and other players of the device. Check values tell when somebody else has written there.

/// Text as it is stored: Base64, with the line feed at its end.
std::string encryptString(const std::string& text);
/// The stored text and its closing zero byte: read it as a C string. What is damaged or was written under another key
/// reads as empty, and takes all that is stored back to 0.
std::string decryptString(const std::string& stored);

/// What arrives while a save is on its way isn't part of it. When the server has carried that out it expects another
/// key, so that nothing is saved twice: what waited can't be read any more, but what arrived can.
void storeActivity(const ZupGameData::Amounts& waiting, const ZupGameData::Amounts& arrivedMeanwhile = {});
ZupGameData::Amounts storedActivity();
/// What had arrived when an earlier run ended waits with the rest from now on.
void joinStoredArrivals();
/// Puts a 0 where something is missing or of the wrong length.
void repairStoredActivity();
/// Whether the check values belong to the amounts.
bool isStoredActivitySound();
