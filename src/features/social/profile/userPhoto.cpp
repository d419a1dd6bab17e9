#include "src/features/social/profile/userPhoto.h"

#include <cryptopp/base64.h>
#include <cryptopp/filters.h>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/paths.h"
#include "src/features/social/profile/ZupSendDataProfile.h"

namespace {

std::string toBase64(const std::string& bytes) {
  std::string text;
  const CryptoPP::StringSource encoded(
      bytes, /*pumpAll=*/true,
      new CryptoPP::Base64Encoder(new CryptoPP::StringSink(text), /*insertLineBreaks=*/false));
  return text;
}

}  // namespace

void ZupUtility::userPhotoSendSocial(const std::string& name, bool isFullPath) {
  const std::string path = isFullPath ? name : userPhotoFolder + name;
  const auto photo = files::read(path);
  if (!photo || photo->empty()) return logLine("photo not sent, not readable: %s", path.c_str());
  logLine("sending the player's photo");
  // The callers pass only the file's name for a photo that the player has just chosen, and the full path for an older
  // one. So the path also says whether the photo is old.
  const int oldPhotoFlag = isFullPath;
  ZupSendDataSocial::callSaveUserPhoto(toBase64(*photo), oldPhotoFlag);
}
