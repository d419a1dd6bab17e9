#pragma once

#include <filesystem>

#include "src/app/Row.h"

/// Reads a table from a text file. An example:
///
///   # A comment.
///   image = mtrl_{number:3}.png       for every row; {number:3} is the row's own number in three digits
///   ---
///   number | name   | price           the keys
///   1      | 도끼빗 | 300
///   2-4    | 가위   |                 three rows without a price
///
/// Instead of the keys and the rows below them, there can be paragraphs of "key = value" lines. Each paragraph is a
/// row.
Rows readTable(const std::filesystem::path& file);
