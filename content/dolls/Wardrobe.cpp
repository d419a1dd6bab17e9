#include "content/dolls/Wardrobe.h"

const std::vector<dolls::PartPicture>& dolls::wardrobe() {
  static const std::vector<PartPicture> all;
  return all;
}
