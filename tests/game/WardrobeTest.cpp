#include <gtest/gtest.h>

#include <algorithm>
#include <fstream>
#include <map>
#include <set>

#include "content/dolls/Wardrobe.h"
#include "src/app/ZupUtility.h"
#include "src/data/tables/Clothes.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"
#include "src/world/people/People.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"

namespace {

using dolls::PartPicture;

const PartPicture* findPicture(int part, int item) {
  const auto& all = dolls::wardrobe();
  const auto found =
      std::ranges::find_if(all, [&](const PartPicture& one) { return one.kind == part && one.type == item; });
  return found == all.end() ? nullptr : &*found;
}

struct Size {
  int width, height;
};

/// Reads the size from the beginning of a PNG file. It is 0 if the file is missing.
Size sizeOf(const std::string& file) {
  std::array<unsigned char, 24> bytes{};
  std::ifstream(file, std::ios::binary).read(reinterpret_cast<char*>(bytes.data()), bytes.size());
  return {bytes[18] * 256 + bytes[19], bytes[22] * 256 + bytes[23]};
}

class Wardrobe : public testing::Test {
 protected:
  Wardrobe() { loadSampleTables(); }
  Stage stage;
};

TEST_F(Wardrobe, HasAPictureForAllClothesInTheTables) {
  // The part of the doll for each kind of item in the catalogue
  constexpr std::array parts{dolls::face, dolls::chest, dolls::hips, dolls::chest,
                             dolls::foot, dolls::hat,   dolls::hair};
  constexpr int onePiece = 3;
  std::map<std::pair<int, int>, int> firstChoices;  // by sex and kind
  std::set<std::pair<int, int>> names;
  for (const CharacItemsData* item : CharacItemsManager::getInstance()->getList()) {
    const std::string picture = SAMPLE_RESOURCES "/patch_new/UI_Resources/CharacItem/" + item->name + ".png";
    EXPECT_GT(sizeOf(picture).width, 0) << picture;
    if (item->isTakeOffOption()) continue;
    const PartPicture* worn = findPicture(parts.at(item->Kind), item->Type);
    ASSERT_TRUE(worn) << item->name;
    EXPECT_TRUE(names.insert({parts.at(item->Kind), item->Type}).second) << item->name << " is there twice";
    const bool hasBottom =
        std::ranges::any_of(worn->wornWith, [](const auto& with) { return with.first == dolls::hips; });
    EXPECT_EQ(hasBottom, item->Kind == onePiece) << item->name;
    firstChoices[{item->gender, item->Kind}] += item->newPlayerFlag == "1";
  }
  EXPECT_EQ(firstChoices.size(), 2 * parts.size());
  for (const auto& [whose, choices] : firstChoices)
    EXPECT_GT(choices, 1) << "a new player of sex " << whose.first << " has no choice of kind " << whose.second;
  for (const NpcData* clerk : NpcManager::getInstance()->getList())
    for (size_t part = 0; part < clerk->clothes.size(); ++part) {
      const int item = clerk->clothes[part];
      EXPECT_TRUE(item <= 0 || findPicture(static_cast<int>(part), item))
          << clerk->nickname << ": " << part << ", " << item;
    }
  // Services after which the customer looks different
  const std::map<int, int> changes{{people::cut, dolls::hair},          {people::perm, dolls::hair},
                                   {people::dye, dolls::hair},          {people::massage, dolls::massageWear},
                                   {people::footcare, dolls::footWear}, {people::spa, dolls::spaWear}};
  for (const LicenseData* licence : LicenseManager::getInstance()->getList()) {
    const auto change = changes.find(licence->Kind);
    EXPECT_TRUE(change == changes.end() || findPicture(change->second, licence->hair_num)) << licence->Name;
  }
}

TEST_F(Wardrobe, PicturesFitIntoTheirSheets) {
  for (const PartPicture& part : dolls::wardrobe()) {
    const Size sheet = sizeOf(SAMPLE_RESOURCES "/patch_new/Images/" + part.sheet + ".png");
    EXPECT_TRUE(part.x + part.width <= sheet.width && part.y + part.height <= sheet.height) << part.sheet;
    EXPECT_TRUE(sheet.width <= 1024 && sheet.width * sheet.height <= 512 * 512) << part.sheet;
    for (const auto& [kind, type] : part.wornWith)
      EXPECT_TRUE(findPicture(kind, type)) << part.sheet << " with " << kind;
  }
}

}  // namespace
