#include "content/dolls/ClothesColors.h"
#include "content/dolls/Looks.h"

using namespace palette;
using namespace fabrics;

const std::vector<dolls::TopLook>& dolls::topLooks() {
  using enum Top;
  using enum Sleeve;
  using enum Pattern;
  static const std::vector<TopLook> all = {
      // Women: only for players
      {1, tee, cap, white, pink, heart},
      {4, tee, cap, butter, coral, star},
      {20, blouse, puff, blush, rose},
      // Customers
      {218, knit, full, cream, caramel},
      {222, uniform, cap, white, navy},
      {234, hoodie, full, butter, white},
      {128, tee, puff, pink, white, flower},
      {375, blouse, puff, coral, white, dots, 359},
      {299, camisole, none, sky, white, blossoms, 314},
      {398, jacket, full, denim, white},
      {211, camisole, none, mint, white, plain},
      {564, blouse, full, white, coal},
      {570, jacket, full, lavender, cream},
      {568, tee, elbow, white, navy, stripes},
      {593, shirt, full, coral, maroon, checks},
      {594, hoodie, full, pink, white, heart},
      {627, blouse, puff, plum, gold, plain, 632},
      {644, robe, full, butter, rose, plain, 651},
      // Passers-by
      {210, knit, full, salmon, white, stripes},
      {212, vest, full, lilac, white},
      {238, jacket, full, camel, white},
      {304, bib, cap, denim, butter},
      {328, knit, full, teal, white, flower},
      {346, blouse, cap, white, sky, blossoms},
      {657, tee, cap, coal, pink, star},
      {358, uniform, full, white, rose},
      {167, shirt, elbow, mint, white},
      // Men: only for players
      {50, tee, cap, sky, white, stripes},
      {62, shirt, full, white, navy},
      // Customers
      {48, hoodie, full, teal, white},
      {51, tee, cap, white, coral, star},
      {239, knit, full, navy, white, stripes},
      {365, bib, cap, denim, white, plain, 387},
      {367, robe, full, ice, navy, plain, 389},
      {389, jacket, full, coal, white, plain, 411},
      {390, shirt, full, sky, white},
      {391, vest, full, camel, white},
      {589, uniform, full, white, maroon},
      {655, hoodie, full, gold, white},
      {600, shirt, cap, coral, butter, blossoms},
      {771, jacket, full, olive, white},
      {653, tee, elbow, violet, white},
      {659, shirt, full, maroon, navy, checks},
      // Passers-by
      {229, knit, full, olive, cream},
      {215, tee, cap, mint, white},
      {158, jacket, full, navy, ice},
      {159, shirt, cap, butter, white},
      {288, hoodie, full, grey, coral},
      {363, uniform, full, ice, navy},
      {364, tee, cap, coal, gold, star},
      {368, vest, full, navy, ice},
      {393, knit, full, cream, chestnut, stripes},
      {394, jacket, full, maroon, white},
      {397, shirt, full, teal, white, checks},
      {591, bib, full, khaki, white, stripes, 604},
      {654, tee, cap, white, blue, stripes},
      // Special clerks, such as the angel and the wizard
      {701, blouse, puff, white, gold, plain, 711},
      {702, robe, full, violet, gold, dots, 712},
      {703, uniform, puff, rose, butter, star, 713},
      {704, camisole, none, teal, ice, dots, 714},
      {705, jacket, full, white, gold, plain, 715},
      {706, camisole, none, lavender, butter, blossoms, 716},
      // One-pieces, which players can buy
      {801, camisole, none, pink, white, heart, 801},
      {802, blouse, puff, white, rose, plain, 802},
      {803, tee, cap, butter, coral, stripes, 803},
      {804, camisole, none, coal, gold, plain, 804},
      {805, bib, cap, lilac, white, stripes, 805},
      {806, blouse, puff, mint, gold, blossoms, 806},
      {807, camisole, none, lavender, white, star, 807},
      {808, robe, full, rose, gold, blossoms, 808},
      {809, blouse, puff, white, gold, dots, 809},
      {821, bib, elbow, olive, cream, plain, 821},
      {822, hoodie, full, sky, white, star, 822},
      {823, shirt, cap, camel, white, plain, 823},
      {824, hoodie, full, butter, coral, stripes, 824},
      {825, vest, full, violet, white, plain, 825},
      {826, jacket, full, white, rose, plain, 826},
      {827, robe, full, navy, gold, star, 827},
      // The passer-by who announces offers
      {55, uniform, full, white, rose},
  };
  return all;
}
