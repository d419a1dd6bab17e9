#include "src/features/commerce/BoxPrize.h"

#include "src/app/Text.h"
#include "src/data/tables/Boxes.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Materials.h"
#include "src/ui/materialPicture.h"

BoxPrize::Look BoxPrize::look() const {
  const auto name = [](const auto* row, auto member) { return row ? row->*member : std::string(); };
  switch (type) {
    case furniture:
      return {name(FurnituresManager::getInstance()->getItemByID(item), &FurnitureData::Name), {246, 91, 192}, ""};
    case costume: {
      constexpr int costumes = 2;
      const BoxItemsData* row = BoxItemsDataManager::getInstance()->getItemByKindAndType(costumes, item, subType);
      return {name(row, &BoxItemsData::ItemName), {59, 145, 254}, ""};
    }
    case material:
      return {name(LicenseMtrlManager::getInstance()->getItemByID(item), &LicenseMtrlData::mtrlName),
              {},
              materialPicture(item)};
    case gold: return {"골드" + IntToStr(item), {}, "UI_Resources/gold_new-hd"};
    case experience: return {"경험치" + IntToStr(item), {}, "UI_Resources/xp_new-hd"};
    case licence:
      return {name(LicenseManager::getInstance()->getItemByID(item, false), &LicenseData::Name), {225, 125, 254}, ""};
    default: return {};
  }
}
