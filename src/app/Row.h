#pragma once

#include <map>
#include <string>
#include <vector>

/// One row of a game table, as a map from column to value. All values are texts. Functions such as
/// ZupUtility::valueForKeyInt() read them.
using Row = std::map<std::string, std::string>;
using Rows = std::vector<Row>;
