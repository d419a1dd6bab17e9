#include "src/platform/zupSaveData.h"

#define CRYPTOPP_ENABLE_NAMESPACE_WEAK 1  // allows MD5, which the platform server uses to identify devices
#include <cryptopp/aes.h>
#include <cryptopp/base64.h>
#include <cryptopp/filters.h>
#include <cryptopp/hex.h>
#include <cryptopp/md5.h>
#include <cryptopp/modes.h>

#include "engine/Files.h"
#include "engine/MainThread.h"
#include "src/platform/PlayEvents.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

using Lock = std::lock_guard<std::mutex>;

constexpr size_t keyLength = 32;

std::string keyFile() { return files::writablePath() + ".gameData"; }

/// Makes a text unreadable. A second call makes it readable again.
std::string scramble(std::string text) {
  constexpr char mask = 0x5a;
  for (char& c : text) c ^= mask;
  return text;
}

std::string encrypt(const std::string& text, std::string key) {
  using CryptoPP::StringSink;
  using Filter = CryptoPP::StreamTransformationFilter;
  constexpr int lineLength = 72;  // the platform server expects Base64 text in lines of this length
  key.resize(CryptoPP::AES::DEFAULT_KEYLENGTH);
  CryptoPP::ECB_Mode<CryptoPP::AES>::Encryption cipher(reinterpret_cast<const CryptoPP::byte*>(key.data()),
                                                       key.size());
  std::string encrypted;
  // Each filter deletes the one that was passed to it.
  CryptoPP::StringSource(text, true,
                         new Filter(cipher, new CryptoPP::Base64Encoder(new StringSink(encrypted), true, lineLength),
                                    Filter::ZEROS_PADDING));
  if (encrypted.ends_with('\n')) encrypted.pop_back();
  return encrypted;
}

std::string md5(const std::string& text) {
  std::string digits;
  CryptoPP::Weak::MD5 digest;
  CryptoPP::StringSource(
      text, true, new CryptoPP::HashFilter(digest, new CryptoPP::HexEncoder(new CryptoPP::StringSink(digits))));
  return digits;
}

}  // namespace

zupSaveData* zupSaveData::sharedZupSaveData() {
  static auto& data = *new zupSaveData;
  return &data;
}

bool zupSaveData::saveMainKey(const std::string& key) {
  const Lock lock(mutex_);
  if (!files::write(keyFile(), scramble(key.substr(0, keyLength)))) return false;
  loadMainKey();
  return true;
}

/// Reads the main key from its file, unless a key is already in use.
void zupSaveData::loadMainKey() {
  if (std::exchange(isMainKeyLoaded_, true)) return;
  if (const auto bytes = files::read(keyFile())) mainKey_ = scramble(bytes->substr(0, keyLength));
}

bool zupSaveData::checkKey() {
  const Lock lock(mutex_);
  if (!files::exists(keyFile())) return false;
  loadMainKey();
  return true;
}

void zupSaveData::removeMainKeyInDevice() {
  {
    constexpr int keyRemoved = 2;
    const Lock lock(mutex_);
    files::remove(keyFile());
    isMainKeyLoaded_ = false;
    mainKey_.clear();
    nextKey_.clear();
    step_ = keyRemoved;
  }
  runOnMain([] { PlayEvents::current().onSignedOut(); });
}

void zupSaveData::removeKeyAndCloseWeb() {
  files::remove(keyFile());
  platform().processKill();
}

void zupSaveData::setNextKey(const std::string& key) {
  const Lock lock(mutex_);
  nextKey_ = key.substr(0, keyLength);
}

std::string zupSaveData::getNextKey() {
  const Lock lock(mutex_);
  return nextKey_;
}

const std::string& zupSaveData::deviceId() {
  if (deviceId_.empty()) deviceId_ = md5(platform().getDeviceID());
  return deviceId_;
}

std::string zupSaveData::getDeviceId() {
  const Lock lock(mutex_);
  return deviceId();
}

std::string zupSaveData::getSignature() {
  const Lock lock(mutex_);
  // The server expects the device id twice if the next key has its full length, and once otherwise.
  const bool needsDeviceIdTwice = nextKey_.size() == keyLength;
  return encrypt(nextKey_ + deviceId() + (needsDeviceIdTwice ? deviceId() : ""), mainKey_);
}

std::string zupSaveData::getSignatureEscape() {
  std::string escaped;
  for (const char c : getSignature()) {
    if (c == '\\' || c == '/') escaped += '\\';
    escaped += c;
  }
  return escaped;
}

int zupSaveData::getStep() {
  const Lock lock(mutex_);
  return step_;
}

void zupSaveData::setStep(int step) {
  const Lock lock(mutex_);
  step_ = step;
}

int zupSaveData::getMemberValue() {
  const Lock lock(mutex_);
  return memberValue_;
}

void zupSaveData::setMemberValue(int value) {
  const Lock lock(mutex_);
  memberValue_ = value;
}
