#pragma once

#include "src/app/Text.h"

/// The path of a material's picture, without the file name extension.
inline std::string materialPicturePath(int materialNumber) {
  return MakeStrForPath("UI_Resources/Icon_Lmtrl/mtrl_%03d", materialNumber);
}
