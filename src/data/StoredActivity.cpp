#include "src/data/StoredActivity.h"

#include <cryptopp/aes.h>
#include <cryptopp/base64.h>
#include <cryptopp/filters.h>
#include <cryptopp/modes.h>

#include <algorithm>
#include <array>
#include <cctype>
#include <functional>
#include <sstream>

#include "engine/Log.h"
#include "engine/Settings.h"
#include "src/app/Text.h"

namespace {

// Names of the settings, in the order of ZupGameData::Amounts
constexpr std::array amountKeys = {"SAG", "SAE", "SAM", "SAS"};
constexpr std::array checkKeys = {"SAC1", "SAC2", "SAC3", "SAC4"};
constexpr const char* duringSaveKey = "SAP";  // for what was earned during a save
constexpr size_t storedLength = 25;           // of each number: one block of the cipher as Base64, and a line feed

using Block = std::array<uint8_t, CryptoPP::AES::BLOCKSIZE>;

Block blockFrom(const std::string& hexadecimal) {
  Block block{};
  hex2byte(hexadecimal, block);
  return block;
}

using Amounts = ZupGameData::Amounts;

std::string loadText(const char* key) { return settings::getText(player().settingKey(key)); }

std::string encrypt(const std::string& text, const std::string& initialVector) {
  using namespace CryptoPP;
  const Block key = blockFrom(player().cipherKey);
  CBC_Mode<AES>::Encryption cipher(key.data(), key.size(), blockFrom(initialVector).data());
  std::string result;
  const auto* bytes = reinterpret_cast<const uint8_t*>(text.c_str());
  StringSource(bytes, text.size() + 1, true,
               new StreamTransformationFilter(cipher, new Base64Encoder(new StringSink(result))));
  return result;
}

/// Usually throws a CryptoPP::Exception if the text is damaged or was encrypted with another key.
std::string decrypt(const std::string& stored, const std::string& initialVector) {
  using namespace CryptoPP;
  const Block key = blockFrom(player().cipherKey);
  CBC_Mode<AES>::Decryption cipher(key.data(), key.size(), blockFrom(initialVector).data());
  std::string result;
  StringSource(stored, true, new Base64Decoder(new StreamTransformationFilter(cipher, new StringSink(result))));
  return result;
}

void storeNumber(const char* key, int64_t number) {
  settings::setText(player().settingKey(key), encryptString(std::to_string(number)));
}

int loadNumber(const char* key) { return std::atoi(decryptString(loadText(key)).c_str()); }

/// The check values of these amounts. Somebody who changes an amount would have to change them, too.
std::array<int64_t, 4> calculateChecks(const Amounts& amounts) {
  const auto [gold, experience, beautyProducts, hearts] = amounts;
  const int64_t first = (int64_t{gold} + beautyProducts) % 97, second = (int64_t{experience} + hearts) % 89,
                third = (int64_t{gold} + experience) % 83;
  return {first, second, third, 3 * first + 5 * second + 7 * third};
}

void storeAmounts(const Amounts& amounts) {
  for (size_t i = 0; i < amounts.size(); ++i) storeNumber(amountKeys[i], amounts[i]);
  const auto checks = calculateChecks(amounts);
  for (size_t i = 0; i < checks.size(); ++i) storeNumber(checkKeys[i], checks[i]);
}

/// The cipher's initial vector for what is earned during a save: an empty text stands for zeros. Unlike
/// ZupGameData::cipherVector it never changes, so the next run can always read the text.
constexpr const char* fixedVector = "";

std::string encryptAmounts(const Amounts& amounts) {
  if (amounts == Amounts{}) return "";
  std::ostringstream text;
  for (const int amount : amounts) text << amount << ' ';
  return encrypt(text.str(), fixedVector);
}

/// Returns what was earned during a save whose result the game never learnt. If the text is damaged, returns zeros.
/// The four amounts need no check values, because they are encrypted together: nobody can change one of them without
/// damaging others.
Amounts loadEarnedDuringSave() {
  const std::string stored = loadText(duringSaveKey);
  if (stored.empty()) return {};
  Amounts amounts{};
  try {
    std::istringstream text(decrypt(stored, fixedVector));
    for (int& amount : amounts) text >> amount;
    if (text) return amounts;
  } catch (const CryptoPP::Exception&) {
  }
  logLine("settings: the earnings that were stored during the last save can't be read");
  return {};
}

bool decryptsToNumber(const std::string& text, const std::string& initialVector) {
  try {
    return std::isdigit(static_cast<unsigned char>(decrypt(text, initialVector)[0]));
  } catch (const CryptoPP::Exception&) {
    return false;
  }
}

/// Older versions of the game stored the amounts of only one player, in settings without his user id. If the key of
/// the current player can read them, they are his, and move to his own settings.
void convertOldSettings() {
  const auto isAmount = [](const char* key) {
    return decryptsToNumber(settings::getText(key), player().cipherVector);
  };
  const bool belongsToPlayer =
      std::ranges::all_of(amountKeys, isAmount) || decryptsToNumber(settings::getText(duringSaveKey), fixedVector);
  if (!belongsToPlayer || !loadText(amountKeys[0]).empty()) return;
  const auto moveToPlayer = [](const char* key) {
    settings::setText(player().settingKey(key), settings::getText(key));
    settings::setText(key, "");
  };
  std::ranges::for_each(amountKeys, moveToPlayer);
  std::ranges::for_each(checkKeys, moveToPlayer);
  moveToPlayer(duringSaveKey);
  settings::flush();
}

}  // namespace

std::string encryptString(const std::string& text) { return encrypt(text, player().cipherVector); }

std::string decryptString(const std::string& stored) {
  try {
    return decrypt(stored, player().cipherVector);
  } catch (const CryptoPP::Exception& error) {
    // The Korean text means: "Decrypting has failed, the data is set to its initial values."
    logLine("복호화 오류 데이터 초기화\n%s", error.what());
    storeAmounts({});
    settings::flush();
    return "";
  }
}

void storeEarnedAmounts(const Amounts& toSave, const Amounts& earnedDuringSave) {
  storeAmounts(toSave);
  settings::setText(player().settingKey(duringSaveKey), encryptAmounts(earnedDuringSave));
  settings::flush();
}

void mergeEarnedDuringSave() {
  convertOldSettings();
  const Amounts earnedDuringSave = loadEarnedDuringSave();
  if (earnedDuringSave == Amounts{}) return;
  repairStoredAmounts();
  Amounts total = areStoredAmountsValid() ? loadStoredAmounts() : Amounts{};
  std::ranges::transform(total, earnedDuringSave, total.begin(), std::plus());
  storeEarnedAmounts(total);
}

Amounts loadStoredAmounts() {
  Amounts amounts;
  std::ranges::transform(amountKeys, amounts.begin(), loadNumber);
  return amounts;
}

void repairStoredAmounts() {
  for (const auto& keys : {amountKeys, checkKeys})
    for (const char* key : keys)
      if (loadText(key).size() != storedLength) storeNumber(key, 0);
}

bool areStoredAmountsValid() {
  const auto checks = calculateChecks(loadStoredAmounts());
  return std::ranges::equal(checkKeys, checks, {}, loadNumber);
}
