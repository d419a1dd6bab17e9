#include "src/data/tables/Staff.h"

NpcManager::NpcManager() {
  initList("NPC.plist", {{"npc_id", &NpcData::npc_id},
                         {"nickname", &NpcData::nickname},
                         {"gender", &NpcData::gender},
                         {"levelcap", &NpcData::levelcap},
                         {"cost_type", &NpcData::cost_type},
                         {"cost_gold", &NpcData::cost_gold},
                         {"cost_cash", &NpcData::cost_cash},
                         {"like_item", &NpcData::like_item},
                         {"gift_gage", &NpcData::gift_gage},
                         {"tip", &NpcData::tip},
                         {"npc_cloth", &NpcData::clothes},
                         {"SortNum", &NpcData::SortNum},
                         {"kind", &NpcData::kind, TrueIf::isNotZero},
                         {"BonusValue", &NpcData::BonusValue},
                         {"Time", &NpcData::Time}});
}

NpcManager::List NpcManager::getSortList() const {
  List people = getList();
  std::ranges::stable_sort(people, {}, &NpcData::SortNum);
  return people;
}

NpcGiftManager::NpcGiftManager() {
  initList("npcGIFT.plist", {{"CollectionID", &NpcGiftData::CollectionID},
                             {"CollectItemImg", &NpcGiftData::picture},
                             {"CollectItemName", &NpcGiftData::name}});
}

CNpcMentDataManager::CNpcMentDataManager() {
  using Ment = NpcGiftMentData;
  Columns<Ment> columns = {{"NPC_id", &Ment::NPC_id}, {"CollectItemName", &Ment::giftName}};
  // The names of the columns: "normal0_1" has the first line that the clerk says about an ordinary gift.
  for (const auto& [giftQuality, lines] :
       {std::pair("normal", &Ment::normal), {"good", &Ment::good}, {"bad", &Ment::bad}})
    for (int speech = 0; speech < 2; ++speech)
      for (int line = 0; line < 3; ++line)
        columns.emplace_back(giftQuality + IntToStr(speech) + "_" + IntToStr(line + 1),
                             [=](Ment& ment, const std::string& text) { (ment.*lines)[speech][line] = text; });
  initList("giftMent.plist", columns);
}

TrainingManager::TrainingManager() {
  initList("Trainning.plist", {{"TrainningNum", &TrainingData::TrainningNum},
                               {"TrainningName", &TrainingData::TrainningName},
                               {"TrainningImage", &TrainingData::TrainningImage},
                               {"SetNum", &TrainingData::SetNum},
                               {"RewardType", &TrainingData::RewardType},
                               {"Value1", &TrainingData::Value1},
                               {"Value2", &TrainingData::Value2},
                               {"Value3", &TrainingData::Value3},
                               {"Value4", &TrainingData::Value4},
                               {"Value5", &TrainingData::Value5},
                               {"Price", &TrainingData::Price},
                               {"Time", &TrainingData::Time},
                               {"Pricetype", &TrainingData::Pricetype},
                               {"level", &TrainingData::level},
                               {"SortNum", &TrainingData::SortNum}});
}

TrainingManager::List TrainingManager::getItemBySetNum(int set) const {
  return where([&](const TrainingData& job) { return job.SetNum == set; });
}
