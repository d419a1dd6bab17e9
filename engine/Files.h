#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// The device's files. A name that begins with "/" is a place on the device and lies below its root folder: nothing
/// on a phone, a folder of the player's on a desktop, a fresh one in each test. Any other name is looked for along
/// the search path. Any thread, once set up.
namespace files {

struct Places {
  /// The device's root folder on this machine.
  std::string deviceRoot;
  /// Where the application may write: a place on the device, ending in "/".
  std::string writablePath;
  /// The archive that the application was installed from, on this machine.
  std::string package;
  // Where relative names are looked for, one after the other. The first two are places on the device.
  std::string patchedFolder;
  std::string unpackedFolder;
  std::vector<std::string> packageFolders;
};
/// Also clears away what an earlier process has left half written.
void setUp(Places places);

std::string writablePath();
/// The application's package, as a place on the device.
std::string packagePath();

/// Where a place on the device lies on this machine, whether or not anything is there.
std::string onDisk(const std::string& deviceName);

bool exists(const std::string& name);
/// The whole file, or nothing when it cannot be read. What was unpacked and has been damaged since is unpacked again.
std::optional<std::string> read(const std::string& name);
/// The same without the byte order mark that some editors begin a text with.
std::optional<std::string> readText(const std::string& name);
/// The application's own file of that name, whatever was patched over it.
std::optional<std::string> readOriginal(const std::string& name);

// Names that lead out of the device are refused.

/// When a written file outlives a loss of power: one of many needs to only when sync() has made them all safe.
enum class Safe { now, afterSync };

/// Writes the whole file or leaves the old one as it was; makes the folders it needs.
bool write(const std::string& deviceName, std::string_view bytes, Safe safe = Safe::now);
/// Waits until everything that was written is safe; false when that cannot be said.
bool sync();
/// Makes every missing folder on the way to the file.
bool makeFolderFor(const std::string& deviceName);
/// False when there was nothing to remove.
bool remove(const std::string& deviceName);

}  // namespace files
