#include "content/dolls/Looks.h"

namespace {

using enum dolls::LooseHair;
using enum dolls::Ornament;
using dolls::Fringe;

constexpr auto bangs = Fringe::straight;

using Dye = std::initializer_list<Color>;

// Natural colours
constexpr Dye black{Color{0x6a5a78}, Color{0x352b44}}, brown{Color{0x8a5a44}, Color{0x58352c}},
    chocolate{Color{0xb0694c}, Color{0x74402f}}, chestnut{Color{0xc8794a}, Color{0x8e4a2e}},
    caramel{Color{0xe0a068}, Color{0xb06c3c}}, blonde{Color{0xffe08c}, Color{0xe0a848}},
    ginger{Color{0xff9c5c}, Color{0xd8602c}}, grey{Color{0xd4d0e0}, Color{0x9a94b4}};
// Colours that customers get in the shop
constexpr Dye milk{Color{0xf2c89c}, Color{0xc48a5c}}, ash{Color{0xb8bccc}, Color{0x747a98}},
    silver{Color{0xffffff}, Color{0xc4cdf0}, Color{0x98a0dc}},
    gold{Color{0xfff4a8}, Color{0xffc83c}, Color{0xf09a20}}, ink{Color{0x5470a8}, Color{0x1e2650}},
    wine{Color{0xc8385c}, Color{0x741838}}, cherry{Color{0xff6470}, Color{0xd0203c}},
    lemon{Color{0xfff68c}, Color{0xf0cc30}}, rosePink{Color{0xffa8cc}, Color{0xf0609c}},
    strawberry{Color{0xffc4cc}, Color{0xff7088}, Color{0xe84464}}, rose{Color{0xff5c9c}, Color{0xd02870}},
    lavender{Color{0xdcc0ff}, Color{0xa678e4}}, sea{Color{0x7ce4e8}, Color{0x2c8cd4}},
    peach{Color{0xffd0b0}, Color{0xff9478}}, sunset{Color{0xffd45c}, Color{0xff7c6c}, Color{0xd04c9c}},
    wet{Color{0x7c5a64}, Color{0x3c2a3c}},
    rainbow{Color{0xff7c9c}, Color{0xffc85c}, Color{0x8ce08c}, Color{0x6cb8ff}, Color{0xb07cf0}};

/// A hairstyle. `worn` lists the numbers of the items that have it, each with its colour.
struct Cut {
  dolls::LooseHair fall;
  dolls::Fringe fringe;
  dolls::Ornament ornament;
  std::vector<std::pair<int, Dye>> worn;
};

std::vector<Cut> womensCuts() {
  return {
      // Hairstyles that licences offer
      {bob, bangs, plain, {{58, chestnut}, {98, black}, {125, brown}, {158, caramel}}},
      {layers, Fringe::swept, plain, {{59, chocolate}, {99, blonde}, {126, black}, {159, ginger}, {289, grey}}},
      {straight, Fringe::wispy, plain, {{60, brown}, {100, chestnut}, {127, black}, {160, caramel}}},
      {bob, Fringe::curtain, clip, {{61, caramel}, {101, black}, {128, chocolate}}},
      {waves, Fringe::curtain, plain, {{62, chestnut}, {103, black}, {129, blonde}, {161, brown}}},
      {waves, Fringe::parted, plain, {{63, chocolate}, {130, ginger}, {162, black}}},
      {layers, Fringe::wispy, plain, {{64, black}, {131, caramel}, {163, brown}}},
      {straight, Fringe::curtain, plain, {{65, milk}, {132, chocolate}, {169, black}}},
      {waves, bangs, plain, {{66, rosePink}, {133, chestnut}, {171, brown}}},
      {curls, Fringe::swept, plain, {{67, caramel}, {134, black}, {172, chocolate}}},
      {layers, Fringe::curtain, plain, {{68, wine}, {135, blonde}, {173, chestnut}}},
      {braid, Fringe::parted, ribbon, {{69, black}, {136, brown}}},
      {bob, Fringe::wispy, flower, {{70, peach}}},
      {layers, bangs, ribbon, {{71, lavender}}},
      {waves, Fringe::swept, crown, {{72, sunset}}},
      {straight, Fringe::swept, stars, {{87, silver}}},
      {curls, bangs, plain, {{88, rainbow}}},
      {bob, bangs, band, {{89, cherry}}},
      {bob, Fringe::swept, plain, {{90, lemon}, {137, black}, {174, chestnut}}},
      {curls, Fringe::curtain, ribbon, {{91, strawberry}}},
      {straight, Fringe::parted, flower, {{92, rose}, {287, blonde}}},
      // Hairstyles with which people come to the shop
      {buns, Fringe::swept, ribbon, {{1, chocolate}, {288, rosePink}, {290, milk}, {291, sea}}},
      {straight, bangs, plain, {{14, black}, {138, chocolate}, {175, blonde}}},
      {ponytail, Fringe::swept, plain, {{23, brown}, {139, black}, {176, caramel}, {194, chestnut}}},
      {ponytail, bangs, ribbon, {{24, blonde}, {140, chocolate}, {195, ginger}}},
      {tails, bangs, plain, {{32, ginger}, {141, black}, {177, chestnut}, {196, blonde}}},
      {tails, Fringe::curtain, ribbon, {{34, black}, {142, caramel}, {197, brown}}},
      {braids, Fringe::parted, plain, {{35, chestnut}, {143, ginger}, {184, black}, {198, blonde}}},
      {braids, bangs, band, {{36, blonde}, {144, brown}, {199, chocolate}}},
      {knot, Fringe::wispy, plain, {{38, chocolate}, {146, black}, {185, caramel}, {200, brown}}},
      {knot, Fringe::curtain, clip, {{39, black}, {147, chestnut}, {201, blonde}}},
      {topknot, Fringe::raised, plain, {{97, black}, {148, brown}, {186, chestnut}, {202, grey}}},
      {topknot, Fringe::wispy, band, {{190, ginger}, {203, black}, {214, caramel}}},
      {buns, bangs, plain, {{191, black}, {204, chestnut}, {215, blonde}}},
      {buns, Fringe::curtain, plain, {{216, brown}, {220, ginger}}},
      {none, Fringe::swept, plain, {{217, black}, {221, caramel}, {236, grey}}},
      {none, Fringe::wispy, clip, {{218, brown}, {222, blonde}, {237, black}}},
      {none, Fringe::curls, plain, {{223, chestnut}, {238, black}, {245, grey}}},
      {curls, Fringe::parted, plain, {{224, black}, {239, brown}, {246, ginger}}},
      {braid, Fringe::swept, plain, {{225, caramel}, {240, chocolate}, {248, blonde}}},
      {layers, Fringe::parted, band, {{226, chestnut}, {241, black}, {250, brown}}},
      {waves, Fringe::wispy, clip, {{227, blonde}, {253, chocolate}}},
      {straight, Fringe::parted, drops, {{270, wet}}},
      // Special clerks
      {waves, Fringe::wispy, crown, {{281, gold}}},
      {tails, bangs, ribbon, {{282, rosePink}}},
      {waves, Fringe::curtain, flower, {{283, sea}}},
      {curls, Fringe::parted, flower, {{284, lavender}}},
  };
}

std::vector<Cut> mensCuts() {
  return {
      // Hairstyles that licences offer
      {none, Fringe::wispy, plain, {{75, chestnut}, {105, black}, {149, brown}, {205, caramel}}},
      {none, Fringe::shaved, plain, {{76, brown}, {107, black}, {164, chocolate}, {206, grey}}},
      {none, Fringe::quiff, plain, {{77, black}, {109, chestnut}, {165, blonde}}},
      {none, Fringe::parted, plain, {{78, chocolate}, {110, black}, {167, caramel}}},
      {none, Fringe::curls, plain, {{79, brown}, {111, black}, {178, ginger}}},
      {none, Fringe::curtain, plain, {{80, ash}, {112, brown}, {180, black}}},
      {tousled, Fringe::curls, plain, {{81, caramel}, {113, black}}},
      {topknot, Fringe::raised, band, {{82, black}}},
      {nape, Fringe::curtain, plain, {{83, ink}, {114, brown}, {181, chestnut}}},
      {none, Fringe::swept, stars, {{84, lavender}}},
      {nape, Fringe::parted, crown, {{93, peach}}},
      {none, Fringe::spikes, stars, {{95, gold}}},
      {tousled, Fringe::swept, plain, {{96, chocolate}, {116, black}}},
      {none, Fringe::spikes, plain, {{104, sea}, {118, black}, {182, brown}, {208, blonde}}},
      // Hairstyles with which people come to the shop
      {none, Fringe::swept, plain, {{13, chocolate}, {9, black}, {4, brown}, {119, blonde}, {183, chestnut}}},
      {none, bangs, plain, {{5, black}, {120, chocolate}, {187, ginger}, {209, brown}}},
      {none, Fringe::raised, plain, {{7, brown}, {121, grey}, {188, black}, {210, chestnut}}},
      {ponytail, Fringe::raised, plain, {{15, black}, {122, caramel}, {211, brown}}},
      {topknot, Fringe::shaved, plain, {{16, chestnut}, {123, black}, {212, blonde}}},
      {bob, Fringe::parted, plain, {{47, brown}, {124, black}, {232, caramel}}},
      {nape, Fringe::swept, plain, {{49, chocolate}, {189, black}, {233, blonde}}},
      {none, Fringe::quiff, plain, {{51, ginger}, {234, brown}, {242, grey}}},
      {none, Fringe::shaved, band, {{52, black}, {235, chestnut}}},
      {none, Fringe::curtain, plain, {{53, blonde}, {243, chocolate}, {252, ginger}}},
      {none, Fringe::curls, band, {{54, ginger}, {244, black}}},
      {none, Fringe::spikes, band, {{55, chestnut}, {247, black}}},
      {none, Fringe::wispy, plain, {{56, black}, {249, ginger}, {254, grey}}},
      {none, Fringe::parted, plain, {{251, blonde}}},
      {none, Fringe::wispy, drops, {{268, wet}}},
      // Special clerks
      {nape, Fringe::parted, plain, {{285, silver}}},
      {none, Fringe::swept, crown, {{286, gold}}},
  };
}

}  // namespace

const std::vector<dolls::HairLook>& dolls::hairLooks() {
  static const std::vector<HairLook> all = [] {
    std::vector<HairLook> looks;
    for (const bool isMans : {false, true})
      for (const Cut& cut : isMans ? mensCuts() : womensCuts())
        for (const auto& [type, dye] : cut.worn)
          looks.push_back({type, isMans, cut.fall, cut.fringe, dye, cut.ornament});
    return looks;
  }();
  return all;
}
