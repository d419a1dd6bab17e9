#include "src/ui/icons.h"

#include "src/data/tables/Clothes.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"

CDownloadObjIcon* icons::licence(const LicenseData& licence, Point iconPosition, float scale, int opacity) {
  return new CDownloadObjIcon({.folder = "/UI_Resources/Icon_License",
                               .file = "Icon_" + licence.ImageName,  // ends with ".png"
                               .position = iconPosition,
                               .scale = scale,
                               .opacity = opacity});
}

CDownloadObjIcon* icons::licenceSet(const LicenseSetData& set, Point iconPosition, float scale) {
  return new CDownloadObjIcon(
      {.folder = "/UI_Resources/Icon_Set", .file = set.Setimg + "-hd.png", .position = iconPosition, .scale = scale});
}

CDownloadObjIcon* icons::furniture(const FurnitureData& furniture, Point iconPosition, float scale) {
  return new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Furniture",
                               .file = "FurnitureIcon" + std::to_string(furniture.imageNumber) + ".png",
                               .position = iconPosition,
                               .frameCount = furniture.frame,
                               .frameMilliseconds = furniture.FrameTime,
                               .scale = scale});
}

CDownloadObjIcon* icons::garment(const CharacItemsData& garment, Point iconPosition) {
  return new CDownloadObjIcon(
      {.folder = "/UI_Resources/CharacItem", .file = garment.name + ".png", .position = iconPosition});
}

CDownloadObjIcon* icons::quest(const std::string& file, Point iconPosition, float scale, Color color) {
  return new CDownloadObjIcon({.folder = "/UI_Resources/story_image",
                               .file = file,
                               .position = iconPosition,
                               .scale = scale,
                               .color = color});
}
