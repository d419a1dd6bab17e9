#include <exception>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <set>
#include <stdexcept>

#include "content/draw/Pictures.h"

/// draw-content FOLDER [NAME]: draws every picture into the folder, or only those whose file names hold NAME.
int main(int count, char** arguments) try {
  if (count < 2) throw std::runtime_error("usage: draw-content FOLDER [NAME]");
  const std::filesystem::path folder = arguments[1];
  const std::string wanted = count > 2 ? arguments[2] : "";
  std::set<std::string> known;
  bool isFound = false;
  for (const Picture& picture : Pictures::all()) {
    if (!known.insert(picture.file).second) throw std::runtime_error(picture.file + " would be drawn twice");
    if (picture.file.find(wanted) == std::string::npos) continue;
    isFound = true;
    Canvas canvas(picture.width, picture.height);
    picture.draw(canvas);
    std::filesystem::create_directories((folder / picture.file).parent_path());
    canvas.savePng(folder / picture.file);
    if (!picture.frameList.empty())
      std::ofstream((folder / picture.file).replace_extension(".plist")) << picture.frameList;
  }
  if (!isFound) throw std::runtime_error("there is no picture " + wanted);
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
