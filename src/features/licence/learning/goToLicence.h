#pragma once

struct LicenseData;

/// Opens the licence screen at this licence. If it is a legend, which can't be learnt, opens the magazine at the set
/// that has it as its reward.
void goToLicence(const LicenseData& licence);
