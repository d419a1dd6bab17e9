#include "src/data/StoredActivity.h"

#include <cryptopp/aes.h>
#include <cryptopp/base64.h>
#include <cryptopp/filters.h>
#include <cryptopp/modes.h>

#include <array>

#include "engine/Log.h"
#include "engine/Settings.h"
#include "src/app/Text.h"

namespace {

constexpr std::array amountKeys = {"SAG", "SAE", "SAM", "SAS"};
constexpr std::array checkKeys = {"SAC1", "SAC2", "SAC3", "SAC4"};
constexpr size_t storedLength = 25;  // of any of them: one block of the cipher

using Block = std::array<uint8_t, CryptoPP::AES::BLOCKSIZE>;

Block blockFrom(const std::string& hexadecimal) {
  Block block{};
  hex2byte(hexadecimal, block);
  return block;
}

template <class Cipher>
Cipher sessionCipher() {
  const ZupGameData& data = player();
  const Block key = blockFrom(data.cipherKey);
  return Cipher(key.data(), key.size(), blockFrom(data.cipherVector).data());
}

void store(const char* key, int64_t number) { settings::setText(key, encryptString(std::to_string(number))); }

int stored(const char* key) { return std::atoi(decryptString(settings::getText(key)).c_str()); }

int64_t weighted(int64_t first, int64_t second, int64_t third) { return 3 * first + 5 * second + 7 * third; }

}  // namespace

std::string encryptString(const std::string& text) {
  using namespace CryptoPP;
  auto cipher = sessionCipher<CBC_Mode<AES>::Encryption>();
  std::string result;
  const auto* bytes = reinterpret_cast<const uint8_t*>(text.c_str());
  StringSource(bytes, text.size() + 1, true,
               new StreamTransformationFilter(cipher, new Base64Encoder(new StringSink(result))));
  return result;
}

std::string decryptString(const std::string& stored) {
  using namespace CryptoPP;
  auto cipher = sessionCipher<CBC_Mode<AES>::Decryption>();
  std::string result;
  try {
    StringSource(stored, true, new Base64Decoder(new StreamTransformationFilter(cipher, new StringSink(result))));
    return result;
  } catch (const Exception& error) {
    logLine("복호화 오류 데이터 초기화\n%s", error.what());
    storeActivity({});
    return "";
  }
}

void storeActivity(const ZupGameData::Amounts& amounts) {
  for (size_t i = 0; i < amounts.size(); ++i) store(amountKeys[i], amounts[i]);
  const auto [gold, experience, beautyProducts, hearts] = amounts;
  const int64_t checks[] = {(int64_t{gold} + beautyProducts) % 97, (int64_t{experience} + hearts) % 89,
                            (int64_t{gold} + experience) % 83};
  for (size_t i = 0; i < std::size(checks); ++i) store(checkKeys[i], checks[i]);
  store(checkKeys[3], weighted(checks[0], checks[1], checks[2]));
  settings::flush();
}

ZupGameData::Amounts storedActivity() {
  ZupGameData::Amounts amounts;
  std::ranges::transform(amountKeys, amounts.begin(), stored);
  return amounts;
}

void repairStoredActivity() {
  for (const auto& keys : {amountKeys, checkKeys})
    for (const char* key : keys)
      if (settings::getText(key).size() != storedLength) store(key, 0);
}

bool isStoredActivitySound() {
  return stored(checkKeys[3]) == weighted(stored(checkKeys[0]), stored(checkKeys[1]), stored(checkKeys[2]));
}
