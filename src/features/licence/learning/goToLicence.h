#pragma once

struct LicenseData;

/// Opens the licence screen at this licence. Legends can't be learnt there, so for a legend, this opens the beauty
/// magazine at the set whose reward is the legend. If the legend is only a bonus, the magazine opens at the set that
/// the legend belongs to.
void goToLicence(const LicenseData& licence);
