#include "engine/Files.h"

#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>

#include "engine/Disk.h"
#include "engine/Log.h"
#include "engine/Zip.h"

namespace fs = std::filesystem;

namespace {

/// On this machine, the package is at Locations::packageDiskPath.
constexpr const char* packageDevicePath = "/package";
/// The file extension of incomplete files. A number follows it.
constexpr std::string_view unfinishedExtension = ".part";

/// Reads single files from the application's package. This works even before the package is unpacked.
class Package {
 public:
  /// Does nothing if this package is already open and hasn't changed.
  void open(const std::string& diskPath) {
    const std::lock_guard lock(mutex_);
    std::error_code error;
    const auto modifiedAt = fs::last_write_time(diskPath, error);
    if (archive_ && diskPath == diskPath_ && modifiedAt == modifiedAt_) return;
    diskPath_ = diskPath;
    modifiedAt_ = modifiedAt;
    archive_ = ZipArchive::open(diskPath);
    entries_.clear();
    if (!archive_) return logLine("package not readable: %s", diskPath.c_str());
    for (const auto& entry : archive_->entries())
      if (entry.size <= ZipArchive::maxEntrySize) entries_[entry.name] = &entry;
  }
  /// Returns the first file with this name in these folders, or null.
  const ZipArchive::Entry* find(const std::vector<std::string>& folders, const std::string& name) const {
    for (const std::string& folder : folders)
      if (const auto entry = entries_.find(folder + name); entry != entries_.end()) return entry->second;
    return nullptr;
  }
  std::optional<std::string> read(const ZipArchive::Entry& entry) {
    const std::lock_guard lock(mutex_);
    std::string bytes(entry.size, '\0');
    if (!archive_->read(entry, bytes.data())) return {};
    return bytes;
  }

 private:
  std::mutex mutex_;
  std::string diskPath_;
  fs::file_time_type modifiedAt_;
  std::unique_ptr<ZipArchive> archive_;
  std::map<std::string, const ZipArchive::Entry*> entries_;
};

struct State {
  files::Locations locations;
  Package package;
};

State& state() {
  static auto& state = *new State;
  return state;
}

bool isDevicePath(const std::string& name) { return !name.empty() && name.front() == '/'; }

/// Makes sure that files are only written below the device's root folder, even if a name comes from a download list,
/// an archive or a URL.
bool checkDevicePath(const std::string& name) {
  if (isDevicePath(name) && staysInsideFolder(fs::path(name).relative_path())) return true;
  logLine("path refused, because it isn't inside the device's root folder: %s", name.c_str());
  return false;
}

std::optional<std::string> readFromDisk(const std::string& path) {
  std::error_code error;
  if (!fs::is_regular_file(path, error)) return {};
  // The size comes from the open file, because the file at this path may have been replaced or deleted in the
  // meantime.
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  if (!file) return {};
  std::string bytes(static_cast<size_t>(file.tellg()), '\0');
  file.seekg(0);
  file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  if (file.gcount() != static_cast<std::streamsize>(bytes.size())) return {};
  return bytes;
}

const ZipArchive::Entry* findPackaged(const std::string& name) {
  return state().package.find(state().locations.packageFolders, name);
}

/// Reads an unpacked file. If it is missing or was damaged by a power loss, reads it from the package instead.
std::optional<std::string> readUnpacked(const std::string& name) {
  const std::string devicePath = state().locations.unpackedFolder + name;
  auto bytes = readFromDisk(files::toDiskPath(devicePath));
  const ZipArchive::Entry* packagedEntry = findPackaged(name);
  if (!packagedEntry || (bytes && packagedEntry->matches(*bytes))) return bytes;
  // Only a damaged file is written again. A missing one usually means that the package isn't unpacked yet.
  const bool isDamaged = bytes.has_value();
  bytes = state().package.read(*packagedEntry);
  if (isDamaged && bytes) {
    logLine("damaged, unpacked again: %s", name.c_str());
    files::write(devicePath, *bytes, files::SyncTime::later);  // if this gets lost, the file is unpacked again
  }
  return bytes;
}

bool isUnfinished(const fs::path& path) {
  const std::string extension = path.extension();
  return extension.size() > unfinishedExtension.size() && extension.starts_with(unfinishedExtension) &&
         extension.find_first_not_of("0123456789", unfinishedExtension.size()) == std::string::npos;
}

/// Deletes incomplete files. They remain if a process ends while it is writing.
void removeUnfinished(const std::string& folder) {
  std::error_code error;
  std::vector<fs::path> unfinished;
  fs::recursive_directory_iterator entry(folder, fs::directory_options::skip_permission_denied, error);
  for (; !error && entry != fs::recursive_directory_iterator(); entry.increment(error))
    if (isUnfinished(entry->path())) unfinished.push_back(entry->path());
  for (const fs::path& path : unfinished) fs::remove(path, error);
}

}  // namespace

