#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

/// Reads a zip archive. One thread at a time.
class ZipArchive {
 public:
  /// Unpacked. Nothing of ours comes near it; what claims more is damaged or a lie, and nobody makes room for it.
  static constexpr uint64_t largestEntry = 200 * 1024 * 1024;
  /// What an archive's entries may be together: a small one can claim more than any disk holds.
  static constexpr uint64_t largestTotal = 1024 * 1024 * 1024;

  struct Entry {
    std::string name;
    uint64_t size;  // unpacked
    uint32_t checksum;
    // Where the archive's directory speaks of it.
    uint64_t directoryOffset;
    uint64_t number;

    bool isFolder() const { return name.ends_with('/'); }
    /// Whether this is what it unpacks to.
    bool holds(std::string_view bytes) const;
  };

  /// `diskPath` is a path on this machine. Null when there is no archive, its directory is damaged, or it is too
  /// large.
  static std::unique_ptr<ZipArchive> open(const std::string& diskPath);

  /// In the archive's order.
  const std::vector<Entry>& entries() const { return entries_; }
  /// Unpacks an entry into a buffer of at least its size; false when the archive is damaged there.
  bool read(const Entry& entry, char* buffer);

 private:
  struct Close {
    void operator()(void* archive) const;
  };

  explicit ZipArchive(void* archive) : archive_(archive) {}
  bool readDirectory();

  std::unique_ptr<void, Close> archive_;
  std::vector<Entry> entries_;
};

/// Whether an archive entry stays inside the folder it is unpacked to: not absolute, and no ".." on its way.
bool staysInside(const std::string& entryName);
