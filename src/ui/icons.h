#pragma once

#include "src/ui/CDownloadObjIcon.h"

struct CharacItemsData;
struct FurnitureData;
struct LicenseData;
struct LicenseSetData;

/// Creates pictures of things from the game's tables. `iconPosition` is where the middle of the picture is.
namespace icons {

CDownloadObjIcon* licence(const LicenseData& licence, Point iconPosition, float scale = 1, int opacity = 255);
CDownloadObjIcon* licenceSet(const LicenseSetData& set, Point iconPosition, float scale = 1);
CDownloadObjIcon* furniture(const FurnitureData& furniture, Point iconPosition, float scale = 1);
CDownloadObjIcon* garment(const CharacItemsData& garment, Point iconPosition);
CDownloadObjIcon* quest(const std::string& file, Point iconPosition, float scale, Color color = {255, 255, 255});

}  // namespace icons
