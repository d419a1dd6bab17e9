#include <cryptopp/aes.h>
#include <cryptopp/base64.h>
#include <cryptopp/filters.h>
#include <cryptopp/modes.h>
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/Files.h"
#include "engine/Java.h"
#include "engine/Settings.h"
#include "src/app/paths.h"
#include "src/platform/zupSaveData.h"
#include "tests/Stage.h"

extern "C" {
void Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1setStep(JNIEnv*, jobject, jint);
jint Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1getStep(JNIEnv*, jobject);
void Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1removeKey(JNIEnv*, jobject);
}

namespace {

const std::string keyFile = std::string(writableFolder) + ".gameData";

/// Decrypts a signature like the platform server.
std::string decrypt(const std::string& signature, std::string key) {
  key.resize(CryptoPP::AES::DEFAULT_KEYLENGTH);
  CryptoPP::ECB_Mode<CryptoPP::AES>::Decryption cipher(reinterpret_cast<const CryptoPP::byte*>(key.data()),
                                                       key.size());
  using Filter = CryptoPP::StreamTransformationFilter;
  std::string text;
  CryptoPP::StringSource(
      signature, true,
      new CryptoPP::Base64Decoder(new Filter(cipher, new CryptoPP::StringSink(text), Filter::NO_PADDING)));
  return text.substr(0, text.find('\0'));
}

class DeviceKey : public testing::Test {
 protected:
  Stage stage;
  zupSaveData* keys = zupSaveData::sharedZupSaveData();
};

TEST_F(DeviceKey, SignatureCanBeReadByThePlatformServer) {
  ASSERT_TRUE(keys->saveMainKey("0123456789abcdefXXXX"));
  const std::string device = keys->getDeviceId();
  EXPECT_EQ(device.size(), 32u);
  const struct {
    size_t keyLength;
    size_t devices;
    size_t length;
    size_t lineEnd;
  } cases[] = {{0, 1, 44, std::string::npos}, {20, 1, 89, 72}, {32, 2, 129, 72}, {40, 2, 129, 72}};
  for (const auto& [keyLength, devices, length, lineEnd] : cases) {
    const std::string next(keyLength, 'n');
    keys->setNextKey(next);
    const std::string signature = keys->getSignature();
    EXPECT_EQ(signature.size(), length) << keyLength;
    EXPECT_EQ(signature.find('\n'), lineEnd) << keyLength;
    EXPECT_EQ(decrypt(signature, "0123456789abcdef"), next.substr(0, 32) + device + (devices == 2 ? device : ""));
  }
}

TEST_F(DeviceKey, SlashesInTheSignatureAreEscaped) {
  keys->saveMainKey("key");
  for (int i = 0; keys->getSignature().find('/') == std::string::npos; ++i) keys->setNextKey(std::to_string(i));
  std::string escaped = keys->getSignatureEscape();
  EXPECT_NE(escaped.find("\\/"), std::string::npos);
  std::erase(escaped, '\\');
  EXPECT_EQ(escaped, keys->getSignature());
}

TEST_F(DeviceKey, IsStoredInAnUnreadableFile) {
  EXPECT_FALSE(keys->checkKey());
  keys->saveMainKey("abc");
  const std::string signature = keys->getSignature();
  const std::string file = *files::read(keyFile);
  EXPECT_EQ(file.size(), 3u);
  EXPECT_EQ(file.find_first_of("abc"), std::string::npos);

  keys->removeMainKeyInDevice();
  EXPECT_FALSE(files::exists(keyFile));
  EXPECT_NE(keys->getSignature(), signature);
  EXPECT_EQ(keys->getStep(), 2);

  files::write(keyFile, file);
  EXPECT_TRUE(keys->checkKey());
  EXPECT_EQ(keys->getSignature(), signature);
}

TEST_F(DeviceKey, JavaCanSetTheStepAndRemoveTheKey) {
  keys->saveMainKey("abc");
  Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1setStep(nullptr, nullptr, 7);
  EXPECT_EQ(Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1getStep(nullptr, nullptr), 7);
  Java_com_zupzup_VANTORELLE_JNIDrxMgr_JNI_1removeKey(nullptr, nullptr);
  EXPECT_FALSE(keys->checkKey());
}

TEST_F(DeviceKey, FilesWithKeysAndTokensArePrivate) {
  keys->saveMainKey("abc");
  settings::setText("ACCESS_TOKEN", "token");
  settings::flush();
  using std::filesystem::perms;
  for (const std::string& file : {keyFile, std::string(writableFolder) + "settings.json"})
    EXPECT_EQ(std::filesystem::status(files::toDiskPath(file)).permissions(), perms::owner_read | perms::owner_write)
        << file;
}

}  // namespace
