#include "content/dolls/ClothesColors.h"
#include "content/dolls/Looks.h"

using namespace palette;
using namespace fabrics;

const std::vector<dolls::BottomLook>& dolls::bottomLooks() {
  using enum Bottom;
  using enum Pattern;
  static const std::vector<BottomLook> all = {
      // Women: only for players
      {22, skirt, denim, white, plain, 4},
      {215, pleats, rose, white},
      // Customers
      {231, skirt, caramel, cream, checks},
      {235, pleats, navy, white},
      {246, shorts, coral, white},
      {117, ruffles, white, pink},
      {359, skirt, coral, white, dots},
      {314, gown, sky, white, blossoms},
      {420, skirt, coal, white},
      {224, skirt, white, mint},
      {577, trousers, coal, white},
      {580, trousers, denim, white},
      {584, wide, camel, white},
      {597, trousers, navy, white},
      {598, pleats, grey, white},
      {632, ruffles, plum, gold},
      {651, gown, rose, white},
      // Passers-by
      {223, pleats, chestnut, white},
      {225, trousers, violet, white},
      {250, skirt, maroon, white},
      {322, shorts, denim, white},
      {352, gown, cream, teal},
      {355, ruffles, sky, white},
      {661, pleats, coral, coal, checks},
      {358, pleats, maroon, white},
      {379, skirt, navy, white},
      {307, wide, white, mint},
      // Men: only for players
      {51, shorts, khaki, white, plain, 18},
      {187, trousers, navy, white},
      // Customers
      {49, trousers, khaki, white},
      {52, shorts, denim, white},
      {251, trousers, cream, white},
      {387, trousers, denim, white},
      {389, wide, ice, white},
      {411, trousers, coal, white},
      {412, trousers, camel, white},
      {413, trousers, brown, white},
      {414, shorts, navy, white},
      {602, trousers, maroon, white},
      {659, wide, coal, white},
      {607, shorts, white, sky},
      {238, trousers, denim, white},
      {657, wide, denim, white},
      {667, trousers, navy, white},
      // Passers-by
      {242, trousers, camel, white},
      {228, shorts, teal, white},
      {150, trousers, grey, white},
      {151, shorts, navy, white},
      {303, wide, grey, coral},
      {385, trousers, navy, white},
      {386, wide, olive, white},
      {390, trousers, coal, white},
      {415, trousers, chestnut, white},
      {416, trousers, white, sky},
      {419, shorts, camel, white},
      {604, trousers, khaki, white},
      {658, shorts, blue, white},
      // Special clerks, such as the angel and the wizard
      {711, gown, white, gold},
      {712, gown, violet, gold, dots},
      {713, ruffles, rose, butter},
      {714, gown, teal, ice, dots},
      {715, trousers, navy, white},
      {716, ruffles, lavender, butter},
      // The lower parts of one-pieces
      {801, skirt, pink, white, heart},
      {802, ruffles, rose, white},
      {803, pleats, coral, white},
      {804, gown, coal, gold},
      {805, shorts, lilac, white},
      {806, gown, mint, gold, blossoms},
      {807, ruffles, lavender, white},
      {808, gown, rose, gold, blossoms},
      {809, gown, white, gold, dots},
      {821, trousers, olive, white},
      {822, wide, sky, white},
      {823, shorts, camel, white},
      {824, wide, butter, coral, stripes},
      {825, trousers, violet, white},
      {826, trousers, white, rose},
      {827, wide, navy, gold},
      // The passer-by who announces offers
      {58, trousers, rose, white},
  };
  return all;
}
