#include "src/features/commerce/BoxPrize.h"

#include "src/app/Text.h"
#include "src/data/tables/Boxes.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Materials.h"
#include "src/ui/materialPicture.h"

BoxPrize BoxPrize::of(const PopupXmlOneButton::Values& values) {
  const auto name = [](const auto* row, auto member) { return row ? row->*member : std::string(); };
  const int item = values.item;
  switch (values.rewardType) {
    case 1:
      return {name(FurnituresManager::getInstance()->getItemByID(item), &FurnitureData::Name), {246, 91, 192}, ""};
    case 2: {
      constexpr int costumes = 2;
      const BoxItemsData* costume =
          BoxItemsDataManager::getInstance()->getItemByKindAndType(costumes, item, values.amount);
      return {name(costume, &BoxItemsData::ItemName), {59, 145, 254}, ""};
    }
    case 3:
      return {name(LicenseMtrlManager::getInstance()->getItemByID(item), &LicenseMtrlData::mtrlName),
              {},
              materialPicture(item)};
    case 5: return {"골드" + IntToStr(item), {}, "UI_Resources/gold_new-hd"};
    case 6: return {"경험치" + IntToStr(item), {}, "UI_Resources/xp_new-hd"};
    case 7:
      return {name(LicenseManager::getInstance()->getItemByID(item, false), &LicenseData::Name), {225, 125, 254}, ""};
    default: return {};
  }
}
