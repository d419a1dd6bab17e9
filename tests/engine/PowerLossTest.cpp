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

/// Keeps track of what a power loss would destroy: files that got their final name before their content was safely on
/// the disk.
class Disk {
 public:
  void waitedFor(int file) {
    const std::lock_guard lock(mutex_);
    const fs::path path = fs::read_symlink("/proc/self/fd/" + std::to_string(file));
    safe_.insert(path);
    if (path == watched_) safeCopy_ = copy();
  }
  void waitedForAll() {
    const std::lock_guard lock(mutex_);
    atRisk_.clear();
  }
  void renamed(const std::string& from, const std::string& to) {
    const std::lock_guard lock(mutex_);
    atRiskBefore_[to] = atRisk_.size();
    if (safe_.erase(from)) safe_.insert(to);
    else atRisk_.insert(to);
  }
  void hasRenamed(const std::string& to) {
    const std::lock_guard lock(mutex_);
    if (fs::path(to).parent_path() == watched_) copy();
  }

  size_t atRisk() const { return atRisk_.size(); }
  /// How many files were at risk when `file` got its final name.
  size_t atRiskBefore(const std::string& file) const { return atRiskBefore_.at(file); }

  /// From now on, each change in `folder` is followed by a copy of it. The copy shows what a power loss would leave:
  /// files that were renamed without fsync() are empty.
  void watch(const fs::path& folder, const fs::path& copies) {
    watched_ = folder;
    copies_ = copies;
  }
  /// The copy that was made when the folder itself was last synchronized. Later changes of the folder may be lost.
  fs::path safeCopy() const { return safeCopy_; }

 private:
  fs::path copy() {
    const fs::path copy = copies_ / std::to_string(++copied_);
    fs::copy(watched_, copy);
    for (const auto& file : fs::directory_iterator(watched_))
      if (!safe_.contains(file.path())) fs::resize_file(copy / file.path().filename(), 0);
    return copy;
  }

  std::mutex mutex_;
  std::set<fs::path> safe_;
  std::set<std::string> atRisk_;
  std::map<std::string, size_t> atRiskBefore_;
  fs::path watched_, copies_, safeCopy_;
  int copied_ = 0;
};

Disk& disk() {
  static auto& disk = *new Disk;
  return disk;
}

}  // namespace

// These functions replace those of the C library, so that Disk learns of each call.
#define SYSTEM extern "C" [[gnu::visibility("default")]] int
SYSTEM fsync(int file) {
  disk().waitedFor(file);
  return static_cast<int>(syscall(SYS_fsync, file));
}
SYSTEM syncfs(int file) noexcept {
  disk().waitedForAll();
  return static_cast<int>(syscall(SYS_syncfs, file));
}
SYSTEM rename(const char* from, const char* to) noexcept {
  disk().renamed(from, to);
  const auto result = static_cast<int>(syscall(SYS_renameat2, AT_FDCWD, from, AT_FDCWD, to, 0));
  disk().hasRenamed(to);
  return result;
}

namespace {

TEST(PowerLoss, TakesNothingThatWasWritten) {
  const Stage stage;
  ASSERT_TRUE(files::write("/x", "text"));
  EXPECT_EQ(disk().atRisk(), 0u);
  ASSERT_TRUE(files::write("/one/of/many", "text", files::SyncTime::later));
  EXPECT_EQ(disk().atRisk(), 1u);
  EXPECT_TRUE(files::sync());
  EXPECT_EQ(disk().atRisk(), 0u);
}

TEST(PowerLoss, NeverLeavesTheMarkWithoutWhatItVouchesFor) {
  Stage stage(Stage::Show::game);
  stage.run(5.1);
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<MenuScene>(); }));
  EXPECT_EQ(disk().atRiskBefore(files::toDiskPath(std::string(writableFolder) + ".dat")), 0u);
}

/// A power loss must not destroy gold that has been saved, at whatever moment it happens.
TEST(PowerLoss, LeavesThePlayerHisShop) {
  const TemporaryFolder folder, copies;
  Players players(folder.path);
  Json::Value player = players.fileOfAccount("77");
  const auto goldIn = [](const fs::path& copy) { return Players(copy).fileOfAccount("77")["gold"].asInt(); };
  disk().watch(folder.path, copies.path);
  for (int gold = 1; gold <= 3; ++gold) {
    player["gold"] = gold;
    players.save(player);
    EXPECT_EQ(goldIn(disk().safeCopy()), gold) << "saved gold must survive a power loss";
  }
  disk().watch({}, {});
  int moments = 0, least = 0;
  for (; fs::exists(copies.path / std::to_string(moments + 1)); ++moments) {
    const int gold = goldIn(copies.path / std::to_string(moments + 1));
    EXPECT_GE(gold, least) << "at moment " << moments;
    least = gold;
  }
  EXPECT_GT(moments, 3);
}

TEST(PowerLoss, ADamagedShopIsAsItWasBefore) {
  const TemporaryFolder folder;
  const auto goldAfter = [&](int gold) {
    Players players(folder.path);
    Json::Value player = players.fileOfAccount("77");
    const int before = player["gold"].asInt();
    player["gold"] = gold;
    players.save(player);
    return before;
  };
  goldAfter(1);
  goldAfter(2);
  const fs::path file = folder.path / "10001.json";
  for (const int before : {1, 3}) {
    fs::resize_file(file, 0);
    EXPECT_EQ(goldAfter(before + 2), before);
    EXPECT_EQ(goldAfter(before + 3), before + 2);
  }
}

}  // namespace
