#include <zlib.h>

#include <ctime>
#include <fstream>
#include <iostream>
#include <pugixml.hpp>
#include <set>

#include "content/publish/Stories.h"
#include "content/publish/Table.h"

namespace {

namespace fs = std::filesystem;

Tables readTables(const fs::path& folder) {
  Tables tables;
  for (const auto& file : fs::directory_iterator(folder))
    if (file.is_regular_file()) tables[file.path().stem()] = readTable(file);
  for (const auto& file : fs::directory_iterator(folder / "stories"))
    addStory(tables, file.path().stem(), readTable(file));
  addRequests(tables, folder / "requests");
  return tables;
}

void writePropertyList(const fs::path& file, const Rows& rows) {
  pugi::xml_document document;
  pugi::xml_node list = document.append_child("plist");
  list.append_attribute("version") = "1.0";
  list = list.append_child("array");
  for (const Row& row : rows) {
    pugi::xml_node fields = list.append_child("dict");
    for (const auto& [key, value] : row) {
      fields.append_child("key").text() = key.c_str();
      fields.append_child("string").text() = value.c_str();
    }
  }
  if (!document.save_file(file.c_str(), " ")) throw std::runtime_error("Could not write " + file.string());
}

unsigned long checksum(const fs::path& file) {
  std::ifstream stream(file, std::ios::binary);
  const std::string bytes(std::istreambuf_iterator<char>(stream), {});
  return crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size());
}

/// By this list the game knows which files there are, and which of its own have become old.
void writeDownloadList(const fs::path& list, const fs::path& files) {
  std::set<fs::path> sorted;
  for (const auto& file : fs::recursive_directory_iterator(files))
    if (file.is_regular_file()) sorted.insert(file.path());
  std::ofstream lines(list);
  for (const fs::path& file : sorted)
    lines << '/' << fs::relative(file.parent_path(), files).string() << "/\t" << file.filename().string() << '\t'
          << checksum(file) << '\n';
}

}  // namespace

/// publish-content CONTENT PICTURES MOVEMENTS SERVER: lays out what the resource server serves, in a folder that is
/// made anew.
int main(int, char** arguments) try {
  const fs::path content = arguments[1], pictures = arguments[2], movements = arguments[3], server = arguments[4];
  const fs::path files = server / "patch_new";
  fs::remove_all(server);
  fs::create_directories(server / "patch");
  fs::copy(pictures / "server", files, fs::copy_options::recursive);
  fs::copy(movements / "server", files, fs::copy_options::recursive);
  fs::copy(pictures / "players", server, fs::copy_options::recursive);
  fs::create_directories(files / "Plist");
  for (const auto& [name, rows] : readTables(content / "tables"))
    writePropertyList(files / "Plist" / (name + ".plist"), rows);

  fs::copy(content / "clientinfo.txt", server);
  writeDownloadList(server / "patch/downloadlist.txt", files);
  // Whoever has played before fetches everything again: his list knows nothing of what has changed.
  std::ofstream(server / "patch/patchversion.txt") << std::time(nullptr) << '\n';
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
