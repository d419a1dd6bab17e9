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
  void complete(UnzipUtil*) { result = "complete"; }
  void error(UnzipUtil*) { result = "error"; }
  std::string result;
};

class Unzip : public testing::Test {
 protected:
  Unzip() {
    unzip->setSelecter({listener.get(), &Listener::complete}, {listener.get(), &Listener::error});
    unzip->setRemoveString("assets/Resources/");
    files::makeFolderFor(archive);
  }
  std::string extractArchive(const std::vector<std::pair<std::string, std::string>>& entries) {
    writeArchive(files::toDiskPath(archive), entries);
    EXPECT_TRUE(unzip->unzip(archive, "data", {"assets/Resources/"}));
    return waitForResult();
  }
  std::string waitForResult() {
    stage.waitFor([&] { return !listener->result.empty(); });
    return listener->result;
  }
  std::optional<std::string> readExtracted(const std::string& name) {
    return files::read(writableFolder + ("data/" + name));
  }

  const std::string archive = "/downloads/test.zip";
  Stage stage;
  const Ptr<Listener> listener = new Listener;
  const Ptr<UnzipUtil> unzip = new UnzipUtil;
};

TEST_F(Unzip, ExtractsOnlyEntriesThatPassTheFilter) {
  EXPECT_EQ(extractArchive({{"classes.dex", "x"},
                            {"assets/Resources/Plist/x.plist", "rows"},
                            {"META-INF/MANIFEST.MF", "x"},
                            {"assets/Resources/Empty/", ""},
                            {"assets/Resources/a.png", std::string(1000000, 'a')}}),
            "complete");
  EXPECT_EQ(unzip->getMaxCount(), 3);
  EXPECT_EQ(unzip->getCount(), 3);
  EXPECT_EQ(readExtracted("Plist/x.plist"), "rows");
  EXPECT_EQ(readExtracted("a.png"), std::string(1000000, 'a'));
  EXPECT_TRUE(files::exists(std::string(writableFolder) + "data/Empty"));
  EXPECT_FALSE(readExtracted("classes.dex"));
}

TEST_F(Unzip, NeverWritesOutsideItsFolder) {
  EXPECT_EQ(extractArchive({{"assets/Resources/../../escaped", "x"},
                            {"assets/Resources//escaped", "x"},
                            {".assets/Resources/./../escaped", "x"},
                            {"assets/Resources/kept", "x"}}),
            "complete");
  EXPECT_TRUE(readExtracted("kept"));
  EXPECT_EQ(unzip->getCount(), 1);
  for (const char* name : {"/escaped", "/data/data/escaped", "/data/data/com.zupzup.VANTORELLE/escaped"})
    EXPECT_FALSE(files::exists(name)) << name;
}

TEST_F(Unzip, ReportsADamagedArchive) {
  std::string noise(1000, 0);
  for (char& c : noise) c = static_cast<char>(chance::randomNumber());
  writeArchive(files::toDiskPath(archive), {{"assets/Resources/a", noise}});
  std::string bytes = *files::read(archive);
  bytes[500] ^= 0x55;
  files::write(archive, bytes);
  ASSERT_TRUE(unzip->unzip(archive, "data/", {}));
  EXPECT_EQ(waitForResult(), "error");
}

TEST_F(Unzip, DoesNotStartWithoutAValidArchive) {
  EXPECT_FALSE(unzip->unzip("/missing.zip", "data/", {}));
  EXPECT_FALSE(unzip->unzip("", "data/", {}));
  files::write(archive, "no archive");
  EXPECT_FALSE(unzip->unzip(archive, "data/", {}));
}

TEST(QJBundleCopy, DeletesFilesButKeepsSubfolders) {
  const Stage stage;
  for (const char* file : {"/photos/a.jpg", "/photos/b.jpg", "/photos/folder/c.jpg"}) files::write(file, "x");
  EXPECT_EQ(QJBundleCopy::deleteDirectoryAllFiles("/photos"), QJBundleCopy::done);
  EXPECT_FALSE(files::exists("/photos/a.jpg"));
  EXPECT_FALSE(files::exists("/photos/b.jpg"));
  EXPECT_TRUE(files::exists("/photos/folder/c.jpg"));
  EXPECT_EQ(QJBundleCopy::deleteDirectoryAllFiles("/missing"), QJBundleCopy::noFolder);
}

TEST_F(Unzip, ExtractsSeveralArchivesInARow) {
  EXPECT_EQ(extractArchive({{"assets/Resources/first", "1"}}), "complete");
  listener->result = "";
  std::vector<std::pair<std::string, std::string>> entries;
  for (int i = 0; i < 100; ++i)
    entries.emplace_back("assets/Resources/" + std::to_string(i), std::string(300000, 'x'));
  EXPECT_EQ(extractArchive(entries), "complete");
  EXPECT_EQ(unzip->getCount(), 100);
  EXPECT_TRUE(readExtracted("99"));
}

}  // namespace
