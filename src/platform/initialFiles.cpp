#include "src/platform/initialFiles.h"

namespace {

constexpr char tableFolder[] = "/Plist";

constexpr const char* requiredTables[] = {
    "advice",
    "adviceMent",
    "beautyMTRL",
    "Cash",
    "Cash_apple",
    "CharacItems",
    "dropBase",
    "episode1",
    "episode2",
    "episode3",
    "gameData",
    "giftMent",
    "Gold",
    "levelCap",
    "levelup_ment",
    "license_set",
    "license",
    "licenseMTRL",
    "NPC",
    "npcGIFT",
    "NPCitemdropBase",
    "popBase",
    "Service_ment",
    "shopstep",
    "shopment",
    "ShopExtendTable",
    "ShopItems",
    "sound",
    "story_quest_ment1",
    "story_quest_ment2",
    "story_quest_ment3",
    "story_quest1",
    "story_quest2",
    "story_quest3",
    "submenu_cap",
    "Trainning",
    "tutorial",
    "notice",
    "levelEXP",
    "collect",
    "BoxItems",
    "BoxList",
    "pirko_message",
    "newservice",
    "allcleanItem",
};
constexpr const char* optionalTables[] = {"JoblevelCap", "alba_expand"};
constexpr const char* eventTables[] = {"evequest", "event_quest_ment1", "event_quest1"};
constexpr const char* saleTables[] = {"daysale", "monthsale"};
constexpr const char* animationFiles[] = {"ANIMATION_DATA_BS", "FRAMEDATA_BS", "OFFSET_BS", "TEXTUREINFO_BS",
                                          "TEXTURENAME_BS"};

/// Several stories whose numbers are 100 apart, such as 2001, 2101 and 2201. A story is a series of quests in one or
/// more parts. Each part has its own number: the four parts of story 2001 are 2001 to 2004.
struct StoryRange {
  int first;  // number of the first story
  int last;   // number of the last story
  int parts;  // number of parts in each story
};
constexpr StoryRange storyRanges[] = {
    {701, 701, 1}, {1001, 1901, 3}, {2001, 3101, 4}, {3201, 3401, 3}, {3501, 4501, 1}};

std::vector<InitialFile> listInitialFiles() {
  std::vector<InitialFile> list;
  const auto addTable = [&](const std::string& name, bool isRequired = true) {
    list.push_back({tableFolder, name + ".plist", isRequired});
  };
  const auto addStories = [&](const std::string& namePrefix) {
    for (const StoryRange& range : storyRanges)
      for (int story = range.first; story <= range.last; story += 100)
        for (int part = 0; part < range.parts; ++part) addTable(namePrefix + std::to_string(story + part));
  };
  for (const char* name : requiredTables) addTable(name);
  for (const char* name : optionalTables) addTable(name, false);
  addTable("exquest1");  // extra quests
  addStories("story_quest_ment");
  for (const char* name : eventTables) addTable(name);
  addStories("story_quest");
  for (const char* name : saleTables) addTable(name);
  constexpr int materialCount = 50;  // each material for a licence has a picture
  for (int i = 1; i <= materialCount; ++i)
    list.push_back({"/UI_Resources/Icon_Lmtrl", (i < 10 ? "mtrl_00" : "mtrl_0") + std::to_string(i) + ".png"});
  for (const char* name : animationFiles) list.push_back({"/Zupdata", std::string(name) + ".zup"});
  return list;
}

}  // namespace

const std::vector<InitialFile>& initialFiles() {
  static const auto& list = *new std::vector(listInitialFiles());
  return list;
}
