#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

/// Reads a zip archive. Only one thread may use it at a time.
class ZipArchive {
 public:
  /// The largest size of an unpacked entry, in bytes. All files of the game are much smaller. An entry that states a
  /// larger size is damaged or forged, so no memory is allocated for it.
  static constexpr uint64_t maxEntrySize = 200 * 1024 * 1024;
  /// The largest size of all unpacked entries together, in bytes. Without this limit, a small archive could fill the
  /// whole disk.
  static constexpr uint64_t maxTotalSize = 1024 * 1024 * 1024;

  struct Entry {
    std::string name;
    uint64_t size;  // in bytes, unpacked
    uint32_t checksum;
    // The position of the entry in the archive's directory, in bytes and as the entry's number
    uint64_t directoryOffset;
    uint64_t directoryIndex;

    bool isFolder() const { return name.ends_with('/'); }
    /// Whether `bytes` is the unpacked content of this entry.
    bool matches(std::string_view bytes) const;
  };

  /// `diskPath` is a path on this machine. Returns null if there is no archive, if its directory is damaged, or if
  /// its entries are larger than `maxTotalSize` together.
  static std::unique_ptr<ZipArchive> open(const std::string& diskPath);

  const std::vector<Entry>& entries() const { return entries_; }
  /// Unpacks an entry into a buffer that has at least the entry's size. Returns false if the entry is damaged.
  bool read(const Entry& entry, char* buffer);

 private:
  struct CloseArchive {
    void operator()(void* archive) const;
  };

  explicit ZipArchive(void* archive) : archive_(archive) {}
  bool readDirectory();

  std::unique_ptr<void, CloseArchive> archive_;  // the zip library's object for the archive
  std::vector<Entry> entries_;
};

/// Whether an entry stays inside the folder into which it is unpacked: the name is a relative path without "..".
bool staysInsideFolder(const std::string& entryName);
