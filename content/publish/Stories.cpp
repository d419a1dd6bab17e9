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

/// What a row can't do without. Whoever has forgotten it is told in which.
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

/// Takes a number out that only the rules here need.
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

/// Whoever comes again greets and thanks in other words, until he has no more.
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

/// Who has asked for what, so that everything that somebody has to say is heard before he repeats himself.
class Asked {
 public:
  /// Of these, what nobody has asked for at this level, he least, and all others least.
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

/// What each customer says about a wish stands there under his name. Only one of them asks.
void letSpeak(Row& wish, const std::string& name, const Rows& customers) {
  wish["npc_ment_03"] = needed(wish, name);
  for (const Row& customer : customers) wish.erase(needed(customer, "npc_01_name"));
}

/// `share` percent of what the customer can give. What gold and experience are worth falls from level to level;
/// hearts keep their worth.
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

/// The player gets them one after the other.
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
  // How long a story is the game counts, but of an event it asks this table.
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
