#pragma once

#include <array>
#include <string>

/// The names of pictures for the classes of shops. A shop begins in class 0, and rises to the next class when the
/// player has reached a certain level.
namespace shopClassPictures {

inline constexpr char folder[] = "UI_Resources/Image_UI_ShopClass/";

/// The picture of the service that becomes available when the shop leaves this class for the next one.
inline std::string serviceOfNextClass(int shopClass) {
  // The first one, a question mark, is for unknown classes and for class 0, after which no service follows.
  constexpr std::array names{"question", "perm",    "dyeing", "makeup", "nailart",
                             "massage",  "tanning", "foot",   "spa",    "henna"};
  const bool isKnown = shopClass > 0 && shopClass < static_cast<int>(names.size());
  return std::string("shopclass_service_") + names[isKnown ? static_cast<size_t>(shopClass) : 0] + "-hd";
}

/// The sign of the shops in this class.
inline std::string badge(int shopClass) {
  return std::string("icon_beautyshop") + (shopClass < 10 ? "0" : "") + std::to_string(shopClass) + "-hd";
}

}  // namespace shopClassPictures
