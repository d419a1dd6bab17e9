#include "content/dolls/Looks.h"

using namespace palette;

namespace {

using enum dolls::Trait;

constexpr Color hazel{0xe0936a}, honey{0xf2b25c}, sea{0x6cc7d8}, leaf{0x8fcf86}, plumEyes{0xc79aea}, slate{0x9aa9c4},
    night{0x8c6a6a};
constexpr Color natural{0xe8808a}, cherry{0xe8455c}, berry{0xb8408c}, apricot{0xf5906a}, bare{0xb8685c};

}  // namespace

const std::vector<dolls::FaceLook>& dolls::faceLooks() {
  static const std::vector<FaceLook> all = {
      // Women
      {1, hazel, natural},
      {14, hazel, natural},
      {15, honey, apricot},
      {16, sea, cherry, lashes},
      {17, plumEyes, berry, shadow},
      // Men
      {2, hazel, bare},
      {6, hazel, bare},
  };
  return all;
}

std::vector<dolls::PartPicture> dolls::faces() {
  std::vector<PartPicture> all;
  for (const FaceLook& look : faceLooks()) {
    const std::string sheet = "face_" + std::to_string(look.type);
    all.push_back(pictureOf(face, look.type, sheet));
    all.push_back(pictureOf(mouth, look.type, sheet, 0, all.back().height));
  }
  return all;
}
