#include "src/features/commerce/cashShop/UICashGoldShop.h"

#include <array>

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_CashGold/";
constexpr Color white{255, 255, 255}, plum{96, 36, 112};

/// The layout of a box, and the word below the amount. They depend on what the box sells: `boxLooks` has an entry for
/// each ShopArticle::Kind.
struct BoxLook {
  const char* script;
  const char* unit;
  float amountOffsetY = 0;  // how much higher the amount stands if the unit has two lines
};
constexpr std::array<BoxLook, 4> boxLooks{
    {{"UI_Resources/cashshop_box1.xml", "캐시"},
     {"UI_Resources/cashshop_box2.xml", "골드"},
     {"UI_Resources/cashshop_box3.xml", "자동 청소"},
     {"UI_Resources/alba_expand_cashshop_list.xml", "알바 요청 현황\n최대치 + 1", 6}}};

}  // namespace

void UICashGoldShop::loadSprite() {
  constexpr Point namePosition{78, 100}, picturePosition{53, 62}, amountPosition{125, 58}, unitPosition{125, 42},
      pricePosition{78, 21};
  const BoxLook& look = boxLooks[article_.kind];
  load(look.script);
  Sprite* pictureSprite = addPicture(article_.picture, folder, picturePosition, 1);
  if (article_.includedPresents) addPresents(pictureSprite);
  uiutil::fitText(addText(article_.name, 10, white, namePosition), 130);
  uiutil::fitText(addText(article_.amount, 15, plum, amountPosition + Point{0, look.amountOffsetY}), 52);
  addText(look.unit, 8, plum, unitPosition + Point{0, look.amountOffsetY / 2});
  const std::string cost = groupDigits(article_.price);
  if (article_.kind == ShopArticle::cash) addText(cost + "원", 13, textColors::caption, pricePosition);
  else addText(cost, 13, textColors::caption, pricePosition + Point{-4, 0}, {0, 0.5f});
  if (article_.bonusPercent > 0) addBonus();
}

/// Adds a sticker that says how many percent more the player gets than with the smallest pack.
void UICashGoldShop::addBonus() {
  constexpr Point corner{134, 84};
  constexpr float maxTextWidth = 25;
  Sprite* sticker = addPicture("bonus", folder, corner, zAboveScript + 1);
  if (!sticker) return;
  const Point middle{sticker->size().width / 2, sticker->size().height / 2};
  uiutil::fitText(uiutil::addText(*sticker, MakeStr("+%d%%", article_.bonusPercent), 9, white, middle + Point{0, 1}),
                  maxTextWidth);
}

/// Shows that presents come with the article, and makes room for them.
void UICashGoldShop::addPresents(Sprite* picture) {
  using namespace actions;
  constexpr Point middle{width / 2, height / 2};
  const bool isFirstPurchase = article_.includedPresents == ShopArticle::ofFirstPurchase;
  if (isFirstPurchase) {
    addPicture("card_first", folder, middle, 0);
    if (Sprite* sparkles = addPicture("first_sparkles", folder, middle))
      sparkles->run(repeatForever(sequence({fadeOut(0.7f), fadeIn(0.7f)})));
  }
  // A ribbon at the top of the box, which says that presents are included
  addPicture(isFirstPurchase ? "month_bonus_first-hd" : MakeStr("month_bonus_%02d-hd", article_.packNumber), folder,
             {47, 82}, zAboveScript + 1);
  if (!picture) return;
  picture->setScale(0.7f);  // leaves room for the ribbon above it
  picture->setPosition(picture->position() - Point{0, 9});
}

bool UICashGoldShop::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  onCallFn();  // tells the shop that the player has tapped this box
  return true;
}
