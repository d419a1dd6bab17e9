#include "content/draw/Pictures.h"

namespace {

std::vector<Picture>& known() {
  static std::vector<Picture> known;
  return known;
}

}  // namespace

Pictures::Pictures(const std::string& folder, std::vector<Picture> pictures, Home home) {
  static constexpr const char* places[] = {"package/", "server/", "players/"};
  for (Picture& picture : pictures) {
    picture.file = places[static_cast<int>(home)] + folder + "/" + picture.file;
    known().push_back(std::move(picture));
  }
}

const std::vector<Picture>& Pictures::all() { return known(); }
