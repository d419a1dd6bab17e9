#include <exception>
#include <filesystem>
#include <iostream>

#include "content/draw/Pictures.h"

/// Draws every picture into the folder it is given.
int main(int, char** arguments) try {
  const std::filesystem::path folder = arguments[1];
  for (const Picture& picture : Pictures::all()) {
    Canvas canvas(picture.width, picture.height);
    picture.draw(canvas);
    std::filesystem::create_directories((folder / picture.file).parent_path());
    canvas.savePng(folder / picture.file);
  }
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
