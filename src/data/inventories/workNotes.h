#pragma once

#include <map>

/// Stores a number for each work on the device, because the server doesn't know it. The key is the id of the work.
namespace workNotes {

/// `listName` is the name under which the device keeps the numbers.
std::map<int, int> read(const char* listName);
void write(const char* listName, const std::map<int, int>& numbers);

}  // namespace workNotes
