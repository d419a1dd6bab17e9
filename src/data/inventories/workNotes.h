#pragma once

#include <map>

/// The server doesn't know everything about the clerks' work, for example how long each customer takes. These
/// functions store such facts on the device, as lists. Each list has one number for each work; the key is the id of
/// the work.
namespace workNotes {

std::map<int, int> read(const char* listName);
void write(const char* listName, const std::map<int, int>& numbers);

}  // namespace workNotes
