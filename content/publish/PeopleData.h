#pragma once

#include <filesystem>

/// The files that say how people are drawn and move. So far everybody stands still and is invisible.
void writePeopleData(const std::filesystem::path& folder);
