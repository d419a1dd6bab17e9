#include "content/dolls/Looks.h"

using namespace palette;

namespace {

using enum dolls::Trait;

// Eyes
constexpr Color hazel{0xe0936a}, honey{0xf2b25c}, sea{0x6cc7e8}, leaf{0x8fcf86}, grape{0xc79aea}, slate{0x9aa9d4},
    night{0x94788c};
// Lips
constexpr Color natural{0xe8808a}, cherry{0xe8455c}, berry{0xb8408c}, apricot{0xf5906a}, bare{0xc8746a};

}  // namespace

const std::vector<dolls::FaceLook>& dolls::faceLooks() {
  static const std::vector<FaceLook> all = {
      // Women
      {1, hazel, natural},
      {14, night, natural},
      {15, honey, apricot},
      {16, sea, cherry, lashes},
      {17, grape, berry, shadow},
      {19, hazel, natural, freckles},
      {20, leaf, apricot},
      {21, night, cherry, mole},
      {22, hazel, natural, glasses},
      {24, slate, natural},
      {25, honey, cherry, lashes},
      {52, night, berry, lashes},
      {53, leaf, natural, freckles},
      {54, sea, apricot},
      {55, hazel, cherry, shadow},
      {56, grape, natural},
      {57, honey, natural, glasses},
      {58, night, apricot, mole},
      {59, slate, berry, shadow},
      {60, hazel, apricot, lashes},
      {61, sea, natural, freckles},
      {62, leaf, cherry, lashes},
      {63, night, natural},
      {64, grape, apricot, glasses},
      {65, honey, berry, mole},
      // Men
      {2, hazel, bare},
      {6, night, bare},
      {26, honey, bare},
      {27, hazel, bare, strongBrows},
      {28, sea, bare},
      {29, night, bare, glasses},
      {30, leaf, bare, freckles},
      {31, slate, bare, strongBrows},
      {32, hazel, bare, stubble},
      {33, night, bare, mole},
      {34, honey, bare, strongBrows},
      {35, hazel, bare, glasses},
      {36, grape, bare},
      {37, night, bare, moustache},
      {38, leaf, bare},
      {39, sea, bare, strongBrows},
      {40, hazel, bare, freckles},
      {41, slate, bare, stubble},
      {42, night, bare, strongBrows},
      {43, honey, bare, glasses},
      {44, hazel, bare},
      {45, leaf, bare, stubble},
      {46, night, bare},
      {47, hazel, bare, moustache},
      {48, sea, bare, mole},
      {49, slate, bare},
      {50, honey, bare, freckles},
      {51, night, bare, stubble},
  };
  return all;
}
