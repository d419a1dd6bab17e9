#pragma once

#include <map>

/// Stores a number for each work on the device, because the server doesn't know it. The key is the id of the work.
namespace workNotes {

std::map<int, int> read(const char* what);
void write(const char* what, const std::map<int, int>& numbers);

}  // namespace workNotes
