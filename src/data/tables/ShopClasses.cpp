#include "src/data/tables/ShopClasses.h"

#include "engine/Chance.h"

ShopClassManager::ShopClassManager() {
  initList("shopstep.plist", {{"step", &ShopClassData::step},
                              {"stepname", &ShopClassData::stepname},
                              {"service", &ShopClassData::serviceText},
                              {"start", &ShopClassData::start},
                              {"end", &ShopClassData::end},
                              {"skillok", &ShopClassData::skillok, TrueIf::isOne},
                              {"skill", &ShopClassData::skill},
                              {"shopimg", &ShopClassData::shopPicture}});

  // The names of the classes have different colors. Those above `lastColoredStep` stay grey.
  constexpr int lastColoredStep = 13;
  constexpr std::array<Color, 5> colors = {
      {{255, 201, 84}, {38, 213, 42}, {219, 151, 255}, {255, 148, 201}, {192, 255, 69}}};
  for (ShopClassData& shop : records_)
    if (shop.step <= lastColoredStep) shop.labelColor = colors[shop.index % colors.size()];
}

const ShopClassData* ShopClassManager::getItemByLevel(int level) const {
  return first([&](const ShopClassData& shop) { return shop.start <= level && level <= shop.end; });
}

ShopClassMentManager::ShopClassMentManager() {
  initList("shopment.plist", {{"lvl", &ShopClassMentData::lvl},
                              {"ment", &ShopClassMentData::ment},
                              {"ment_low", &ShopClassMentData::ment_low},
                              {"ment_high", &ShopClassMentData::ment_high}});
}

std::string ShopClassMentManager::getRandomMentByLevel(int level, SHOPCLASS_MENT_TYPE type) const {
  const ShopClassMentData* shop = first(&ShopClassMentData::lvl, level);
  if (!shop) return "";
  const auto& remarks = type == friendAtLowerLevel    ? shop->ment_low
                        : type == friendAtHigherLevel ? shop->ment_high
                                                      : shop->ment;
  return remarks.empty() ? "" : remarks[chance::randomNumber() % remarks.size()];
}
