#pragma once

#include <map>

/// Some facts about the clerks' work are only known to the device, such as how long each customer takes. These
/// functions store them: a list with a number for each work. The key is the id of the work.
namespace workNotes {

/// `listName` is the name under which the device stores the list.
std::map<int, int> read(const char* listName);
void write(const char* listName, const std::map<int, int>& numbers);

}  // namespace workNotes
