#pragma once

struct LicenseData;

/// Opens the licence screen at this licence. A legend can't be learnt: for it, opens the magazine at the set that has
/// it as its reward, or at its own set if it comes as a bonus.
void goToLicence(const LicenseData& licence);
