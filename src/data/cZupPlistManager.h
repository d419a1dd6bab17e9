#pragma once

#include <map>
#include <memory>
#include <string>

#include "src/app/Row.h"

/// The rows of the table files, read all at once after the resources were patched. Most files have a table class that
/// turns them into records (src/data/tables): use that one. The others are read here, row by row.
class cZupPlistManager {
 public:
  static cZupPlistManager* GetInstance();

  void loadAllPlistFiles();
  void ClearData() { files_.clear(); }

  /// Never null; no rows when the file is missing or broken. Whoever keeps the handle keeps the rows.
  std::shared_ptr<const Rows> rows(const std::string& file) const;
  /// The same for a table: what it has read is freed, except for the files that others read by the row.
  std::shared_ptr<const Rows> take(const std::string& file);

 private:
  std::map<std::string, std::shared_ptr<const Rows>> files_;
};
