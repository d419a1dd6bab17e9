#pragma once

#include <string>

#include "src/data/Table.h"

/// A mystery box, sold in one of three shops. The look-ups number the shops from 0, the file from 1.
struct BoxListData {
  int index = -1;
  int BoxType = -1;  // the shop, from 1
  int BoxID = -1;    // no two boxes of all shops share one: the server is told nothing else
  int Price1 = -1;
  int Price2 = -1;
  int Price3 = -1;
  bool GoldView = false;
  int New = -1;
  int ShortCut = -1;  // 1 for the box on the HUD's button
  std::string BoxName;
  std::string Simg;
  std::string Bimg;
};

class BoxListDataManager : public Table<BoxListData, BoxListDataManager> {
 public:
  BoxListDataManager();
  /// The latest box first.
  List getBoxList(int shop) const;
  int getBoxListTypeCnt(int shop) const;
  int getBoxListTypeFindCnt(int shop) const { return getBoxListTypeCnt(shop); }
  /// Whether one of its boxes is new.
  bool getBoxListTypeFindNew(int shop) const;
  const BoxListData* getBoxIconString() const { return first(&BoxListData::ShortCut, 1); }
};

/// Something a box may hold. One item can have several rows, in rising order of the level they begin at.
struct BoxItemsData {
  int index = -1;
  int BoxType = -1;
  int BoxID = -1;
  int ItemType = -1;
  int ItemID = -1;
  int ItemLevel = -1;
  int Type1 = -1;
  int Type2 = -1;
  int Reward1 = -1;
  int Mark = -1;
  std::string ItemName;
  std::string Image;
};

class BoxItemsDataManager : public Table<BoxItemsData, BoxItemsDataManager> {
 public:
  BoxItemsDataManager();
  /// What the box holds for the player's level, the best first.
  List getBoxList(int shop, int box) const;
  /// From which it holds something; 0 when there never is anything in it.
  int firstLevel(const BoxListData& box) const;
  const BoxItemsData* getItemByKindAndType(int shop, int type1, int type2) const;
  const BoxItemsData* getItemByImageNameAndType(int shop, const std::string& picture) const;
};
