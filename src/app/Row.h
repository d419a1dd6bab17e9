#pragma once

#include <map>
#include <string>
#include <vector>

/// One row of a game table: every value is text, read with the ZupUtility::valueForKey family.
using Row = std::map<std::string, std::string>;
using Rows = std::vector<Row>;
