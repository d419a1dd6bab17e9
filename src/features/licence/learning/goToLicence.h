#pragma once

struct LicenseData;

/// Leads to the licences, at this one; for a legend to the page of the magazine whose set is rewarded with it.
void goToLicence(const LicenseData& licence);
