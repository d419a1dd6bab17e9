#pragma once

#include <map>
#include <string>

#include "sandbox/ResourceServer.h"
#include "sandbox/Server.h"
#include "tests/TemporaryFolder.h"

/// A resource server of the test's own with a small file for everything that a login needs. The game is told of it.
class ResourceTree {
 public:
  ResourceTree();

  /// Puts a file where the server finds it, without listing it.
  void write(const std::string& path, const std::string& bytes) const;
  /// Puts a resource on the server and into its download list.
  void offer(const std::string& folder, const std::string& file, const std::string& bytes);
  std::string address(const std::string& path) const { return http_.address() + path; }
  ResourceServer& server() { return server_; }

 private:
  const TemporaryFolder folder_;
  // What a test offers beside it stays in the folder, too.
  const std::filesystem::path root_ = folder_.path / "served";
  std::map<std::string, std::string> lines_;  // of the download list, by key
  ResourceServer server_;
  const Server http_;
};
