#include "src/features/social/profile/userPhoto.h"

#include <cryptopp/base64.h>
#include <cryptopp/filters.h>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/paths.h"
#include "src/features/social/profile/ZupSendDataProfile.h"

namespace {

/// The result has no line breaks.
std::string toBase64(const std::string& bytes) {
  std::string text;
  const CryptoPP::StringSource encoded(bytes, true,
                                       new CryptoPP::Base64Encoder(new CryptoPP::StringSink(text), false));
  return text;
}

}  // namespace

void ZupUtility::userPhotoSendSocial(const std::string& name, bool isFullPath) {
  const std::string path = isFullPath ? name : userPhotoFolder + name;
  const auto photo = files::read(path);
  if (!photo || photo->empty()) return logLine("photo not sent, not readable: %s", path.c_str());
  logLine("sending the player's photo");
  const int kind = isFullPath;  // 0 for a photo that was just chosen: it is in the photo folder
  ZupSendDataSocial::callSaveUserPhoto(toBase64(*photo), kind);
}
