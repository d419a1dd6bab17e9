#include "content/dolls/Looks.h"

void dolls::addSheet(std::vector<PartPicture>& all, const std::string& sheet,
                     const std::vector<std::pair<Part, int>>& parts) {
  const size_t first = all.size();
  int y = 0;
  for (const auto& [part, type] : parts) {
    all.push_back({part, type, sheet, 0, y, rowWidth(part) / cellOf(part).frames, rowHeight(part)});
    if (y > 0) all[first].wornWith.push_back({part, type});
    y += rowHeight(part);
  }
}
