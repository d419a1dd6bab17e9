#pragma once

#include <string>
#include <utility>
#include <vector>

/// Writes a zip archive to a path on this machine.
void writeArchive(const std::string& diskPath, const std::vector<std::pair<std::string, std::string>>& entries);
