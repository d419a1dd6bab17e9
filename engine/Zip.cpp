#include "engine/Zip.h"

#include <fcntl.h>
#include <minizip/unzip.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <filesystem>

#include "engine/Log.h"

namespace {

/// Reads the archive's file for the zip library. It reads whole blocks, because the library asks for only a few bytes
/// at a time. It also keeps its own position in the file. The tests fork processes, and all of them share the
/// system's position: each process would move it for the others.
class ArchiveFile {
 public:
  static void* open(void*, const void* path, int) {
    const int file = ::open(static_cast<const char*>(path), O_RDONLY | O_CLOEXEC);
    struct stat status {};
    if (file >= 0 && fstat(file, &status) == 0) return new ArchiveFile(file, static_cast<uint64_t>(status.st_size));
    if (file >= 0) ::close(file);
    return nullptr;
  }
  static int close(void*, void* stream) {
    delete static_cast<ArchiveFile*>(stream);
    return 0;
  }
  static uLong read(void*, void* stream, void* buffer, uLong size) {
    auto& file = *static_cast<ArchiveFile*>(stream);
    uLong copied = 0;
    while (copied < size && file.readBlockIfNeeded()) {
      const size_t count = std::min<size_t>(size - copied, file.blockStart_ + file.blockSize_ - file.position_);
      std::memcpy(static_cast<char*>(buffer) + copied, &file.block_[file.position_ - file.blockStart_], count);
      file.position_ += count;
      copied += count;
    }
    return copied;
  }
  static ZPOS64_T tell(void*, void* stream) { return static_cast<ArchiveFile*>(stream)->position_; }
  static long seek(void*, void* stream, ZPOS64_T offset, int origin) {
    auto& file = *static_cast<ArchiveFile*>(stream);
    file.position_ = offset + (origin == SEEK_SET ? 0 : origin == SEEK_CUR ? file.position_ : file.size_);
    return 0;
  }
  static int error(void*, void*) { return 0; }  // not needed: after an error, read() returns fewer bytes

 private:
  ArchiveFile(int file, uint64_t size) : file_(file), size_(size) {}
  ~ArchiveFile() { ::close(file_); }

  /// Whether there are bytes at the current position. Reads the next block if necessary.
  bool readBlockIfNeeded() {
    if (position_ >= blockStart_ && position_ < blockStart_ + blockSize_) return true;
    const ssize_t count = pread(file_, block_.data(), block_.size(), static_cast<off_t>(position_));
    blockStart_ = position_;
    blockSize_ = static_cast<size_t>(std::max<ssize_t>(count, 0));
    return blockSize_ > 0;
  }

  const int file_;
  const uint64_t size_;
  uint64_t position_ = 0;
  std::array<char, 16384> block_;
  uint64_t blockStart_ = 0;  // position of `block_` in the file
  size_t blockSize_ = 0;
};

/// The functions that the zip library calls to read the archive.
zlib_filefunc64_def archiveFileFunctions() {
  return {ArchiveFile::open, ArchiveFile::read,  /*write=*/nullptr,  ArchiveFile::tell,
          ArchiveFile::seek, ArchiveFile::close, ArchiveFile::error, /*argumentForAll=*/nullptr};
}

}  // namespace

bool ZipArchive::Entry::matches(std::string_view bytes) const {
  return bytes.size() == size && crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()) == checksum;
}

std::unique_ptr<ZipArchive> ZipArchive::open(const std::string& diskPath) {
  zlib_filefunc64_def functions = archiveFileFunctions();
  std::unique_ptr<ZipArchive> archive(new ZipArchive(unzOpen2_64(diskPath.c_str(), &functions)));
  return archive->archive_ && archive->readDirectory() ? std::move(archive) : nullptr;
}

void ZipArchive::CloseArchive::operator()(void* archive) const { unzClose(archive); }

bool ZipArchive::readDirectory() {
  unz_global_info64 info;
  if (unzGetGlobalInfo64(archive_.get(), &info) != UNZ_OK) return false;
  uint64_t totalSize = 0;
  int result = info.number_entry > 0 ? unzGoToFirstFile(archive_.get()) : UNZ_END_OF_LIST_OF_FILE;
  while (result == UNZ_OK) {
    std::array<char, 4096> name{};
    unz_file_info64 entry;
    unz64_file_pos position;
    if (unzGetCurrentFileInfo64(archive_.get(), &entry, name.data(), name.size() - 1, nullptr, 0, nullptr, 0) !=
            UNZ_OK ||
        unzGetFilePos64(archive_.get(), &position) != UNZ_OK)
      return false;
    // Entries that are too large are never unpacked, so they don't count.
    if (entry.uncompressed_size <= maxEntrySize) totalSize += entry.uncompressed_size;
    if (totalSize > maxTotalSize) {
      logLine("archive too large");
      return false;
    }
    entries_.push_back({name.data(), entry.uncompressed_size, static_cast<uint32_t>(entry.crc),
                        position.pos_in_zip_directory, position.num_of_file});
    result = unzGoToNextFile(archive_.get());
  }
  return result == UNZ_END_OF_LIST_OF_FILE;
}

bool ZipArchive::read(const Entry& entry, char* buffer) {
  const unz64_file_pos position{entry.directoryOffset, entry.directoryIndex};
  if (unzGoToFilePos64(archive_.get(), &position) != UNZ_OK || unzOpenCurrentFile(archive_.get()) != UNZ_OK)
    return false;
  constexpr uint64_t maxBytesPerRead = 1 << 30;
  uint64_t totalRead = 0;
  int bytesRead = 1;  // by the last call; 0 at the end of the entry, negative after an error
  while (totalRead < entry.size && bytesRead > 0) {
    bytesRead = unzReadCurrentFile(archive_.get(), buffer + totalRead,
                                   static_cast<unsigned>(std::min(entry.size - totalRead, maxBytesPerRead)));
    totalRead += std::max(bytesRead, 0);
  }
  // Closing also compares the checksum.
  return unzCloseCurrentFile(archive_.get()) == UNZ_OK && totalRead == entry.size;
}

bool staysInsideFolder(const std::string& entryName) {
  const std::filesystem::path path(entryName);
  return path.is_relative() && std::find(path.begin(), path.end(), "..") == path.end();
}
