#include "content/dolls/ClothesColors.h"
#include "content/dolls/Looks.h"

using namespace palette;
using namespace fabrics;

const std::vector<dolls::ShoeLook>& dolls::shoeLooks() {
  using enum Shoe;
  static const std::vector<ShoeLook> all = {
      // Women: only for players
      {1, sneaker, white, pink},
      {153, ballerina, rose, white},
      // Customers
      {162, loafer, chestnut, umber},
      {166, loafer, coal, umber},
      {177, sneaker, butter, white},
      {87, ballerina, pink, white},
      {287, heel, coral, maroon},
      {284, heel, white, sky},
      {322, boot, brown, umber},
      {155, sandal, caramel, white},
      {484, heel, coal, umber},
      {487, sneaker, lavender, white},
      {494, loafer, camel, brown},
      {509, sneaker, coral, white},
      {514, boot, blush, rose},
      {550, heel, gold, amber},
      {567, ballerina, white, rose},
      // Passers-by
      {154, boot, chestnut, umber},
      {156, sneaker, white, violet},
      {181, heel, maroon, umber},
      {221, sneaker, gold, white},
      {216, sandal, white, sky},
      {245, boot, cream, camel},
      {571, boot, coal, pink},
      {531, loafer, maroon, umber},
      // Men: only for players
      {35, sneaker, white, blue},
      {136, loafer, chestnut, umber},
      // Customers
      {40, sneaker, teal, white},
      {112, sneaker, coral, white},
      {182, loafer, navy, coal},
      {292, boot, camel, brown},
      {294, sandal, brown, umber},
      {341, loafer, coal, umber},
      {342, loafer, chestnut, umber},
      {343, loafer, brown, umber},
      {344, sneaker, sky, white},
      {505, loafer, maroon, umber},
      {578, sneaker, gold, white},
      {519, sandal, camel, brown},
      {591, boot, brown, umber},
      {576, sneaker, violet, white},
      {579, boot, chestnut, umber},
      // Passers-by
      {171, boot, chestnut, brown},
      {159, sandal, teal, white},
      {121, loafer, coal, umber},
      {122, sneaker, navy, white},
      {205, sneaker, coral, white},
      {390, loafer, brown, umber},
      {291, sneaker, coal, gold},
      {295, loafer, navy, coal},
      {345, loafer, camel, brown},
      {346, boot, coal, umber},
      {349, sneaker, white, teal},
      {507, sneaker, khaki, white},
      {577, sneaker, white, blue},
      // The passer-by who announces offers
      {49, loafer, white, rose},
  };
  return all;
}
