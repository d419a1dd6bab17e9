#pragma once

#include "src/app/Text.h"

/// The picture of a licence material, which the resource server brings.
inline std::string materialPicture(int material) {
  return MakeStrForPath("UI_Resources/Icon_Lmtrl/mtrl_%03d", material);
}
