#include "src/platform/UnzipUtil.h"

#include <gtest/gtest.h>

#include "engine/Chance.h"
#include "engine/Files.h"
#include "src/app/paths.h"
#include "src/platform/QJBundleCopy.h"
#include "tests/Archive.h"
#include "tests/Stage.h"

namespace {

struct Listener : Ref {
  void complete(UnzipUtil*) { ended = "complete"; }
  void error(UnzipUtil*) { ended = "error"; }
  std::string ended;
};

class Unzip : public testing::Test {
 protected:
  Unzip() {
    unzip->setSelecter({listener.get(), &Listener::complete}, {listener.get(), &Listener::error});
    unzip->setRemoveString("assets/Resources/");
    files::makeFolderFor(archive);
  }
  std::string runToEnd(const std::vector<std::pair<std::string, std::string>>& entries) {
    writeArchive(files::toDiskPath(archive), entries);
    EXPECT_TRUE(unzip->unzip(archive, "data", {"assets/Resources/"}));
    return waitForEnd();
  }
  std::string waitForEnd() {
    stage.waitFor([&] { return !listener->ended.empty(); });
    return listener->ended;
  }
  std::optional<std::string> unpacked(const std::string& name) {
    return files::read(writableFolder + ("data/" + name));
  }

  const std::string archive = "/downloads/test.zip";
  Stage stage;
  const Ptr<Listener> listener = new Listener;
  const Ptr<UnzipUtil> unzip = new UnzipUtil;
};

TEST_F(Unzip, TakesWhatPassesTheFilterWhereverItStands) {
  EXPECT_EQ(runToEnd({{"classes.dex", "x"},
                      {"assets/Resources/Plist/x.plist", "rows"},
                      {"META-INF/MANIFEST.MF", "x"},
                      {"assets/Resources/Empty/", ""},
                      {"assets/Resources/a.png", std::string(1000000, 'a')}}),
            "complete");
  EXPECT_EQ(unzip->getMaxCount(), 3);
  EXPECT_EQ(unzip->getCount(), 3);
  EXPECT_EQ(unpacked("Plist/x.plist"), "rows");
  EXPECT_EQ(unpacked("a.png"), std::string(1000000, 'a'));
  EXPECT_TRUE(files::exists(std::string(writableFolder) + "data/Empty"));
  EXPECT_FALSE(unpacked("classes.dex"));
}

TEST_F(Unzip, NothingLeavesTheFolder) {
  EXPECT_EQ(runToEnd({{"assets/Resources/../../escaped", "x"},
                      {"assets/Resources//escaped", "x"},
                      {".assets/Resources/./../escaped", "x"},
                      {"assets/Resources/kept", "x"}}),
            "complete");
  EXPECT_TRUE(unpacked("kept"));
  EXPECT_EQ(unzip->getCount(), 1);
  for (const char* name : {"/escaped", "/data/data/escaped", "/data/data/com.zupzup.VANTORELLE/escaped"})
    EXPECT_FALSE(files::exists(name)) << name;
}

TEST_F(Unzip, ADamagedArchiveEndsInAnError) {
  std::string noise(1000, 0);
  for (char& c : noise) c = static_cast<char>(chance::next());
  writeArchive(files::toDiskPath(archive), {{"assets/Resources/a", noise}});
  std::string bytes = *files::read(archive);
  bytes[500] ^= 0x55;
  files::write(archive, bytes);
  ASSERT_TRUE(unzip->unzip(archive, "data/", {}));
  EXPECT_EQ(waitForEnd(), "error");
}

TEST_F(Unzip, WithoutAnArchiveItDoesNotStart) {
  EXPECT_FALSE(unzip->unzip("/missing.zip", "data/", {}));
  EXPECT_FALSE(unzip->unzip("", "data/", {}));
  files::write(archive, "no archive");
  EXPECT_FALSE(unzip->unzip(archive, "data/", {}));
}

TEST(QJBundleCopy, DeletesFilesAndLeavesFolders) {
  const Stage stage;
  for (const char* file : {"/photos/a.jpg", "/photos/b.jpg", "/photos/folder/c.jpg"}) files::write(file, "x");
  EXPECT_EQ(QJBundleCopy::deleteDirectoryAllFiles("/photos"), QJBundleCopy::done);
  EXPECT_FALSE(files::exists("/photos/a.jpg"));
  EXPECT_FALSE(files::exists("/photos/b.jpg"));
  EXPECT_TRUE(files::exists("/photos/folder/c.jpg"));
  EXPECT_EQ(QJBundleCopy::deleteDirectoryAllFiles("/missing"), QJBundleCopy::noFolder);
}

TEST_F(Unzip, OneArchiveAfterTheOther) {
  EXPECT_EQ(runToEnd({{"assets/Resources/first", "1"}}), "complete");
  listener->ended = "";
  std::vector<std::pair<std::string, std::string>> entries;
  for (int i = 0; i < 100; ++i)
    entries.emplace_back("assets/Resources/" + std::to_string(i), std::string(300000, 'x'));
  EXPECT_EQ(runToEnd(entries), "complete");
  EXPECT_EQ(unzip->getCount(), 100);
  EXPECT_TRUE(unpacked("99"));
}

}  // namespace
