#include <zlib.h>

#include <ctime>
#include <fstream>
#include <iostream>
#include <pugixml.hpp>
#include <regex>
#include <set>

#include "content/publish/Stories.h"
#include "content/publish/Table.h"
#include "content/publish/Validation.h"
#include "src/platform/initialFiles.h"

namespace {

namespace fs = std::filesystem;

/// Returns the text files of a folder. Other files, such as the backup copies of editors, are left out.
std::vector<fs::path> textsIn(const fs::path& folder) {
  std::vector<fs::path> texts;
  for (const auto& file : fs::directory_iterator(folder))
    if (file.is_regular_file() && file.path().extension() == ".txt") texts.push_back(file);
  return texts;
}

/// Adds an empty table for each chain of requests that the game fetches, but for which there are no quests.
void addEmptyRequestTables(Tables& tables) {
  static const std::regex requests("story_quest(_ment)?\\d{3,}\\.plist");
  for (const InitialFile& file : initialFiles())
    if (std::regex_match(file.file, requests)) tables[fs::path(file.file).stem()];
}

Tables readTables(const fs::path& folder) {
  Tables tables;
  for (const fs::path& file : textsIn(folder)) tables[file.stem()] = readTable(file);
  for (const fs::path& file : textsIn(folder / "stories")) addStory(tables, file.stem(), readTable(file));
  addRequests(tables, folder / "requests");
  addEmptyRequestTables(tables);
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

/// Writes the list that tells the game which files exist, and which of its own files are out of date.
void writeDownloadList(const fs::path& list, const fs::path& files) {
  std::set<fs::path> sorted;
  for (const auto& file : fs::recursive_directory_iterator(files))
    if (file.is_regular_file()) sorted.insert(file.path());
  std::ofstream lines(list);
  for (const fs::path& file : sorted)
    lines << '/' << fs::relative(file.parent_path(), files).string() << "/\t" << file.filename().string() << '\t'
          << checksum(file) << '\n';
  if (!lines.flush()) throw std::runtime_error("Could not write " + list.string());
}

void expectWhatTheGameFetches(const fs::path& files) {
  std::set<fs::path> fetched;
  for (const auto& [folder, file, isRequired] : initialFiles()) {
    const fs::path path = folder.substr(1) + "/" + file;
    fetched.insert(path);
    if (isRequired && !fs::exists(files / path))
      throw std::runtime_error("Nobody could play without " + path.string());
  }
  for (const auto& table : fs::directory_iterator(files / "Plist"))
    if (const fs::path path = fs::relative(table, files); !fetched.contains(path))
      throw std::runtime_error("The game doesn't fetch " + path.string() + ": see src/platform/initialFiles.cpp");
}

}  // namespace

/// publish-content CONTENT PICTURES MOVEMENTS SERVER: creates the folder SERVER with everything that the resource
/// server serves. If there is a mistake, the previous folder stays as it is.
int main(int count, char** arguments) try {
  if (count < 5) throw std::runtime_error("usage: publish-content CONTENT PICTURES MOVEMENTS SERVER");
  const fs::path content = arguments[1], pictures = arguments[2], movements = arguments[3];
  const fs::path served = (fs::path(arguments[4]) / "").parent_path(), server = served.string() + ".new";
  const fs::path files = server / "patch_new";
  const Tables tables = readTables(content / "tables");
  fs::remove_all(server);
  fs::create_directories(server / "patch");
  fs::copy(pictures / "server", files, fs::copy_options::recursive);
  fs::copy(movements / "server", files, fs::copy_options::recursive);
  fs::copy(pictures / "players", server, fs::copy_options::recursive);
  fs::create_directories(files / "Plist");
  for (const auto& [name, rows] : tables) writePropertyList(files / "Plist" / (name + ".plist"), rows);

  expectWhatTheGameFetches(files);
  validateTables(tables, files);
  fs::copy(content / "clientinfo.txt", server);
  writeDownloadList(server / "patch/downloadlist.txt", files);
  // A higher version number makes the players' devices fetch the tables again. Otherwise they wouldn't notice the
  // changes.
  if (!(std::ofstream(server / "patch/patchversion.txt") << std::time(nullptr) << '\n').flush())
    throw std::runtime_error("Could not write the version number");
  // Replaces the whole folder at once. Otherwise a game that is fetching files could take one that isn't there yet
  // for one that doesn't exist.
  const fs::path last = served.string() + ".last";
  fs::remove_all(last);
  if (fs::exists(served)) fs::rename(served, last);
  fs::rename(server, served);
  fs::remove_all(last);
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
