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

constexpr std::array amountKeys = {"SAG", "SAE", "SAM", "SAS"};
constexpr std::array checkKeys = {"SAC1", "SAC2", "SAC3", "SAC4"};
constexpr const char* arrivalsKey = "SAP";
constexpr size_t storedLength = 25;  // of each number: one block of the cipher as Base64, and a line feed

using Block = std::array<uint8_t, CryptoPP::AES::BLOCKSIZE>;

Block blockFrom(const std::string& hexadecimal) {
  Block block{};
  hex2byte(hexadecimal, block);
  return block;
}

using Amounts = ZupGameData::Amounts;

std::string textAt(const char* key) { return settings::getText(player().ownKey(key)); }

std::string encrypt(const std::string& text, const std::string& vector) {
  using namespace CryptoPP;
  const Block key = blockFrom(player().cipherKey);
  CBC_Mode<AES>::Encryption cipher(key.data(), key.size(), blockFrom(vector).data());
  std::string result;
  const auto* bytes = reinterpret_cast<const uint8_t*>(text.c_str());
  StringSource(bytes, text.size() + 1, true,
               new StreamTransformationFilter(cipher, new Base64Encoder(new StringSink(result))));
  return result;
}

/// Throws a CryptoPP::Exception if the text is damaged or was encrypted with another key.
std::string decrypt(const std::string& stored, const std::string& vector) {
  using namespace CryptoPP;
  const Block key = blockFrom(player().cipherKey);
  CBC_Mode<AES>::Decryption cipher(key.data(), key.size(), blockFrom(vector).data());
  std::string result;
  StringSource(stored, true, new Base64Decoder(new StreamTransformationFilter(cipher, new StringSink(result))));
  return result;
}

void store(const char* key, int64_t number) {
  settings::setText(player().ownKey(key), encryptString(std::to_string(number)));
}

int stored(const char* key) { return std::atoi(decryptString(textAt(key)).c_str()); }

std::array<int64_t, 4> checksOf(const Amounts& amounts) {
  const auto [gold, experience, beautyProducts, hearts] = amounts;
  const int64_t first = (int64_t{gold} + beautyProducts) % 97, second = (int64_t{experience} + hearts) % 89,
                third = (int64_t{gold} + experience) % 83;
  return {first, second, third, 3 * first + 5 * second + 7 * third};
}

void storeWaiting(const Amounts& amounts) {
  for (size_t i = 0; i < amounts.size(); ++i) store(amountKeys[i], amounts[i]);
  const auto checks = checksOf(amounts);
  for (size_t i = 0; i < checks.size(); ++i) store(checkKeys[i], checks[i]);
}

constexpr const char* anyVector = "";  // doesn't change with a save, so the text stays readable

std::string arrivalsText(const Amounts& amounts) {
  if (amounts == Amounts{}) return "";
  std::ostringstream text;
  for (const int amount : amounts) text << amount << ' ';
  return encrypt(text.str(), anyVector);
}

/// Returns either all amounts or none. Check values aren't needed here, because a change in one part of the text
/// makes another part unreadable.
Amounts storedArrivals() {
  const std::string stored = textAt(arrivalsKey);
  if (stored.empty()) return {};
  Amounts amounts{};
  try {
    std::istringstream text(decrypt(stored, anyVector));
    for (int& amount : amounts) text >> amount;
    if (text) return amounts;
  } catch (const CryptoPP::Exception&) {
  }
  logLine("what was earned during the last save can't be read");
  return {};
}

bool isReadable(const std::string& stored, const std::string& vector) {
  try {
    return std::isdigit(static_cast<unsigned char>(decrypt(stored, vector)[0]));
  } catch (const CryptoPP::Exception&) {
    return false;
  }
}

/// Older versions had only one set of stored gains for all players of the device. It belongs to the player whose key
/// can read it.
void takeOverOldStore() {
  const auto isAmount = [](const char* key) { return isReadable(settings::getText(key), player().cipherVector); };
  const bool isHis =
      std::ranges::all_of(amountKeys, isAmount) || isReadable(settings::getText(arrivalsKey), anyVector);
  if (!isHis || !textAt(amountKeys[0]).empty()) return;
  const auto move = [](const char* key) {
    settings::setText(player().ownKey(key), settings::getText(key));
    settings::setText(key, "");
  };
  std::ranges::for_each(amountKeys, move);
  std::ranges::for_each(checkKeys, move);
  move(arrivalsKey);
  settings::flush();
}

}  // namespace

std::string encryptString(const std::string& text) { return encrypt(text, player().cipherVector); }

std::string decryptString(const std::string& stored) {
  try {
    return decrypt(stored, player().cipherVector);
  } catch (const CryptoPP::Exception& error) {
    logLine("복호화 오류 데이터 초기화\n%s", error.what());
    storeWaiting({});
    settings::flush();
    return "";
  }
}

void storeActivity(const Amounts& waiting, const Amounts& arrivedMeanwhile) {
  storeWaiting(waiting);
  settings::setText(player().ownKey(arrivalsKey), arrivalsText(arrivedMeanwhile));
  settings::flush();
}

void joinStoredArrivals() {
  takeOverOldStore();
  const Amounts arrived = storedArrivals();
  if (arrived == Amounts{}) return;
  repairStoredActivity();
  Amounts all = areStoredAmountsValid() ? storedActivity() : Amounts{};
  std::ranges::transform(all, arrived, all.begin(), std::plus());
  storeActivity(all);
}

Amounts storedActivity() {
  Amounts amounts;
  std::ranges::transform(amountKeys, amounts.begin(), stored);
  return amounts;
}

void repairStoredActivity() {
  for (const auto& keys : {amountKeys, checkKeys})
    for (const char* key : keys)
      if (textAt(key).size() != storedLength) store(key, 0);
}

bool areStoredAmountsValid() {
  const auto checks = checksOf(storedActivity());
  return std::ranges::equal(checkKeys, checks, {}, stored);
}
