#pragma once

#include <vector>

#include "content/dolls/Wardrobe.h"
#include "content/draw/Colors.h"

/// What people look like and wear, one row a thing. content/draw/dolls draws them for bodies whose bottoms lie over
/// their legs, tops over bottoms, the nearer arm over both, and upper halves of limbs over lower ones.
namespace dolls {

/// From the top of a thing to its bottom.
using Tint = std::vector<Color>;

enum class Trait { none, lashes, shadow, freckles, mole, glasses, strongBrows, stubble, moustache };

struct FaceLook {
  int type;
  Color iris, lips;
  Trait trait = Trait::none;
};

/// How the hair frames the face.
enum class Fringe { straight, wispy, swept, parted, curtain, raised, quiff, spikes, curls, shaved };
/// What hangs down, or stands off.
enum class Fall {
  none,
  nape,
  tousled,
  bob,
  layers,
  straight,
  waves,
  curls,
  ponytail,
  tails,
  buns,
  braid,
  braids,
  knot,
  topknot
};
enum class Ornament { plain, ribbon, band, clip, flower, crown, stars, drops };

struct HairLook {
  int type;
  bool isMans;
  Fall fall;
  Fringe fringe;
  Tint tint;
  Ornament ornament = Ornament::plain;
};

enum class Pattern { plain, stripes, dots, checks, blossoms, heart, star, flower };

enum class Top { tee, shirt, uniform, hoodie, knit, jacket, blouse, camisole, vest, robe, bib };
enum class Sleeve { none, cap, puff, elbow, full };

struct TopLook {
  int type;
  Top cut;
  Sleeve sleeve;
  Color cloth, accent;
  Pattern pattern = Pattern::plain;
  int bottom = 0;  // of a one-piece
};

enum class Bottom { trousers, wide, shorts, skirt, pleats, ruffles, gown };

struct BottomLook {
  int type;
  Bottom cut;
  Color cloth, accent;
  Pattern pattern = Pattern::plain;
  int legs = 0;  // under which number its legs go, if not its own
};

enum class Shoe { sneaker, loafer, ballerina, heel, sandal, boot };

struct ShoeLook {
  int type;
  Shoe cut;
  Color leather, accent;
};

enum class Hat { straw, beret, cap, beanie, ears, ribbon, crown, wreath, wizard };

struct HatLook {
  int type;
  Hat cut;
  Color cloth, accent;
};

/// What a treatment lays on somebody, and what is strewn on it.
enum class Strewn { nothing, leaves, stones, petals, bubbles, stars };

struct CareLook {
  int type;
  Part part;
  Color cloth;
  Strewn strewn;
};

const std::vector<FaceLook>& faceLooks();
const std::vector<HairLook>& hairLooks();
const std::vector<TopLook>& topLooks();
const std::vector<BottomLook>& bottomLooks();
const std::vector<ShoeLook>& shoeLooks();
const std::vector<HatLook>& hatLooks();
const std::vector<CareLook>& careLooks();

/// The file that a look is drawn into. Its parts lie below each other, and whoever wears the first wears all.
struct LookSheet {
  std::string name;
  std::vector<std::pair<Part, int>> parts;          // with the number that each has as an item
  std::vector<std::pair<Part, int>> wornWith = {};  // from other sheets
};

LookSheet sheetOf(const FaceLook& look);
LookSheet sheetOf(const HairLook& look);
LookSheet sheetOf(const TopLook& look);
LookSheet sheetOf(const BottomLook& look);
LookSheet sheetOf(const ShoeLook& look);
LookSheet sheetOf(const HatLook& look);
LookSheet sheetOf(const CareLook& look);

/// The pixels that all cells of a part take up.
constexpr int rowWidth(Part part) { return static_cast<int>(cellOf(part).frames * cellOf(part).width * detail); }
constexpr int rowHeight(Part part) { return static_cast<int>(cellOf(part).height * detail); }

// For the wardrobe
void addSheet(std::vector<PartPicture>& all, const LookSheet& sheet);
std::vector<PartPicture> looks();

}  // namespace dolls
