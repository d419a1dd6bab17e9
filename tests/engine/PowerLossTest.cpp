#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <filesystem>
#include <map>
#include <mutex>
#include <set>

#include "engine/Files.h"
#include "sandbox/game/Players.h"
#include "src/app/paths.h"
#include "src/launch/MenuScene.h"
#include "tests/Stage.h"
#include "tests/TemporaryFolder.h"

namespace fs = std::filesystem;

namespace {

/// Keeps track of the files that a power loss would destroy: those that got their final name before their content was
/// safely on the disk.
class Disk {
 public:
  void onFsync(int descriptor) {
    const std::lock_guard lock(mutex_);
    const fs::path path = fs::read_symlink("/proc/self/fd/" + std::to_string(descriptor));
    safeFiles_.insert(path);
    if (path == watchedFolder_) lastSafeCopy_ = makeCopy();
  }
  void onSyncfs() {
    const std::lock_guard lock(mutex_);
    unsafeFiles_.clear();
  }
  void beforeRename(const std::string& from, const std::string& to) {
    const std::lock_guard lock(mutex_);
    unsafeCountAtRename_[to] = unsafeFiles_.size();
    if (safeFiles_.erase(from)) safeFiles_.insert(to);
    else unsafeFiles_.insert(to);
  }
  void afterRename(const std::string& to) {
    const std::lock_guard lock(mutex_);
    if (fs::path(to).parent_path() == watchedFolder_) makeCopy();
  }

  size_t unsafeCount() const { return unsafeFiles_.size(); }
  /// How many files a power loss would have destroyed when `file` got its final name.
  size_t unsafeCountAtRename(const std::string& file) const { return unsafeCountAtRename_.at(file); }

  /// From now on, each change in `folder` is followed by a copy of it. The copy shows what a power loss would leave:
  /// files that were renamed without fsync() are empty.
  void watch(const fs::path& folder, const fs::path& copiesFolder) {
    watchedFolder_ = folder;
    copiesFolder_ = copiesFolder;
  }
  /// The copy that was made when the folder itself was last synchronized. Later changes of the folder may be lost.
  fs::path lastSafeCopy() const { return lastSafeCopy_; }

 private:
  fs::path makeCopy() {
    const fs::path copy = copiesFolder_ / std::to_string(++copyCount_);
    fs::copy(watchedFolder_, copy);
    for (const auto& file : fs::directory_iterator(watchedFolder_))
      if (!safeFiles_.contains(file.path())) fs::resize_file(copy / file.path().filename(), 0);
    return copy;
  }

  std::mutex mutex_;
  std::set<fs::path> safeFiles_;
  std::set<std::string> unsafeFiles_;
  std::map<std::string, size_t> unsafeCountAtRename_;
  fs::path watchedFolder_, copiesFolder_, lastSafeCopy_;
  int copyCount_ = 0;
};

Disk& disk() {
  static auto& disk = *new Disk;
  return disk;
}

}  // namespace

// These functions replace those of the C library, so that Disk learns of each call.
#define C_FUNCTION extern "C" [[gnu::visibility("default")]] int
C_FUNCTION fsync(int descriptor) {
  disk().onFsync(descriptor);
  return static_cast<int>(syscall(SYS_fsync, descriptor));
}
C_FUNCTION syncfs(int descriptor) noexcept {
  disk().onSyncfs();
  return static_cast<int>(syscall(SYS_syncfs, descriptor));
}
C_FUNCTION rename(const char* from, const char* to) noexcept {
  disk().beforeRename(from, to);
  const auto result = static_cast<int>(syscall(SYS_renameat2, AT_FDCWD, from, AT_FDCWD, to, 0));
  disk().afterRename(to);
  return result;
}

namespace {

TEST(PowerLoss, CannotDestroySynchronizedFiles) {
  const Stage stage;
  ASSERT_TRUE(files::write("/x", "text"));
  EXPECT_EQ(disk().unsafeCount(), 0u);
  ASSERT_TRUE(files::write("/one/of/many", "text", files::SyncTime::later));
  EXPECT_EQ(disk().unsafeCount(), 1u);
  EXPECT_TRUE(files::sync());
  EXPECT_EQ(disk().unsafeCount(), 0u);
}

TEST(PowerLoss, CannotDestroyFilesThatAreMarkedAsUnpacked) {
  Stage stage(Stage::Show::game);
  stage.run(5.1);
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<MenuScene>(); }));
  EXPECT_EQ(disk().unsafeCountAtRename(files::toDiskPath(std::string(writableFolder) + ".dat")), 0u);
}

TEST(PowerLoss, CannotDestroySavedGold) {
  const TemporaryFolder folder, copiesFolder;
  Players players(folder.path);
  Json::Value player = players.fileOfAccount("77");
  const auto goldIn = [](const fs::path& copy) { return Players(copy).fileOfAccount("77")["gold"].asInt(); };
  disk().watch(folder.path, copiesFolder.path);
  for (int gold = 1; gold <= 3; ++gold) {
    player["gold"] = gold;
    players.save(player);
    EXPECT_EQ(goldIn(disk().lastSafeCopy()), gold) << "saved gold must survive a power loss";
  }
  disk().watch({}, {});
  int copyCount = 0, lastGold = 0;
  for (; fs::exists(copiesFolder.path / std::to_string(copyCount + 1)); ++copyCount) {
    const int gold = goldIn(copiesFolder.path / std::to_string(copyCount + 1));
    EXPECT_GE(gold, lastGold) << "in copy " << copyCount + 1;
    lastGold = gold;
  }
  EXPECT_GT(copyCount, 3);
}

TEST(PowerLoss, DamagedPlayerFileIsReplacedByThePreviousSave) {
  const TemporaryFolder folder;
  // Saves another amount of gold, and returns the amount that was loaded from the file before.
  const auto replaceGold = [&](int gold) {
    Players players(folder.path);
    Json::Value player = players.fileOfAccount("77");
    const int before = player["gold"].asInt();
    player["gold"] = gold;
    players.save(player);
    return before;
  };
  replaceGold(1);
  replaceGold(2);
  const fs::path file = folder.path / "10001.json";
  for (const int before : {1, 3}) {
    fs::resize_file(file, 0);
    EXPECT_EQ(replaceGold(before + 2), before);
    EXPECT_EQ(replaceGold(before + 3), before + 2);
  }
}

}  // namespace
