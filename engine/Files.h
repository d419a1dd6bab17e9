#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// Reads and writes the files of the device. The device is a phone. On a desktop and in tests, a folder stands for
/// the phone's root folder. A name that begins with "/" is a path on the device, and toDiskPath() converts it into
/// the real path on this machine. All other names are searched for in the folders of `Locations`. Thread-safe after
/// setUp().
namespace files {

struct Locations {
  /// The device's root folder, as a path on this machine.
  std::string deviceRoot;
  /// The folder in which the application may write. A path on the device that ends in "/".
  std::string writablePath;
  /// The archive from which the application was installed, as a path on this machine.
  std::string packageDiskPath;
  // Names that don't begin with "/" are searched for in the following folders, in this order.
  /// The folder of the files that were updated by download. A path on the device.
  std::string patchedFolder;
  /// The folder of the files that were unpacked from the package. A path on the device.
  std::string unpackedFolder;
  /// Folders inside the package.
  std::vector<std::string> packageFolders;
};
/// Has to be called first. Also deletes incomplete files that an earlier process has left.
void setUp(Locations locations);

std::string writablePath();
/// The path of the application's package on the device.
std::string packagePath();

/// Converts a path on the device into a path on this machine. The file doesn't have to exist.
std::string toDiskPath(const std::string& devicePath);

bool exists(const std::string& name);
/// Returns the whole file, or nullopt if it can't be read. If a file was unpacked from the package and is damaged
/// now, it is unpacked again.
std::optional<std::string> read(const std::string& name);
/// Like read(), but without the byte order mark that some editors put at the beginning of a text.
std::optional<std::string> readText(const std::string& name);
/// Returns the file that came with the application, even if a patch has replaced it.
std::optional<std::string> readOriginal(const std::string& name);

// The functions below refuse names that lead out of the device's root folder.

/// With `now`, a power loss can bring back the old file, but never leaves a damaged one. With `later`, this is only
/// true after sync(). That is faster for many files.
enum class SyncTime { now, later };

/// Writes a file and creates the folders that it needs. If this fails, returns false and leaves the old file as it
/// was.
bool write(const std::string& devicePath, std::string_view bytes, SyncTime syncTime = SyncTime::now);
/// Waits until all written files are safe from a power loss. Returns false if this fails.
bool sync();
/// Creates all missing folders for the file.
bool makeFolderFor(const std::string& devicePath);
/// Returns false if there was no such file.
bool remove(const std::string& devicePath);

}  // namespace files
