#include "content/dolls/Looks.h"

using namespace palette;

namespace {

using Dye = std::initializer_list<Color>;
using enum dolls::Fringe;

constexpr Dye chocolate{Color{0xb0694c}, Color{0x74402f}}, black{Color{0x6a5a78}, Color{0x332a44}},
    pinkDye{Color{0xff9ac6}, Color{0xe0508e}};

}  // namespace

const std::vector<dolls::HairLook>& dolls::hairLooks() {
  static const std::vector<HairLook> all = {
      {1, Fall::buns, swept, chocolate, Ornament::ribbon},
      {14, Fall::straight, Fringe::straight, black},
      {58, Fall::bob, Fringe::straight, chocolate},
      {66, Fall::waves, curtain, pinkDye},
      {13, Fall::none, swept, chocolate},
      {9, Fall::none, parted, black},
      {75, Fall::none, spikes, pinkDye},
      {76, Fall::none, quiff, chocolate},
  };
  return all;
}

std::vector<dolls::PartPicture> dolls::hairstyles() {
  std::vector<PartPicture> all;
  for (const HairLook& look : hairLooks())
    all.push_back(pictureOf(hair, look.type, "hair_" + std::to_string(look.type)));
  return all;
}
