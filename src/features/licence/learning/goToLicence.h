#pragma once

struct LicenseData;

/// What was earned is saved, and then the licences are in front, at this one.
void goToLicence(const LicenseData& licence);
/// The same for the page of the magazine whose set is rewarded with it.
void goToMagazine(const LicenseData& legend);
