#include "content/draw/Pictures.h"

namespace {

std::vector<Picture>& known() {
  static std::vector<Picture> known;
  return known;
}

}  // namespace

Pictures::Pictures(const std::string& folder, std::vector<Picture> pictures, Home home) {
  for (Picture& picture : pictures) {
    picture.file = (home == Home::server ? "server/" : "package/") + folder + "/" + picture.file;
    known().push_back(std::move(picture));
  }
}

const std::vector<Picture>& Pictures::all() { return known(); }
