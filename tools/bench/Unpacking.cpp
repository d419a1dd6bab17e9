#include <minizip/unzip.h>

#include <array>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/Files.h"
#include "src/platform/UnzipUtil.h"
#include "tests/Stage.h"
#include "tools/bench/Comparison.h"

namespace {

void unpackWithGame() {
  const Ptr<UnzipUtil> unzip = new UnzipUtil;
  unzip->unzip(files::packagePath(), "byGame", {});
  while (unzip->getState() == UnzipUtil::State::working) std::this_thread::sleep_for(std::chrono::milliseconds(2));
}

void unpackWithMinizip() {
  const std::filesystem::path folder = files::toDiskPath("/byMinizip");
  const unzFile archive = unzOpen64(files::toDiskPath(files::packagePath()).c_str());
  for (int result = unzGoToFirstFile(archive); result == UNZ_OK; result = unzGoToNextFile(archive)) {
    std::array<char, 256> name;
    unzGetCurrentFileInfo64(archive, nullptr, name.data(), name.size(), nullptr, 0, nullptr, 0);
    std::filesystem::create_directories((folder / name.data()).parent_path());
    std::ofstream file(folder / name.data(), std::ios::binary);
    unzOpenCurrentFile(archive);
    std::array<char, 1 << 16> bytes;
    while (const int count = unzReadCurrentFile(archive, bytes.data(), bytes.size())) file.write(bytes.data(), count);
    unzCloseCurrentFile(archive);
  }
  unzClose(archive);
}

auto countUnpacked(const std::string& folder) {
  return std::distance(std::filesystem::recursive_directory_iterator(files::toDiskPath(folder)), {});
}

}  // namespace

double measure::unpacking() {
  const Stage stage;
  const double ratio = timeRatio(15, unpackWithGame, unpackWithMinizip, cpuSecondsOfAllThreadsFor);
  return countUnpacked(files::writablePath() + "byGame") == countUnpacked("/byMinizip") ? ratio : failedMeasurement;
}
