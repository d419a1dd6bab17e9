#pragma once

#include <vector>

#include "content/dolls/Wardrobe.h"
#include "content/draw/Colors.h"

/// The faces, the hair and the clothes of people, with one row for each. content/draw/dolls draws them. They are made
/// for bodies on which bottoms cover the legs, tops cover bottoms, and the near arm covers both. The upper half of an
/// arm or a leg covers the lower half.
namespace dolls {

/// The colours from the top of an item to its bottom.
using Tint = std::vector<Color>;

enum class Trait { none, lashes, shadow, freckles, mole, glasses, strongBrows, stubble, moustache };

struct FaceLook {
  int type;
  Color iris, lips;
  Trait trait = Trait::none;
};

/// How the hair frames the face.
enum class Fringe { straight, wispy, swept, parted, curtain, raised, quiff, spikes, curls, shaved };
/// The hair that hangs down or stands off.
enum class LooseHair {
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
  LooseHair fall;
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
  int bottom = 0;  // for one-pieces: the number of the lower part
};

enum class Bottom { trousers, wide, shorts, skirt, pleats, ruffles, gown };

struct BottomLook {
  int type;
  Bottom cut;
  Color cloth, accent;
  Pattern pattern = Pattern::plain;
  int legs = 0;  // the number of the parts for thighs and shins, if it isn't `type`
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

/// What is strewn on the cloth or towel that somebody wears during a treatment.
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

/// The picture file of a look. The pictures of its parts are below each other. A person who wears the first part also
/// wears all others.
struct LookSheet {
  std::string name;
  std::vector<std::pair<Part, int>> parts;          // the part, and its number as an item
  std::vector<std::pair<Part, int>> wornWith = {};  // parts from other sheets that are worn with it
};

LookSheet sheetOf(const FaceLook& look);
LookSheet sheetOf(const HairLook& look);
LookSheet sheetOf(const TopLook& look);
LookSheet sheetOf(const BottomLook& look);
LookSheet sheetOf(const ShoeLook& look);
LookSheet sheetOf(const HatLook& look);
LookSheet sheetOf(const CareLook& look);

/// The size of the row with all pictures of a part, in pixels of the picture file.
constexpr int rowWidth(Part part) { return static_cast<int>(cellOf(part).frames * cellOf(part).width * detail); }
constexpr int rowHeight(Part part) { return static_cast<int>(cellOf(part).height * detail); }

// These are used by wardrobe()
void addSheet(std::vector<PartPicture>& all, const LookSheet& sheet);
std::vector<PartPicture> looks();

}  // namespace dolls
