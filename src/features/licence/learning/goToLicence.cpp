#include "src/features/licence/learning/goToLicence.h"

#include "src/data/inventories/LicenseInven.h"
#include "src/ui/Screen.h"

void goToLicence(const LicenseData& licence) {
  // The magazine finds the set whose reward is this legend. A set names its reward by the licence's group, or by the
  // licence's number if it has no group.
  if (licence.isLegend())
    return Screen::openWithReturn(inFront::beautyMagazine, {licence.groupOrNumber(), licence.SetNum});
  const int category = static_cast<int>(LicenseInven::categoryOf(licence.Kind));
  Screen::openWithReturn(inFront::licences, {category, licence.LicenseNum});
}
