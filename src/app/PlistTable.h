#pragma once

#include <string>
#include <vector>

#include "src/app/Row.h"

/// A table file as it was read. Its rows share their keys: each text has the place of its key in the list of them.
struct PlistTable {
  struct Cell {
    size_t key;
    std::string text;
  };

  /// No rows, and one log line, when the file is missing or broken.
  static PlistTable read(const std::string& path);
  Rows toRows() const;

  std::vector<std::string> keys;
  std::vector<std::vector<Cell>> rows;
};
