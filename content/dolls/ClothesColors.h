#pragma once

#include "content/draw/Colors.h"

/// Further colours for clothes, in addition to those of the palette.
namespace fabrics {

inline constexpr Color denim{0x7696d8}, navy{0x4f5c9c}, coal{0x635c74}, grey{0xb4b2c6}, maroon{0xb04a62};
inline constexpr Color khaki{0xcdb48a}, camel{0xd9a86c}, caramel{0xc98a5c}, olive{0x93a860};

}  // namespace fabrics
