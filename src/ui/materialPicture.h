#pragma once

#include "src/app/Text.h"

/// The name of a licence material's picture, which is downloaded from the resource server.
inline std::string materialPicture(int materialNumber) {
  return MakeStrForPath("UI_Resources/Icon_Lmtrl/mtrl_%03d", materialNumber);
}
