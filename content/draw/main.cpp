#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <exception>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <set>
#include <stdexcept>
#include <thread>
#include <vector>

#include "content/draw/Pictures.h"

namespace {

namespace fs = std::filesystem;

std::vector<const Picture*> named(const std::string& wanted) {
  std::vector<const Picture*> pictures;
  std::set<std::string> known;
  for (const Picture& picture : Pictures::all()) {
    if (!known.insert(picture.file).second) throw std::runtime_error(picture.file + " would be drawn twice");
    if (picture.file.find(wanted) != std::string::npos) pictures.push_back(&picture);
  }
  if (pictures.empty()) throw std::runtime_error("there is no picture " + wanted);
  return pictures;
}

void save(const Picture& picture, const fs::path& folder) {
  const fs::path file = folder / picture.file;
  Canvas canvas(picture.width, picture.height);
  picture.draw(canvas);
  fs::create_directories(file.parent_path());
  canvas.savePng(file);
  if (picture.frameList.empty()) return;
  if (!(std::ofstream(fs::path(file).replace_extension(".plist")) << picture.frameList).flush())
    throw std::runtime_error(picture.file + ": its list of frames can't be written");
}

int reporting(const std::function<void()>& work) try {
  work();
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}

/// Draws in several processes, one for each processor core. Each takes the next picture when it has finished one.
/// Threads would need locks, because some drawings cache what they have measured.
void saveAll(const std::vector<const Picture*>& pictures, const fs::path& folder) {
  void* shared =
      mmap(nullptr, sizeof(std::atomic<size_t>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  if (shared == MAP_FAILED) throw std::runtime_error("no memory to share");
  auto& next = *new (shared) std::atomic<size_t>(0);

  const size_t cores = std::max(std::thread::hardware_concurrency(), 1u);
  for (size_t i = 0; i < std::min(cores, pictures.size()); ++i) {
    const pid_t process = fork();
    if (process < 0) throw std::runtime_error("no process to draw in");
    if (process == 0)
      _exit(reporting([&] {
        for (size_t mine; (mine = next++) < pictures.size();) save(*pictures[mine], folder);
      }));
  }
  bool isDone = true;
  for (int result; wait(&result) > 0;) isDone = isDone && result == 0;
  if (!isDone) throw std::runtime_error("not all pictures could be drawn");
}

}  // namespace

/// draw-content FOLDER [NAME]: draws all pictures into the folder, or only those whose paths contain NAME.
int main(int count, char** arguments) {
  return reporting([&] {
    if (count < 2) throw std::runtime_error("usage: draw-content FOLDER [NAME]");
    saveAll(named(count > 2 ? arguments[2] : ""), arguments[1]);
  });
}
