#include "engine/Files.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <cstring>
#include <filesystem>
#include <thread>

#include "engine/Frames.h"
#include "engine/Plist.h"
#include "engine/Settings.h"
#include "engine/Sprite.h"
#include "engine/Zip.h"
#include "src/app/paths.h"
#include "src/launch/AppDelegate.h"
#include "tests/Archive.h"
#include "tests/Stage.h"

namespace {

const std::string folder = writableFolder;

TEST(Files, PatchedFilesReplaceUnpackedAndPackagedOnes) {
  const Stage stage;
  ASSERT_TRUE(files::read(fontFile));
  files::write(std::string(PATH_ANDROID_RESOURCE) + fontFile, "patched");
  EXPECT_EQ(files::read(fontFile), "patched");
  files::write(folder + "data/other", "unpacked");
  EXPECT_EQ(files::read("other"), "unpacked");
  files::write(std::string(PATH_ANDROID_RESOURCE) + "other", "patched");
  EXPECT_EQ(files::read("other"), "patched");
  EXPECT_FALSE(files::exists("missing"));
  EXPECT_FALSE(files::read("missing"));
}

TEST(Files, DamagedFilesAreUnpackedAgain) {
  const Stage stage;
  const std::string content = *files::read(fontFile);
  const std::string unpacked = folder + "data/" + fontFile;
  for (const std::string& damaged : {std::string(), std::string(content.size(), '\0')}) {
    files::write(unpacked, damaged);
    EXPECT_EQ(files::read(fontFile), content);
    EXPECT_EQ(files::read(unpacked), content);
  }
}

TEST(Files, FailedWriteKeepsTheOldFile) {
  const Stage stage;
  const std::string name = folder + "a/b/c.txt";
  ASSERT_TRUE(files::write(name, "old"));
  std::filesystem::create_directories(files::toDiskPath(folder + "taken/inside"));
  EXPECT_FALSE(files::write(folder + "taken", "new"));
  EXPECT_FALSE(files::write(name + "/below-a-file", "new"));
  EXPECT_EQ(files::read(name), "old");
  const auto entries = std::filesystem::directory_iterator(files::toDiskPath(folder));
  EXPECT_EQ(std::distance(begin(entries), end(entries)), 2);
}

TEST(Files, WriteReplacesAnEmptyFolderWithTheSameName) {
  const Stage stage;
  const std::string name = folder + "files/Plist/license.plist";
  std::filesystem::create_directories(files::toDiskPath(name));
  EXPECT_TRUE(files::write(name, "new"));
  EXPECT_EQ(files::read(name), "new");
}

TEST(Files, NextStartDeletesHalfWrittenFiles) {
  const Stage stage;
  const std::string place = folder + "files/Plist/";
  for (const char* name : {"a.plist", "a.plist.part12", "a.part", "a.partner"}) files::write(place + name, "x");
  prepareGame(files::toDiskPath(""), SAMPLE_PACKAGE);
  EXPECT_FALSE(files::exists(place + "a.plist.part12"));
  for (const char* name : {"a.plist", "a.part", "a.partner"}) EXPECT_TRUE(files::exists(place + name)) << name;
}

TEST(Files, NothingIsWrittenOutsideTheDeviceFolder) {
  const Stage stage;
  for (const std::string& name : {std::string("cache.txt"), folder + "../../../../outside.txt", std::string("..")}) {
    EXPECT_FALSE(files::write(name, "x")) << name;
    EXPECT_FALSE(files::exists(name)) << name;
    EXPECT_FALSE(files::remove(name)) << name;
  }
}

TEST(Files, WritingToAFullDiskFailsAndKeepsTheOldFile) {
  const Stage stage;
  ASSERT_TRUE(files::write("/x", "old"));
  // Limits the size of files, as if the disk were nearly full.
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit limit;
  getrlimit(RLIMIT_FSIZE, &limit);
  limit.rlim_cur = 1000;
  setrlimit(RLIMIT_FSIZE, &limit);
  EXPECT_FALSE(files::write("/x", std::string(5000, 'x')));
  EXPECT_FALSE(Pixels(1000, 1000).savePng(files::toDiskPath("/x.png")));
  EXPECT_FALSE(Pixels(1000, 1000).saveJpeg(files::toDiskPath("/x.jpg")));
  EXPECT_EQ(files::read("/x"), "old");
  EXPECT_FALSE(files::exists("/x.jpg"));
}

TEST(Files, CanBeDeletedWhileTheyAreRead) {
  const Stage stage;
  const std::jthread writer([](std::stop_token stop) {
    while (!stop.stop_requested()) {
      files::write("/photo", "smile");
      files::remove("/photo");
    }
  });
  for (int i = 0; i < 20000; ++i) EXPECT_EQ(files::read("/photo").value_or("smile"), "smile");
}

/// Changes the last `entries` entries of an archive: they claim that they have `size` bytes when they are unpacked.
void claimSize(const std::string& archive, uint32_t size, int entries) {
  std::string bytes = *files::read(archive);
  constexpr size_t sizeInDirectoryEntry = 24;
  for (size_t position = bytes.size(); entries > 0; --entries) {
    position = bytes.rfind("PK\1\2", position - 1);
    std::memcpy(&bytes[position + sizeInDirectoryEntry], &size, sizeof size);
  }
  files::write(archive, bytes);
}

TEST(Files, ArchiveThatClaimsMoreThanOneGigabyteIsRejected) {
  const Stage stage;
  std::vector<std::pair<std::string, std::string>> entries;
  for (int i = 0; i < 6; ++i) entries.emplace_back(std::to_string(i), "text");
  writeArchive(files::toDiskPath("/a.zip"), entries);
  claimSize("/a.zip", ZipArchive::maxEntrySize, 5);
  EXPECT_TRUE(ZipArchive::open(files::toDiskPath("/a.zip")));
  claimSize("/a.zip", ZipArchive::maxEntrySize, 6);
  EXPECT_FALSE(ZipArchive::open(files::toDiskPath("/a.zip")));
}

TEST(Files, PackagedFileThatClaimsAHugeSizeIsIgnored) {
  const Stage stage;
  writeArchive(files::toDiskPath("/package.zip"), {{"assets/small", "text"}, {"assets/huge", "text"}});
  claimSize("/package.zip", 0xFFFFFFF0, 1);
  prepareGame(files::toDiskPath(""), files::toDiskPath("/package.zip"));
  EXPECT_EQ(files::read("small"), "text");
  EXPECT_FALSE(files::exists("huge"));
}

TEST(Settings, AreWrittenToTheirFileAndRemovedFromIt) {
  const Stage stage;
  settings::setBool("sound", true);
  settings::setInt("level", 12);
  settings::setText("name", "미용실 \"😀\"");
  settings::flush();
  const auto written = files::read(folder + "settings.json");
  ASSERT_TRUE(written);
  EXPECT_NE(written->find("level"), std::string::npos);
  EXPECT_NE(settings::getText("sound"), "");
  EXPECT_TRUE(settings::getBool("missing", true));

  settings::remove("level");
  EXPECT_EQ(settings::getInt("level", 5), 5);
  settings::flush();
  EXPECT_EQ(files::read(folder + "settings.json")->find("level"), std::string::npos);
  settings::removeAll();
  EXPECT_FALSE(settings::getBool("sound"));
  EXPECT_FALSE(files::exists(folder + "settings.json"));
}

TEST(Settings, AreReadFromTheFile) {
  const Stage stage;
  files::write(folder + "settings.json", R"({"level":"12","name":"미용실"})");
  EXPECT_EQ(settings::getInt("level"), 12);
  EXPECT_EQ(settings::getText("name"), "미용실");
}

TEST(Settings, ValueOfTheWrongTypeDoesNotAffectOthers) {
  const Stage stage;
  files::write(folder + "settings.json", R"({"level": [1], "name": "미용실"})");
  EXPECT_EQ(settings::getInt("level", 5), 5);
  EXPECT_EQ(settings::getText("name"), "미용실");
}

TEST(Settings, BrokenFileIsKeptUnderAnotherName) {
  const Stage stage;
  files::write(folder + "settings.json", "{\"level\": 1");
  EXPECT_EQ(settings::getInt("level", 5), 5);
  settings::setInt("level", 6);
  settings::flush();
  int renamedFiles = 0;
  for (const auto& entry : std::filesystem::directory_iterator(files::toDiskPath(folder)))
    if (entry.path().string().find("unreadable") != std::string::npos) ++renamedFiles;
  EXPECT_EQ(renamedFiles, 1);
}

TEST(Plist, ReadsNestedValuesAndRejectsBrokenFiles) {
  const Stage stage;
  files::write("/list.plist", R"(<?xml version="1.0"?><plist version="1.0"><dict>
      <key>rows</key><array><dict><key>id</key><integer>7</integer></dict><string>a &amp; b</string></array>
      <key>on</key><true/></dict></plist>)");
  const auto list = readPlist("/list.plist");
  ASSERT_TRUE(list);
  EXPECT_EQ((*list)["rows"].list().at(0)["id"].text(), "7");
  EXPECT_EQ((*list)["rows"].list().at(1).text(), "a & b");
  EXPECT_EQ((*list)["on"].text(), "1");
  files::write("/broken.plist", "<plist><dict>");
  EXPECT_FALSE(readPlist("/broken.plist"));
  EXPECT_FALSE(readPlist("/missing.plist"));
}

TEST(Frames, AreFoundByNameWhileTheirSheetIsUsed) {
  const Stage stage;
  files::makeFolderFor("/sheets/tiles.png");
  ASSERT_TRUE(Pixels(64, 64, {}).savePng(files::toDiskPath("/sheets/tiles.png")));
  files::write("/sheets/tiles.plist",
               R"(<plist><dict><key>image</key><string>tiles.png</string><key>frames</key><dict>
      <key>wood.png</key><dict><key>x</key><integer>8</integer><key>y</key><integer>16</integer>
      <key>width</key><integer>32</integer><key>height</key><integer>4</integer></dict></dict></dict></plist>)");
  ASSERT_TRUE(frames::addSheet("/sheets/tiles.plist"));
  Ptr<Sprite> sprite = new Sprite(frames::find("wood.png"));
  EXPECT_EQ(sprite->frame().textureArea, (Rect{8, 16, 32, 4}));
  EXPECT_EQ(sprite->size(), (Size{16, 2}));

  frames::removeUnused();
  EXPECT_TRUE(frames::find("wood.png"));
  sprite = nullptr;
  Ref::destroyUnheldObjects();
  frames::removeUnused();
  EXPECT_FALSE(frames::find("wood.png"));
}

}  // namespace
