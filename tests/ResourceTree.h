#pragma once

#include <map>
#include <string>

#include "sandbox/ResourceServer.h"
#include "sandbox/Server.h"
#include "tests/TemporaryFolder.h"

/// A resource server for tests, with a small file for everything that a login needs. The constructor writes the
/// server's address into the game's settings.
class ResourceTree {
 public:
  ResourceTree();

  /// Puts a file on the server without adding it to the download list.
  void write(const std::string& path, const std::string& bytes) const;
  /// Puts a resource on the server and into its download list.
  void offer(const std::string& folder, const std::string& file, const std::string& bytes);
  std::string address(const std::string& path) const { return http_.address() + path; }
  ResourceServer& server() { return server_; }

 private:
  const TemporaryFolder folder_;
  // A subfolder, because some tests use paths with "..". Their files still end up in the temporary folder.
  const std::filesystem::path root_ = folder_.path / "served";
  std::map<std::string, std::string> lines_;  // the lines of the download list
  ResourceServer server_;
  const Server http_;
};
