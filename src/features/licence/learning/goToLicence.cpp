#include "src/features/licence/learning/goToLicence.h"

#include "src/data/inventories/LicenseInven.h"
#include "src/ui/Screen.h"

void goToLicence(const LicenseData& licence) {
  // The magazine finds the set whose reward is this legend. Some licences form groups, of which the player can have
  // only one licence. For these, the set names the group as its reward, otherwise the licence.
  if (licence.isLegend())
    return Screen::openWithReturn(inFront::beautyMagazine, {licence.groupOrNumber(), licence.SetNum});
  const int category = static_cast<int>(LicenseInven::categoryOf(licence.Kind));
  Screen::openWithReturn(inFront::licences, {category, licence.LicenseNum});
}
