#pragma once

#include <map>

/// A number for each work, by its id, that the device keeps for the player: the server doesn't know it.
namespace workNotes {

std::map<int, int> read(const char* what);
void write(const char* what, const std::map<int, int>& numbers);

}  // namespace workNotes
