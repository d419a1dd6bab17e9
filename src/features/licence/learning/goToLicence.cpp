#include "src/features/licence/learning/goToLicence.h"

#include "src/data/inventories/LicenseInven.h"
#include "src/play/ActivitySave.h"

void goToLicence(const LicenseData& licence) {
  const int category = static_cast<int>(LicenseInven::categoryOf(licence.Kind));
  ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::licenses, category, licence.LicenseNum);
}

void goToMagazine(const LicenseData& legend) {
  ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::beautyMagazine, legend.key());
}
