#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <filesystem>
#include <map>
#include <mutex>
#include <set>

#include "engine/Files.h"
#include "src/app/Places.h"
#include "src/launch/MenuScene.h"
#include "tests/Stage.h"

namespace {

/// What a loss of power would take: files that were put in their places before the disk had their content.
class Disk {
 public:
  void waitedFor(int file) {
    const std::lock_guard lock(mutex_);
    safe_.insert(std::filesystem::read_symlink("/proc/self/fd/" + std::to_string(file)));
  }
  void waitedForAll() {
    const std::lock_guard lock(mutex_);
    atRisk_.clear();
  }
  void renamed(const std::string& from, const std::string& to) {
    const std::lock_guard lock(mutex_);
    atRiskBefore_[to] = atRisk_.size();
    if (!safe_.contains(from)) atRisk_.insert(to);
  }

  size_t atRisk() const { return atRisk_.size(); }
  /// When that file was put in its place.
  size_t atRiskBefore(const std::string& file) const { return atRiskBefore_.at(file); }

 private:
  std::mutex mutex_;
  std::set<std::string> safe_;
  std::set<std::string> atRisk_;
  std::map<std::string, size_t> atRiskBefore_;
};

Disk& disk() {
  static auto& disk = *new Disk;
  return disk;
}

}  // namespace

// In place of the system's.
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
  return static_cast<int>(syscall(SYS_renameat2, AT_FDCWD, from, AT_FDCWD, to, 0));
}

namespace {

TEST(PowerLoss, TakesNothingThatWasWritten) {
  const Stage stage;
  ASSERT_TRUE(files::write("/x", "text"));
  EXPECT_EQ(disk().atRisk(), 0u);
  ASSERT_TRUE(files::write("/one/of/many", "text", files::Safe::afterSync));
  EXPECT_EQ(disk().atRisk(), 1u);
  EXPECT_TRUE(files::sync());
  EXPECT_EQ(disk().atRisk(), 0u);
}

TEST(PowerLoss, NeverLeavesTheMarkWithoutWhatItVouchesFor) {
  Stage stage(Stage::Show::game);
  stage.run(5.1);
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<MenuScene>(); }));
  EXPECT_EQ(disk().atRiskBefore(files::onDisk(std::string(writableFolder) + ".dat")), 0u);
}

}  // namespace
