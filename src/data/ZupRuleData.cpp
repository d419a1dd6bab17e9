#include "src/data/ZupRuleData.h"

#include "src/data/Table.h"

namespace {

/// A column of the table, and the member with the same name.
#define RULE(name) \
  { #name, &ZupRuleData::name }

const Column<ZupRuleData> rules[] = {
    RULE(motion_cut),           RULE(motion_dye),           RULE(motion_shampoo),       RULE(motion_dry),
    RULE(motion_permGuest),     RULE(motion_perm),          RULE(motion_nail),          RULE(motion_makeup),
    RULE(motion_massage),       RULE(motion_tanningGuest),  RULE(motion_tanning),       RULE(motion_footcareGuest),
    RULE(motion_footcare),      RULE(motion_spaGuest),      RULE(motion_spa),           RULE(motion_henna),
    RULE(motion_moveDelay),     RULE(wait_advice),          RULE(wait_accident),        RULE(wait_wait),
    RULE(wait_serviceWait),     RULE(wait_demandWait),      RULE(Service_ment),         RULE(chance_advice),
    RULE(chance_accident),      RULE(chance_demand),        RULE(AdviceReward_chance),  RULE(ClerkTip_chance),
    RULE(voice_chance),         RULE(voice_chanceEnter),    RULE(demandchance_reward),  RULE(accident_reward),
    RULE(AdviceReward_reward1), RULE(AdviceReward_reward2), RULE(AdviceReward_reward3), RULE(care_heart),
    RULE(waiting_level),        RULE(cash_sale_percent),    RULE(cash_sale_start),      RULE(cash_sale_end),
    RULE(noticeNPC_start),      RULE(noticeNPC_end),        RULE(CleanBonus_chance),    RULE(CleanBonus_bonus),
    RULE(allCleanBonus_chance), RULE(allCleanBonus_bonus),  RULE(trash_myshop),         RULE(trash_friend)};

#undef RULE

}  // namespace

ZupRuleData* ZupRuleData::sharedData() {
  static auto& data = *new Ptr<ZupRuleData>(new ZupRuleData);
  return data;
}

void ZupRuleData::initData() {
  Columns<ZupRuleData> columns;
  for (const auto& rule : rules)
    columns.emplace_back(rule.key, [&](ZupRuleData& data, const char* text) {
      rule.read(data, "0,0,0");  // a list may have up to three values; those that the text leaves out become 0
      rule.read(data, text);
    });
  readInto(*this, "gameData.plist", columns);
}

/// The chance in percent that a friend on the screen of shop classes stays silent.
int ZupRuleData::getM_waiting_level(int friendCount) const {
  constexpr int always = 100;
  const bool isInTable = friendCount >= 1 && friendCount <= static_cast<int>(waiting_level.size());
  return isInTable ? waiting_level[friendCount - 1] : always;
}
