#include "src/ui/icons.h"

#include "src/data/tables/Clothes.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"

CDownloadObjIcon* icons::licence(const LicenseData& licence, Point at, float scale, int opacity) {
  return new CDownloadObjIcon({.folder = "/UI_Resources/Icon_License",
                               .file = "Icon_" + licence.ImageName,
                               .position = at,
                               .scale = scale,
                               .opacity = opacity});
}

CDownloadObjIcon* icons::licenceSet(const LicenseSetData& set, Point at, float scale) {
  return new CDownloadObjIcon(
      {.folder = "/UI_Resources/Icon_Set", .file = set.Setimg + "-hd.png", .position = at, .scale = scale});
}

CDownloadObjIcon* icons::furniture(const FurnitureData& piece, Point at, float scale) {
  return new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Furniture",
                               .file = "FurnitureIcon" + std::to_string(piece.ImgNum) + ".png",
                               .position = at,
                               .frames = piece.frame,
                               .frameMilliseconds = piece.FrameTime,
                               .scale = scale});
}

CDownloadObjIcon* icons::garment(const CharacItemsData& garment, Point at) {
  return new CDownloadObjIcon(
      {.folder = "/UI_Resources/CharacItem", .file = garment.ItemName + ".png", .position = at});
}

CDownloadObjIcon* icons::story(const std::string& file, Point at, float scale, Color color) {
  return new CDownloadObjIcon(
      {.folder = "/UI_Resources/story_image", .file = file, .position = at, .scale = scale, .color = color});
}
