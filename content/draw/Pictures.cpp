#include "content/draw/Pictures.h"

namespace {

std::vector<Picture>& known() {
  static std::vector<Picture> known;
  return known;
}

}  // namespace

Picture film(const std::string& file, const Film& film, const std::function<void(Canvas&, int frame)>& draw) {
  const int rows = (film.frames + film.columns - 1) / film.columns;
  return {file, film.columns * film.width, rows * film.height, [=](Canvas& canvas) {
            for (int i = 0; i < film.frames; ++i)
              canvas.placed({double(i % film.columns * film.width), double(i / film.columns * film.height)}, 1,
                            [&] { draw(canvas, i); });
          }};
}

Pictures::Pictures(const std::string& folder, std::vector<Picture> pictures, Home home) {
  static constexpr const char* places[] = {"package/", "server/", "players/"};
  for (Picture& picture : pictures) {
    picture.file = places[static_cast<int>(home)] + folder + "/" + picture.file;
    known().push_back(std::move(picture));
  }
}

const std::vector<Picture>& Pictures::all() { return known(); }