void files::setUp(Locations locations) {
  state().locations = std::move(locations);
  removeUnfinished(toDiskPath(writablePath()));
  if (!state().locations.packageDiskPath.empty()) state().package.open(state().locations.packageDiskPath);
}

std::string files::writablePath() { return state().locations.writablePath; }

std::string files::packagePath() { return packageDevicePath; }

std::string files::toDiskPath(const std::string& devicePath) {
  return devicePath == packageDevicePath ? state().locations.packageDiskPath
                                         : state().locations.deviceRoot + devicePath;
}

bool files::exists(const std::string& name) {
  std::error_code error;
  if (isDevicePath(name)) return fs::exists(toDiskPath(name), error);
  const Locations& locations = state().locations;
  return fs::is_regular_file(toDiskPath(locations.patchedFolder + name), error) ||
         fs::is_regular_file(toDiskPath(locations.unpackedFolder + name), error) || findPackaged(name);
}

std::optional<std::string> files::read(const std::string& name) {
  if (isDevicePath(name)) return readFromDisk(toDiskPath(name));
  auto patched = readFromDisk(toDiskPath(state().locations.patchedFolder + name));
  return patched ? std::move(patched) : readUnpacked(name);
}

std::optional<std::string> files::readText(const std::string& name) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  auto text = read(name);
  if (text && text->starts_with(byteOrderMark)) text->erase(0, byteOrderMark.size());
  return text;
}

std::optional<std::string> files::readOriginal(const std::string& name) { return readUnpacked(name); }

bool files::write(const std::string& devicePath, std::string_view bytes, SyncTime syncTime) {
  static std::atomic<int> lastNumber = 0;
  if (!makeFolderFor(devicePath)) return false;
  const std::string path = toDiskPath(devicePath);
  const std::string unfinished = path + std::string(unfinishedExtension) + std::to_string(++lastNumber);
  const bool isWritten = disk::write(unfinished, bytes, syncTime == SyncTime::now);
  std::error_code error;
  if (isWritten) fs::rename(unfinished, path, error);
  // On a damaged device there may be a folder with this name. If it is empty, the file replaces it.
  if (error == std::errc::is_a_directory && fs::remove(path, error)) fs::rename(unfinished, path, error);
  if (isWritten && !error) return true;
  logLine("file not written: %s", path.c_str());
  fs::remove(unfinished, error);
  return false;
}

bool files::sync() {
  const std::string& folder = state().locations.writablePath;
  return makeFolderFor(folder) && disk::syncToDisk(toDiskPath(folder), syncfs);
}

bool files::makeFolderFor(const std::string& devicePath) {
  if (!checkDevicePath(devicePath)) return false;
  std::error_code error;
  fs::create_directories(fs::path(toDiskPath(devicePath)).parent_path(), error);
  return !error;
}

bool files::remove(const std::string& devicePath) {
  std::error_code error;
  return checkDevicePath(devicePath) && fs::remove(toDiskPath(devicePath), error);
}
