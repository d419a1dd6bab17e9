#include "content/publish/Stories.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <stdexcept>
#include <tuple>
#include <utility>

#include "content/publish/Table.h"

namespace {

bool isTalk(const std::string& key) { return key.starts_with("npc_") || key.starts_with("quest_ment_"); }

/// Returns the value of a column that the row must have. If it is missing, the error message shows the row.
const std::string& needed(const Row& row, const std::string& key) {
  if (const auto field = row.find(key); field != row.end()) return field->second;
  std::string all;
  for (const auto& [name, text] : row) all += "\n  " + name + " = " + text;
  throw std::runtime_error("there is no \"" + key + "\" in" + all);
}

int numberOf(const Row& row, const std::string& key) {
  const std::string& text = needed(row, key);
  try {
    return std::stoi(text);
  } catch (const std::logic_error&) {
    throw std::runtime_error(key + " is no number: " + text);
  }
}

/// Removes a number from the row and returns it; 0 if there is none. For numbers that are only used here and not by
/// the game.
int taken(Row& row, const std::string& key) {
  const int number = row.contains(key) ? numberOf(row, key) : 0;
  row.erase(key);
  return number;
}

Rows wishesAt(int level, const Rows& wishes) {
  Rows possible;
  for (Row wish : wishes)
    if (taken(wish, "from_level") <= level) possible.push_back(std::move(wish));
  if (possible.empty()) throw std::runtime_error("Nobody wishes for anything at level " + std::to_string(level));
  return possible;
}

/// What customers say when they come and when they are satisfied. Each time a customer comes again, the next row for
/// this customer is used, and after the last one the first again.
class Voices {
 public:
  explicit Voices(Rows words) : words_(std::move(words)) {}

  Row next(const std::string& customer) {
    Rows his;
    std::ranges::copy_if(words_, std::back_inserter(his),
                         [&](const Row& row) { return needed(row, "npc_01") == customer; });
    if (his.empty()) throw std::runtime_error("voices.txt has no words for customer " + customer);
    return his[spoken_[customer]++ % his.size()];
  }

 private:
  Rows words_;
  std::map<std::string, size_t> spoken_;
};

/// Counts who has asked for what, so that requests are repeated as seldom as possible.
class Asked {
 public:
  /// Returns the wish that has been chosen least often at this level. If there are several, it is the one that this
  /// customer has had least often, and then the one that all customers together have had least often.
  Row next(const std::string& customer, int level, const Rows& possible) {
    const Row& wish = *std::ranges::min_element(possible, {}, [&](const Row& row) {
      const std::string& title = needed(row, "story_title");
      return std::tuple(atLevel_[{level, title}], byCustomer_[{customer, title}], byAll_[title]);
    });
    const std::string& title = needed(wish, "story_title");
    ++atLevel_[{level, title}];
    ++byCustomer_[{customer, title}];
    ++byAll_[title];
    return wish;
  }

 private:
  std::map<std::pair<int, std::string>, int> atLevel_;
  std::map<std::pair<std::string, std::string>, int> byCustomer_;
  std::map<std::string, int> byAll_;
};

/// Chooses the words of the customer who asks. In the table, each wish has a column for every customer, with the
/// customer's name.
void letSpeak(Row& wish, const std::string& name, const Rows& customers) {
  wish["npc_ment_03"] = needed(wish, name);
  for (const Row& customer : customers) wish.erase(needed(customer, "npc_01_name"));
}

/// Calculates a reward. `share` is how many percent of the largest reward the wish is worth; 0 stands for the usual
/// share. `most` is the largest reward in hearts. Gold and experience lose value as the player's level rises, so for
/// them a tenth of `most` is multiplied by the level.
int rewardFor(int most, int share, int level, const std::string& type) {
  constexpr char hearts[] = "4";
  constexpr int usual = 25;
  const int full = type == hearts ? most : most * level / 10;
  return std::max(full * (share ? share : usual) / 100, 1);
}

Row request(Row customer, Row wish, int level, int number) {
  const int goal = taken(wish, "value") + taken(wish, "more_per_10_levels") * level / 10;
  const int reward = rewardFor(taken(customer, "reward") + taken(customer, "more_per_level") * level,
                               taken(wish, "pays"), level, needed(customer, "reward_type"));
  Row request = std::move(customer);
  request.merge(wish);
  request["story_no"] = std::to_string(number);
  request["level"] = std::to_string(level);
  request["story_quest01_value"] = std::to_string(goal);
  request["story_quest01_cash"] = std::to_string(2 + level / 10);
  request["reward_value"] = std::to_string(reward);
  return request;
}

/// Checks that the quests of a story are in the order in which the player gets them.
void expectInOrder(const Rows& story) {
  int number = 0, level = 0;
  for (const Row& part : story) {
    const int numberBefore = std::exchange(number, numberOf(part, "story_no"));
    const int levelBefore = level;
    if (part.contains("level")) level = numberOf(part, "level");
    if (number <= numberBefore || level < levelBefore)
      throw std::runtime_error("numbers and levels rise, but not those of quest " + std::to_string(number));
  }
}

}  // namespace

void addStory(Tables& tables, const std::string& name, const Rows& story) try {
  const size_t number = name.find("quest") + 5;
  Rows& quests = tables[name];
  Rows& talks = tables[name.substr(0, number) + "_ment" + name.substr(number)];
  expectInOrder(story);
  for (const Row& part : story) {
    Row quest, talk{{"story_no", needed(part, "story_no")}};
    for (const auto& field : part) (isTalk(field.first) ? talk : quest).insert(field);
    quests.push_back(std::move(quest));
    talks.push_back(std::move(talk));
  }
  // For stories, the game counts the quests itself. For an event, it reads their number from this table.
  if (name.starts_with("event"))
    for (Row& event : tables["evequest"]) event["count"] = story.empty() ? "0" : needed(story.back(), "story_no");
} catch (const std::exception& error) {
  throw std::runtime_error(name + ": " + error.what());
}

void addRequests(Tables& tables, const std::filesystem::path& folder) try {
  const Rows customers = readTable(folder / "customers.txt");
  const Rows wishes = readTable(folder / "wishes.txt");
  Voices voices(readTable(folder / "voices.txt"));
  Asked asked;
  size_t nextCustomer = 0;
  for (const Row& chains : readTable(folder / "chains.txt")) {
    const int level = numberOf(chains, "lev");
    const Rows possible = wishesAt(level, wishes);
    for (int line = 1; line <= numberOf(chains, "lines"); ++line) {
      const Row& customer = customers[nextCustomer++ % customers.size()];
      Rows story;
      for (int number = 1; number <= numberOf(chains, "count"); ++number) {
        Row wish = asked.next(needed(customer, "npc_01"), level, possible);
        letSpeak(wish, needed(customer, "npc_01_name"), customers);
        wish.merge(voices.next(needed(customer, "npc_01")));
        story.push_back(request(customer, std::move(wish), level, number));
      }
      addStory(tables, "story_quest" + std::to_string(level * 100 + line), story);
      tables["exquest1"].push_back(
          {{"lev", needed(chains, "lev")}, {"line", std::to_string(line)}, {"count", needed(chains, "count")}});
    }
  }
} catch (const std::exception& error) {
  throw std::runtime_error(std::string("requests: ") + error.what());
}
