#include "src/features/licence/learning/goToLicence.h"

#include "src/data/inventories/LicenseInven.h"
#include "src/ui/Screen.h"

void goToLicence(const LicenseData& licence) {
  if (licence.isLegend()) return Screen::lead(inFront::beautyMagazine, {licence.key(), licence.SetNum});
  const int category = static_cast<int>(LicenseInven::categoryOf(licence.Kind));
  Screen::lead(inFront::licences, {category, licence.LicenseNum});
}
