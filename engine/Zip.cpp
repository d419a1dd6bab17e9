#include "engine/Zip.h"

#include <minizip/unzip.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <filesystem>

#include "engine/Log.h"

bool ZipArchive::Entry::holds(std::string_view bytes) const {
  return bytes.size() == size && crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()) == checksum;
}

std::unique_ptr<ZipArchive> ZipArchive::open(const std::string& diskPath) {
  std::unique_ptr<ZipArchive> archive(new ZipArchive(unzOpen64(diskPath.c_str())));
  return archive->archive_ && archive->readDirectory() ? std::move(archive) : nullptr;
}

void ZipArchive::Close::operator()(void* archive) const { unzClose(archive); }

bool ZipArchive::readDirectory() {
  unz_global_info64 info;
  if (unzGetGlobalInfo64(archive_.get(), &info) != UNZ_OK) return false;
  uint64_t total = 0;
  int result = info.number_entry > 0 ? unzGoToFirstFile(archive_.get()) : UNZ_END_OF_LIST_OF_FILE;
  while (result == UNZ_OK) {
    std::array<char, 4096> name{};
    unz_file_info64 entry;
    unz64_file_pos place;
    if (unzGetCurrentFileInfo64(archive_.get(), &entry, name.data(), name.size() - 1, nullptr, 0, nullptr, 0) !=
            UNZ_OK ||
        unzGetFilePos64(archive_.get(), &place) != UNZ_OK)
      return false;
    // What is too large by itself is never unpacked.
    if (entry.uncompressed_size <= largestEntry) total += entry.uncompressed_size;
    if (total > largestTotal) {
      logLine("archive too large");
      return false;
    }
    entries_.push_back({name.data(), entry.uncompressed_size, static_cast<uint32_t>(entry.crc),
                        place.pos_in_zip_directory, place.num_of_file});
    result = unzGoToNextFile(archive_.get());
  }
  return result == UNZ_END_OF_LIST_OF_FILE;
}

bool ZipArchive::read(const Entry& entry, char* buffer) {
  const unz64_file_pos place{entry.directoryOffset, entry.number};
  if (unzGoToFilePos64(archive_.get(), &place) != UNZ_OK || unzOpenCurrentFile(archive_.get()) != UNZ_OK)
    return false;
  constexpr uint64_t atOnce = 1 << 30;
  uint64_t done = 0;
  int count = 1;
  while (done < entry.size && count > 0) {
    count =
        unzReadCurrentFile(archive_.get(), buffer + done, static_cast<unsigned>(std::min(entry.size - done, atOnce)));
    done += std::max(count, 0);
  }
  // Closing compares the checksum.
  return unzCloseCurrentFile(archive_.get()) == UNZ_OK && done == entry.size;
}

bool staysInside(const std::string& entryName) {
  const std::filesystem::path path(entryName);
  return path.is_relative() && std::find(path.begin(), path.end(), "..") == path.end();
}
