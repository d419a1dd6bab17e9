#pragma once

#include "src/app/Text.h"

/// The name of the picture of a material. Players collect materials to raise their licences. The picture is
/// downloaded from the resource server.
inline std::string materialPicture(int materialNumber) {
  return MakeStrForPath("UI_Resources/Icon_Lmtrl/mtrl_%03d", materialNumber);
}
