#include "engine/Files.h"

#include <atomic>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>

#include "engine/Log.h"
#include "engine/Zip.h"

namespace fs = std::filesystem;

namespace {

constexpr const char* packageName = "/package";
/// A number follows it in the name of a file that is being written.
constexpr std::string_view unfinishedEnding = ".part";

/// Reads single files out of the application's package, where everything is until it has been unpacked.
class Package {
 public:
  void open(const std::string& diskPath) {
    const std::lock_guard lock(mutex_);
    archive_ = ZipArchive::open(diskPath);
    entries_.clear();
    if (!archive_) return logLine("package not readable: %s", diskPath.c_str());
    for (const auto& entry : archive_->entries())
      if (entry.size <= ZipArchive::largestEntry) entries_[entry.name] = &entry;
  }
  bool has(const std::string& name) const { return entries_.contains(name); }
  std::optional<std::string> read(const std::string& name) {
    const auto entry = entries_.find(name);
    if (entry == entries_.end()) return {};
    const std::lock_guard lock(mutex_);
    std::string bytes(entry->second->size, '\0');
    if (!archive_->read(*entry->second, bytes.data())) return {};
    return bytes;
  }

 private:
  std::mutex mutex_;
  std::unique_ptr<ZipArchive> archive_;
  std::map<std::string, const ZipArchive::Entry*> entries_;
};

struct State {
  files::Places places;
  Package package;
};

State& state() {
  static auto& state = *new State;
  return state;
}

bool isPlace(const std::string& name) { return !name.empty() && name.front() == '/'; }

/// Nothing is written anywhere else, whatever a list, an archive or an address has put into a name.
bool isOnDevice(const std::string& name) {
  if (isPlace(name) && staysInside(fs::path(name).relative_path())) return true;
  logLine("not a place on the device: %s", name.c_str());
  return false;
}

std::optional<std::string> readFromDisk(const std::string& path) {
  std::error_code error;
  if (!fs::is_regular_file(path, error)) return {};
  // Asked of the open file: the path may lead to another by now, or nowhere.
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  if (!file) return {};
  std::string bytes(static_cast<size_t>(file.tellg()), '\0');
  file.seekg(0);
  file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  if (file.gcount() != static_cast<std::streamsize>(bytes.size())) return {};
  return bytes;
}

struct Found {
  std::string path;  // on this machine, or in the package
  bool isPackaged;
};

/// Where a relative name leads first.
std::optional<Found> lookUp(const std::string& name) {
  std::error_code error;
  for (const std::string& folder : state().places.folders) {
    const std::string path = files::onDisk(folder + name);
    if (fs::is_regular_file(path, error)) return Found{path, false};
  }
  for (const std::string& folder : state().places.packageFolders)
    if (state().package.has(folder + name)) return Found{folder + name, true};
  return {};
}

bool isUnfinished(const fs::path& path) {
  const std::string ending = path.extension();
  return ending.size() > unfinishedEnding.size() && ending.starts_with(unfinishedEnding) &&
         ending.find_first_not_of("0123456789", unfinishedEnding.size()) == std::string::npos;
}

/// Takes away what a process left that ended in the middle of writing.
void removeUnfinished(const std::string& folder) {
  std::error_code error;
  std::vector<fs::path> unfinished;
  fs::recursive_directory_iterator entry(folder, fs::directory_options::skip_permission_denied, error);
  for (; !error && entry != fs::recursive_directory_iterator(); entry.increment(error))
    if (isUnfinished(entry->path())) unfinished.push_back(entry->path());
  for (const fs::path& path : unfinished) fs::remove(path, error);
}

}  // namespace

void files::setUp(Places places) {
  state().places = std::move(places);
  removeUnfinished(onDisk(writablePath()));
  if (!state().places.package.empty()) state().package.open(state().places.package);
}

std::string files::writablePath() { return state().places.writablePath; }

std::string files::packagePath() { return packageName; }

std::string files::onDisk(const std::string& deviceName) {
  return deviceName == packageName ? state().places.package : state().places.deviceRoot + deviceName;
}

bool files::exists(const std::string& name) {
  std::error_code error;
  return isPlace(name) ? fs::exists(onDisk(name), error) : lookUp(name).has_value();
}

std::optional<std::string> files::read(const std::string& name) {
  if (isPlace(name)) return readFromDisk(onDisk(name));
  const auto found = lookUp(name);
  if (!found) return {};
  return found->isPackaged ? state().package.read(found->path) : readFromDisk(found->path);
}

bool files::write(const std::string& deviceName, std::string_view bytes) {
  static std::atomic<int> number = 0;
  if (!makeFolderFor(deviceName)) return false;
  const std::string path = onDisk(deviceName);
  const std::string unfinished = path + std::string(unfinishedEnding) + std::to_string(++number);
  std::ofstream file(unfinished, std::ios::binary);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  file.close();
  std::error_code error;
  if (file) fs::rename(unfinished, path, error);
  if (file && !error) return true;
  logLine("file not written: %s", path.c_str());
  fs::remove(unfinished, error);
  return false;
}

bool files::makeFolderFor(const std::string& deviceName) {
  if (!isOnDevice(deviceName)) return false;
  std::error_code error;
  fs::create_directories(fs::path(onDisk(deviceName)).parent_path(), error);
  return !error;
}

bool files::remove(const std::string& deviceName) {
  std::error_code error;
  return isOnDevice(deviceName) && fs::remove(onDisk(deviceName), error);
}
