#include "src/data/tables/Offers.h"

#include <algorithm>

CashDataManager::CashDataManager() {
  initList("Cash.plist", {{"Name", &CashData::Name}, {"Won", &CashData::Won}, {"Cash", &CashData::cashAmount}});
}

GoldDataManager::GoldDataManager() {
  initList("Gold.plist",
           {{"Name", &GoldData::Name}, {"Gold", &GoldData::goldAmount}, {"Cash", &GoldData::cashPrice}});
}

DailySaleDataManager::DailySaleDataManager() {
  initList("daysale.plist", {{"code", &DailySaleData::code},
                             {"level", &DailySaleData::level},
                             {"pnum", &DailySaleData::pnum},
                             {"name1", &DailySaleData::name1},
                             {"name2", &DailySaleData::name2},
                             {"name3", &DailySaleData::name3},
                             {"oricost", &DailySaleData::oricost},
                             {"salecost", &DailySaleData::salecost},
                             {"target1", &DailySaleData::target1},
                             {"target2", &DailySaleData::target2},
                             {"target3", &DailySaleData::target3},
                             {"type1", &DailySaleData::type1},
                             {"type2", &DailySaleData::type2},
                             {"type3", &DailySaleData::type3},
                             {"value1", &DailySaleData::amount1},
                             {"value2", &DailySaleData::amount2},
                             {"value3", &DailySaleData::amount3}});
}

Presents DailySaleData::presents() const {
  Presents presents{
      {type1, target1, amount1, name1}, {type2, target2, amount2, name2}, {type3, target3, amount3, name3}};
  std::erase_if(presents, [](const Present& present) { return present.name.empty(); });
  return presents;
}

const DailySaleData* DailySaleDataManager::getItemByIndex(int level, int offer) const {
  return first([&](const DailySaleData& sale) { return sale.level == level && sale.pnum == offer; });
}

MonthSaleDataManager::MonthSaleDataManager() {
  initList("monthsale.plist", {{"level", &MonthSaleData::level},
                               {"name1", &MonthSaleData::name1},
                               {"name2", &MonthSaleData::name2},
                               {"target1", &MonthSaleData::target1},
                               {"target2", &MonthSaleData::target2},
                               {"type1", &MonthSaleData::type1},
                               {"type2", &MonthSaleData::type2},
                               {"value1", &MonthSaleData::amount1},
                               {"value2", &MonthSaleData::amount2}});
}

const MonthSaleData* MonthSaleDataManager::bonusForLevel(int level) const {
  const List allowed = where([=](const MonthSaleData& row) { return row.level <= level; });
  const auto best = std::ranges::max_element(allowed, {}, &MonthSaleData::level);
  return best == allowed.end() ? nullptr : *best;
}

AlbaReqExtendDataManager::AlbaReqExtendDataManager() {
  initList("alba_expand.plist", {{"no", &AlbaReqExtendData::no},
                                 {"costtype", &AlbaReqExtendData::currency},
                                 {"cost", &AlbaReqExtendData::cost},
                                 {"name", &AlbaReqExtendData::name},
                                 {"Image", &AlbaReqExtendData::picture}});
}
