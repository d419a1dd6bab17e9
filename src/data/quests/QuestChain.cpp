#include "src/data/quests/QuestChain.h"

#include <algorithm>
#include <string>

#include "src/app/paths.h"
#include "src/data/Table.h"
#include "src/data/quests/QuestSlots.h"

namespace {

Columns<QuestData> questColumns() {
  Columns<QuestData> columns{{"story_no", &QuestData::numberInFile},
                             {"story_title", &QuestData::title},
                             {"level", &QuestData::level},
                             {"story_type", &QuestData::storyType},
                             {"story_thumb", &QuestData::thumbnail},
                             {"story_iconimg", &QuestData::icon},
                             {"story_image", &QuestData::image},
                             {"reward_type", &QuestData::rewardType},
                             {"reward_value", &QuestData::rewardValue},
                             {"rwd_NPCname", &QuestData::rewardGiverName},
                             {"rwd_NPC", &QuestData::rewardGiverNumber},
                             {"rwd_ment", &QuestData::rewardText}};
  const Columns<QuestGoal> goalColumns{{"_title", &QuestGoal::title},         {"_subject", &QuestGoal::instructions},
                                       {"_kind", &QuestGoal::kind},           {"_target", &QuestGoal::target},
                                       {"_value", &QuestGoal::requiredCount}, {"_cash", &QuestGoal::cashToFinish}};
  for (const size_t goal : {0, 1})
    for (const auto& column : goalColumns)
      columns.emplace_back("story_quest0" + std::to_string(goal + 1) + column.key,
                           [=](QuestData& quest, const char* text) { column.read(quest.goals[goal], text); });
  return columns;
}

Columns<QuestMentData> talkColumns() {
  using Texts = QuestMentData;
  Columns<Texts> columns{{"story_no", &Texts::questNumber},
                         {"quest_ment_bef", &Texts::textBefore},
                         {"quest_ment_aft", &Texts::textAfter}};
  for (const size_t line : {0, 1, 2, 3}) {
    const std::string number = "0" + std::to_string(line + 1);
    for (const auto& [key, member] : {std::pair("npc_" + number, &Texts::Line::characterNumber),
                                      {"npc_" + number + "_name", &Texts::Line::name},
                                      {"npc_ment_" + number, &Texts::Line::text}})
      columns.emplace_back(key, [=](Texts& texts, const char* text) { texts.talk[line].*member = text; });
  }
  return columns;
}

const Columns<EpisodeData> episodeColumns{{"ep_num", &EpisodeData::episodeNumber},
                                          {"scenario", &EpisodeData::scenario},
                                          {"shop_grade", &EpisodeData::shopGrade},
                                          {"grade_name", &EpisodeData::gradeName},
                                          {"star", &EpisodeData::star},
                                          {"story_title", &EpisodeData::storyTitle},
                                          {"ep_title", &EpisodeData::title},
                                          {"ep_subject", &EpisodeData::description},
                                          {"ep_imgcharc", &EpisodeData::characterNumber},
                                          {"story", &EpisodeData::questNumbers}};

/// Reads the file if it wasn't read before. Returns false if it has no rows.
bool readOnce(PlistTable& file, const std::string& name, int number) {
  if (file.rows.empty()) file = PlistTable::read(tableFolder + name + std::to_string(number) + ".plist");
  return !file.rows.empty();
}

/// Reads all rows. If a row has no value for a column, the value is copied from `defaults`.
template <class Record>
std::vector<Record> read(const PlistTable& file, const Columns<Record>& columns, const Record& defaults = {}) {
  std::vector<Record> records;
  readTable(file, columns, [&]() -> Record& { return records.emplace_back(defaults); });
  return records;
}

/// A row without a number gets the number 0, so it belongs to no quest.
std::vector<QuestData> readQuests(const PlistTable& file, QuestData defaults = {}) {
  defaults.numberInFile = 0;
  return read(file, questColumns(), defaults);
}

}  // namespace

bool QuestChain::load(const QuestData& quest) {
  if (quest.slot != slot_ || quest.chain != chain_) *this = {};
  slot_ = quest.slot;
  chain_ = quest.chain;
  // The names of the files end with a number. For a story, it is the number of the slot, and for extra quests that of
  // the chain. For an event, it is the line (QuestSlots.h).
  const bool isEvent = slot_ == questSlots::event;
  const int fileNumber = questSlots::isStory(slot_) ? slot_ : isEvent ? chain_ / questSlots::eventLineFactor : chain_;
  const std::string name = isEvent ? "event_quest" : "story_quest";
  const bool hasEpisodes = questSlots::isStory(slot_) && slot_ != questSlots::main;
  return readOnce(quests_, name, fileNumber) && readOnce(texts_, name + "_ment", fileNumber) &&
         (!hasEpisodes || readOnce(episodes_, "episode", fileNumber));
}

int QuestChain::lastQuestNumber() const {
  int last = 0;
  for (const QuestData& quest : readQuests(quests_)) last = std::max(last, quest.numberInFile);
  return last;
}

// If several rows of a file fit, these functions use the last one.

bool QuestChain::fillIn(QuestData& quest) const {
  for (const QuestData& candidate : readQuests(quests_, quest))
    if (candidate.numberInFile == quest.number) quest = candidate;
  return quest.numberInFile == quest.number;
}

QuestMentData QuestChain::questTexts(int questNumber) const {
  QuestMentData texts;
  for (const QuestMentData& candidate : read(texts_, talkColumns()))
    if (candidate.questNumber == questNumber) texts = candidate;
  return texts;
}

EpisodeData QuestChain::episode(int questNumber) const {
  EpisodeData episode;
  for (const EpisodeData& candidate : read(episodes_, episodeColumns))
    if (std::ranges::count(candidate.questNumbers, questNumber)) episode = candidate;
  size_t questCount = 0;
  for (const QuestData& quest : readQuests(quests_))
    if (questCount < episode.quests.size() && std::ranges::count(episode.questNumbers, quest.numberInFile))
      episode.quests[questCount++] = {quest.numberInFile, quest.title, quest.thumbnail, quest.rewardType,
                                      quest.rewardValue};
  return episode;
}
