#include "src/features/commerce/mysteryBoxes/BoxPrize.h"

#include "src/app/groupDigits.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Materials.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/ui/materialPicturePath.h"

namespace {

constexpr Color furnitureColor{255, 176, 224}, clothesColor{160, 214, 255}, licenceColor{255, 226, 130};
constexpr char unknownPrizeName[] = "깜짝 선물";

/// Returns the look of a prize that the box's screen lists on a card. The message about the prize finds the same card
/// by `picture`.
template <class Row>
BoxPrize::Look lookOfListedPrize(const Row* row, std::string Row::*name, Color color, const std::string& picture) {
  return {.name = row ? row->*name : unknownPrizeName, .nameColor = color, .picture = picture};
}

}  // namespace

BoxPrize::Look BoxPrize::look() const {
  switch (type) {
    case furniture:
      return lookOfListedPrize(FurnituresManager::getInstance()->getItemByID(numberOrAmount), &FurnitureData::Name,
                               furnitureColor, "FurnitureIcon" + std::to_string(numberOrAmount) + ".png");
    case costume: {
      const BoxItemsData* row =
          BoxItemsDataManager::getInstance()->getItemByKindAndType(boxShops::costumes, numberOrAmount, garmentNumber);
      return lookOfListedPrize(row, &BoxItemsData::ItemName, clothesColor, row ? row->Image + ".png" : "");
    }
    case licence: {
      const LicenseData* row = LicenseManager::getInstance()->getItemByID(numberOrAmount);
      return lookOfListedPrize(row, &LicenseData::Name, licenceColor, row ? row->ImageName : "");
    }
    case material: {
      const LicenseMtrlData* row = LicenseMtrlManager::getInstance()->getItemByID(numberOrAmount);
      return {.name = row ? row->mtrlName : unknownPrizeName, .icon = materialPicturePath(numberOrAmount)};
    }
    case gold: return {.name = "골드 " + groupDigits(numberOrAmount), .icon = "UI_Resources/gold_new-hd"};
    case experience: return {.name = "경험치 " + groupDigits(numberOrAmount), .icon = "UI_Resources/xp_new-hd"};
    default: return {.name = unknownPrizeName};
  }
}
