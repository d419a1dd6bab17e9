#pragma once

#include <array>
#include <string>

/// The pictures that the classes of shops have, by their number.
namespace shopClassPictures {

inline constexpr char folder[] = "UI_Resources/Image_UI_ShopClass/";

/// What opens when a shop leaves that class.
inline std::string service(int step) {
  constexpr std::array names{"question", "perm",    "dyeing", "makeup", "nailart",
                             "massage",  "tanning", "foot",   "spa",    "henna"};
  const bool isKnown = step > 0 && step < static_cast<int>(names.size());
  return std::string("shopclass_service_") + names[isKnown ? static_cast<size_t>(step) : 0] + "-hd";
}

inline std::string badge(int step) {
  return std::string("icon_beautyshop") + (step < 10 ? "0" : "") + std::to_string(step) + "-hd";
}

}  // namespace shopClassPictures
