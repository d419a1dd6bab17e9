#include "tests/ResourceTree.h"

#include <fstream>

#include "src/app/BuildSettings.h"
#include "src/app/ZupUtility.h"
#include "src/platform/initialFiles.h"

ResourceTree::ResourceTree()
    : server_(root_), http_("resourceServer", [this](auto& http) {
        std::filesystem::create_directory(root_);
        server_.addHandlers(http);
      }) {
  buildSettings().resourceServer = http_.address();
  write("/clientinfo.txt", "0\nBack at noon\nhttp://details\n7, 12, 33\n0\nhttp://store\n");
  write("/patch/patchversion.txt", "\357\273\2771\n");  // begins with a byte order mark, as some editors write it
  for (const InitialFile& file : initialFiles()) offer(file.folder, file.file, "<plist/> " + file.file);
}

void ResourceTree::write(const std::string& path, const std::string& bytes) const {
  const std::string diskPath = root_.string() + path;
  std::filesystem::create_directories(std::filesystem::path(diskPath).parent_path());
  std::ofstream(diskPath, std::ios::binary) << bytes;
}

void ResourceTree::offer(const std::string& folder, const std::string& file, const std::string& bytes) {
  const std::string key = folder + "/" + file;
  write("/patch_new" + key, bytes);
  const uint32_t crc = ZupUtility::calcCRC(bytes.data(), bytes.size(), 0);
  lines_[key] = folder + "/\t" + file + "\t" + std::to_string(crc) + "\r\n";
  std::string list;
  for (const auto& [name, line] : lines_) list += line;
  write("/patch/downloadlist.txt", list);
}
