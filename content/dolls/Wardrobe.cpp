#include "content/dolls/Wardrobe.h"

#include "content/dolls/Bodies.h"
#include "content/dolls/Looks.h"

const std::vector<dolls::PartPicture>& dolls::wardrobe() {
  static const std::vector<PartPicture> all = [] {
    std::vector<PartPicture> joined;
    for (const auto& part : {bodies(), props(), looks()}) joined.insert(joined.end(), part.begin(), part.end());
    return joined;
  }();
  return all;
}
