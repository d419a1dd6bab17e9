#include "src/features/licence/learning/goToLicence.h"

#include "src/data/inventories/LicenseInven.h"
#include "src/ui/Screen.h"

void goToLicence(const LicenseData& licence) {
  if (licence.isLegend())
    return Screen::openWithReturn(inFront::beautyMagazine, {licence.groupOrNumber(), licence.SetNum});
  const int category = static_cast<int>(LicenseInven::categoryOf(licence.Kind));
  Screen::openWithReturn(inFront::licences, {category, licence.LicenseNum});
}
