#pragma once

#include <string>

#include "src/data/Table.h"

/// A mystery box. There are three shops for them, numbered from 1 in the file, but from 0 in all functions below.
struct BoxListData {
  int index = -1;
  int BoxType = -1;       // the shop: 1 for licences, 2 for furniture, 3 for clothes
  int BoxID = -1;         // unique in all shops, because the server only gets this number
  int Price1 = -1;        // in gold keys
  int Price2 = -1;        // in cash
  int Price3 = -1;        // in gold
  bool GoldView = false;  // whether it is sold for gold
  int New = -1;           // 1 if its card says that it is new
  int ShortCut = -1;      // 1 for the box whose picture is on the HUD's button
  std::string BoxName;
  std::string Simg;  // the picture on the HUD's button, without ".png"
  std::string Bimg;  // the picture in the shop, without ".png"
};

class BoxListDataManager : public Table<BoxListData, BoxListDataManager> {
 public:
  BoxListDataManager();
  /// The boxes of a shop, the latest first.
  List getBoxList(int shop) const;
  // Both return the number of boxes in a shop.
  int getBoxListTypeCnt(int shop) const;
  int getBoxListTypeFindCnt(int shop) const { return getBoxListTypeCnt(shop); }
  /// Whether one of the shop's boxes is new.
  bool getBoxListTypeFindNew(int shop) const;
  /// Returns the box on the HUD's button, or null.
  const BoxListData* getBoxIconString() const { return first(&BoxListData::ShortCut, 1); }
};

/// Something that a box may contain. An item can have several rows, because its amount may depend on the player's
/// level. The rows for higher levels come later.
struct BoxItemsData {
  int index = -1;
  int BoxType = -1;  // the box that may contain the item: its shop and its number, as in BoxListData
  int BoxID = -1;
  int ItemType = -1;  // 1 furniture, 2 clothes, 3 material, 5 gold, 6 experience, 7 licence
  int ItemID = -1;
  int ItemLevel = -1;  // the player's level from which this row replaces the earlier ones
  // For furniture, a material or a licence: its number. For clothes: the part of the body. For gold and experience:
  // the amount.
  int Type1 = -1;
  int Type2 = -1;    // for clothes, their number for that part of the body
  int Reward1 = -1;  // the popularity that the item brings; for a licence, ten times LicenseData::EXP
  int Mark = -1;     // 1 rare, 2 unique
  std::string ItemName;
  std::string Image;
};

class BoxItemsDataManager : public Table<BoxItemsData, BoxItemsDataManager> {
 public:
  BoxItemsDataManager();
  /// What the box may contain at the player's level, the rarest items first.
  List getBoxList(int shop, int box) const;
  /// The player's first level at which the box contains something, or 0 if it is always empty.
  int firstLevelWithContent(const BoxListData& box) const;
  /// Returns the first item in the boxes of this shop with these values of `Type1` and `Type2`, or null.
  const BoxItemsData* getItemByKindAndType(int shop, int type1, int type2) const;
  /// Returns the first item in the boxes of this shop with this picture, or null. `picture` ends with ".png".
  const BoxItemsData* getItemByImageNameAndType(int shop, const std::string& picture) const;
};
