#include "src/data/quests/QuestChain.h"

#include <algorithm>
#include <string>

#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/data/Table.h"
#include "src/data/quests/QuestSlots.h"

namespace {

/// What the row doesn't say stays as it is.
template <class Record>
void read(const Row& row, Record& record, const Columns<Record>& columns, const std::string& prefix = "") {
  for (const auto& column : columns)
    if (const std::string* value = ZupUtility::valueForKey(prefix + column.key, row))
      column.read(record, value->c_str());
}

const Columns<QuestData> questColumns{{"story_no", &QuestData::story_no},
                                      {"story_title", &QuestData::title},
                                      {"level", &QuestData::level},
                                      {"story_type", &QuestData::storyType},
                                      {"story_thumb", &QuestData::thumbnail},
                                      {"story_iconimg", &QuestData::icon},
                                      {"story_image", &QuestData::image},
                                      {"reward_type", &QuestData::rewardType},
                                      {"reward_value", &QuestData::rewardValue},
                                      {"rwd_NPCname", &QuestData::rewardNpcName},
                                      {"rwd_NPC", &QuestData::rewardNpc},
                                      {"rwd_ment", &QuestData::rewardMent}};

const Columns<QuestGoal> goalColumns{{"_title", &QuestGoal::title}, {"_subject", &QuestGoal::subject},
                                     {"_kind", &QuestGoal::kind},   {"_target", &QuestGoal::target},
                                     {"_value", &QuestGoal::value}, {"_cash", &QuestGoal::cash}};

const Columns<EpisodeData> episodeColumns{{"ep_num", &EpisodeData::ep_num},
                                          {"scenario", &EpisodeData::scenario},
                                          {"shop_grade", &EpisodeData::shopGrade},
                                          {"grade_name", &EpisodeData::gradeName},
                                          {"star", &EpisodeData::star},
                                          {"story_title", &EpisodeData::storyTitle},
                                          {"ep_title", &EpisodeData::title},
                                          {"ep_subject", &EpisodeData::subject},
                                          {"ep_imgcharc", &EpisodeData::character},
                                          {"story", &EpisodeData::story}};

const Columns<EpisodeData::Quest> episodeQuestColumns{{"story_no", &EpisodeData::Quest::story_no},
                                                      {"story_title", &EpisodeData::Quest::title},
                                                      {"story_thumb", &EpisodeData::Quest::thumbnail},
                                                      {"reward_type", &EpisodeData::Quest::rewardType},
                                                      {"reward_value", &EpisodeData::Quest::rewardValue}};

int storyNumber(const Row& row) { return ZupUtility::valueForKeyInt("story_no", row); }

/// True once the file's rows are there.
bool readOnce(Rows& rows, const std::string& name, int number) {
  if (rows.empty()) rows = ZupUtility::getListFromXml(tableFolder + name + std::to_string(number) + ".plist");
  return !rows.empty();
}

}  // namespace

bool QuestChain::load(const QuestData& quest) {
  if (quest.slot != slot_ || quest.chain != chain_) *this = {};
  slot_ = quest.slot;
  chain_ = quest.chain;
  const bool isEvent = slot_ == questSlots::event;
  const int file = questSlots::isStory(slot_) ? slot_ : isEvent ? chain_ / questSlots::eventLine : chain_;
  const std::string name = isEvent ? "event_quest" : "story_quest";
  const bool hasEpisodes = questSlots::isStory(slot_) && slot_ != questSlots::main;
  return readOnce(quests_, name, file) && readOnce(ments_, name + "_ment", file) &&
         (!hasEpisodes || readOnce(episodes_, "episode", file));
}

int QuestChain::length() const {
  int last = 0;
  for (const Row& row : quests_) last = std::max(last, storyNumber(row));
  return last;
}

bool QuestChain::describe(QuestData& quest) const {
  for (const Row& row : quests_) {
    if (storyNumber(row) != quest.number) continue;
    read(row, quest, questColumns);
    read(row, quest.goals[0], goalColumns, "story_quest01");
    read(row, quest.goals[1], goalColumns, "story_quest02");
  }
  return quest.story_no == quest.number;
}

QuestMentData QuestChain::ment(int number) const {
  const auto text = ZupUtility::valueForKeyString;
  QuestMentData ment;
  for (const Row& row : ments_) {
    if (storyNumber(row) != number) continue;
    ment.story_no = number;
    ment.before = text("quest_ment_bef", row);
    ment.after = text("quest_ment_aft", row);
    for (size_t i = 0; i < ment.talk.size(); ++i) {
      const std::string which = "0" + std::to_string(i + 1);
      ment.talk[i] = {text("npc_" + which, row), text("npc_" + which + "_name", row), text("npc_ment_" + which, row)};
    }
  }
  return ment;
}

EpisodeData QuestChain::episode(int number) const {
  EpisodeData episode;
  for (const Row& row : episodes_) {
    EpisodeData candidate;
    read(row, candidate, episodeColumns);
    if (std::ranges::count(candidate.story, number)) episode = candidate;
  }
  size_t filled = 0;
  for (const Row& row : quests_)
    if (filled < episode.quests.size() && std::ranges::count(episode.story, storyNumber(row)))
      read(row, episode.quests[filled++], episodeQuestColumns);
  return episode;
}
