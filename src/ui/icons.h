#pragma once

#include "src/ui/CDownloadObjIcon.h"

struct CharacItemsData;
struct FurnitureData;
struct LicenseData;
struct LicenseSetData;

/// Pictures of things the tables know. Each stands with its middle at `at`, and shows the loading mark there until
/// its picture has come.
namespace icons {

CDownloadObjIcon* licence(const LicenseData& licence, Point at, float scale = 1, int opacity = 255);
CDownloadObjIcon* licenceSet(const LicenseSetData& set, Point at, float scale = 1);
CDownloadObjIcon* furniture(const FurnitureData& piece, Point at, float scale = 1);
CDownloadObjIcon* garment(const CharacItemsData& garment, Point at, float scale = 1);
/// What a quest is about, by its file's name.
CDownloadObjIcon* story(const std::string& file, Point at, float scale, Color color = {255, 255, 255});

}  // namespace icons
