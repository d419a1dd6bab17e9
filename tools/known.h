#pragma once

#include <algorithm>
#include <iostream>
#include <string>
#include <vector>

/// Whether everything asked for is there. If not, it says what is.
inline bool areKnown(const std::vector<std::string>& asked, const std::vector<std::string>& known) {
  const auto isUnknown = [&](const std::string& name) { return std::ranges::find(known, name) == known.end(); };
  const auto unknown = std::ranges::find_if(asked, isUnknown);
  if (unknown == asked.end()) return true;
  std::cerr << "There is no \"" << *unknown << "\". These are known:\n";
  for (const std::string& name : known) std::cerr << "  " << name << "\n";
  return false;
}
