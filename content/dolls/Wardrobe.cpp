#include "content/dolls/Wardrobe.h"

#include "content/dolls/Looks.h"

dolls::PartPicture dolls::pictureOf(Part part, int type, const std::string& sheet, int x, int y) {
  const Cell& cell = cellOf(part);
  return {part, type, sheet, x, y, static_cast<int>(cell.width * detail), static_cast<int>(cell.height * detail)};
}

const std::vector<dolls::PartPicture>& dolls::wardrobe() {
  static const std::vector<PartPicture> all = [] {
    std::vector<PartPicture> joined;
    for (const auto& part : {faces(), hairstyles(), clothes()}) joined.insert(joined.end(), part.begin(), part.end());
    return joined;
  }();
  return all;
}
