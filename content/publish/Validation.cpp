#include "content/publish/Validation.h"

#include <regex>
#include <set>
#include <sstream>
#include <stdexcept>
#include <vector>

namespace {

namespace fs = std::filesystem;

/// A column whose values refer to rows of another table. In all tables whose names match `table`, each value of the
/// column `key` has to occur in the column `otherKey` of the table `other`. If `when` isn't empty, this only holds
/// for rows in which the column `when` has the value `is`.
struct Reference {
  std::string table, key, other, otherKey, when = "", is = "";
};

std::vector<Reference> references() {
  std::vector<Reference> all{
      {"license", "mtrl", "licenseMTRL", "mtrlNum"},
      {"license", "SetNum", "license_set", "SetNum"},
      {"license", "OriLicense", "license", "LicenseNum"},
      {"license", "NewLicense", "license", "LicenseNum"},
      {"license_set", "License", "license", "LicenseNum"},
      {"license_set", "Traning", "Trainning", "TrainningNum"},
      {"license_set", "Rwdlicense", "license", "LicenseNum"},
      {"license_set", "RewardFurniture", "ShopItems", "ObjectNum"},
      {"Trainning", "SetNum", "license_set", "SetNum"},
      {"NPC", "like_item", "npcGIFT", "CollectionID"},
      {"NPC", "npc_id", "giftMent", "NPC_id"},
      {"collect", "reward", "ShopItems", "ObjectNum"},
      {"BoxItems", "Type1", "ShopItems", "ObjectNum", "ItemType", "1"},
      {"BoxItems", "Type2", "CharacItems", "Type", "ItemType", "2"},
      {"BoxItems", "Type1", "license", "LicenseNum", "ItemType", "7"},
      {"BoxList", "BoxID", "BoxItems", "BoxID"},
      {"advice", "good", "license", "ImageName"},
      {"advice", "bad_key", "license", "hair_num"},
      {"tutorial", "story_no", "story_quest1", "story_no"},
      {"tutorial", "sound0", "sound", "SoundNum"},
  };
  for (const std::string story : {"2", "3"}) {
    all.push_back({"episode" + story, "story", "story_quest" + story, "story_no"});
    all.push_back({"story_quest" + story, "story_no", "episode" + story, "story"});
  }
  const std::string quests = "(story|event)_quest\\d+";
  const struct {
    const char *kind, *table, *key;
  } goals[] = {{"2", "license", "LicenseNum"},       // learn a licence
               {"7", "license", "LicenseNum"},       // improve a licence
               {"11", "Trainning", "TrainningNum"},  // register a part-time job
               {"13", "license_set", "SetNum"}};     // claim the reward for a set
  for (const std::string goal : {"story_quest01", "story_quest02"})
    for (const auto& [kind, other, otherKey] : goals)
      all.push_back({quests, goal + "_target", other, otherKey, goal + "_kind", kind});
  all.push_back({quests, "reward_value", "ShopItems", "ObjectNum", "reward_type", "3"});
  return all;
}

/// Returns the values in a column, which are separated by commas. 0 is left out, because it stands for nothing or for
/// anything.
std::vector<std::string> partsOf(const Row& row, const std::string& key) {
  std::vector<std::string> parts;
  const auto field = row.find(key);
  std::istringstream list(field == row.end() ? "" : field->second);
  for (std::string part; std::getline(list, part, ',');)
    if (part != "0") parts.push_back(part);
  return parts;
}

void checkReference(const Reference& reference, const Tables& tables) {
  const auto& [table, key, other, otherKey, when, is] = reference;
  std::set<std::string> there;
  for (const Row& row : tables.at(other))
    for (const std::string& part : partsOf(row, otherKey)) there.insert(part);
  for (const auto& [name, rows] : tables) {
    if (!std::regex_match(name, std::regex(table))) continue;
    for (const Row& row : rows) {
      if (const auto condition = row.find(when); !when.empty() && (condition == row.end() || condition->second != is))
        continue;
      for (const std::string& part : partsOf(row, key))
        if (!there.contains(part))
          throw std::runtime_error(name + ": " + key + " is " + part + ", but " + other + " has no such " + otherKey);
    }
  }
}

/// Checks that no two rows have the same number, or the same values in other columns by which the game finds a row.
/// Otherwise the game would show both rows, but sell the first one instead of the second.
void expectOwnNumbers(const Tables& tables) {
  const std::pair<std::string, std::set<std::string>> numbers[] = {{"ShopItems", {"ObjectNum"}},
                                                                   {"CharacItems", {"ItemName", "SEX"}},
                                                                   {"CharacItems", {"Kind", "Type", "SEX"}},
                                                                   {"license", {"LicenseNum"}},
                                                                   {"license_set", {"SetNum"}},
                                                                   {"Trainning", {"TrainningNum"}},
                                                                   {"NPC", {"npc_id"}},
                                                                   {"BoxList", {"BoxID"}},
                                                                   {"BoxItems", {"BoxID", "ItemID", "ItemLevel"}},
                                                                   {"collect", {"num"}},
                                                                   {"notice", {"notice", "start"}}};
  for (const auto& [table, keys] : numbers) {
    std::set<std::string> there;
    for (const Row& row : tables.at(table)) {
      std::string number;
      for (const auto& [key, value] : row)
        if (keys.contains(key)) number += " " + key + " " + value;
      if (!there.insert(number).second) throw std::runtime_error(table + ": two rows have" + number);
    }
  }
}

/// Checks that the pictures which the tables name exist. Without its picture, the game would show a turning wheel
/// forever.
void expectPictures(const Tables& tables, const fs::path& files) {
  const struct {
    std::string table, key, before, after = ".png";
  } pictures[] = {{"ShopItems", "ImgNum", "UI_Resources/Icon_Furniture/FurnitureIcon"},
                  {"CharacItems", "ItemName", "UI_Resources/CharacItem/"},
                  {"license", "ImageName", "UI_Resources/Icon_License/Icon_", ""},
                  {"license_set", "Setimg", "UI_Resources/Icon_Set/", "-hd.png"},
                  {"licenseMTRL", "mtrlImage", "UI_Resources/Icon_Lmtrl/", ""},
                  {"BoxList", "Bimg", "Mysterybox/"},
                  {"collect", "num", "UI_Resources/Image_UI_Collection/icon_"},
                  {"notice", "img", "Notice/", ""}};
  // In ShopItems, 5000 is a tile that is kept free. It needs no picture, because no list shows it.
  const std::string keptFree = "5000";
  for (const auto& [table, key, before, after] : pictures)
    for (const Row& row : tables.at(table))
      for (const std::string& part : partsOf(row, key))
        if (const std::string picture = before + part + after; part != keptFree && !fs::exists(files / picture))
          throw std::runtime_error(table + ": nobody has drawn " + picture);
}

}  // namespace

void validateTables(const Tables& tables, const fs::path& files) {
  expectOwnNumbers(tables);
  validateRows(tables);
  for (const Reference& reference : references()) checkReference(reference, tables);
  expectPictures(tables, files);
}
