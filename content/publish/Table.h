#pragma once

#include <filesystem>

#include "src/app/Row.h"

/// Reads a table as people write it:
///
///   # A comment.
///   image = mtrl_{number:3}.png       what every row has; {number:3} is the row's own number in three digits
///   ---
///   number | name   | price           the keys
///   1      | 도끼빗 | 300
///   2-4    | 가위   |                 three rows, of which none has a price
///
/// Instead of the keys and their rows there can be paragraphs of "key = value" lines, each of them a row.
Rows readTable(const std::filesystem::path& file);
