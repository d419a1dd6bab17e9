#pragma once

#include <array>
#include <map>
#include <string>

#include "src/app/PlistTable.h"

/// The files that loadAllPlistFiles() reads from `tableFolder`.
inline constexpr std::array tableFiles = {"shopstep.plist",     "shopment.plist",      "gameData.plist",
                                          "CharacItems.plist",  "ShopItems.plist",     "licenseMTRL.plist",
                                          "license.plist",      "license_set.plist",   "npcGIFT.plist",
                                          "beautyMTRL.plist",   "advice.plist",        "adviceMent.plist",
                                          "Service_ment.plist", "pirko_message.plist", "ShopExtendTable.plist",
                                          "giftMent.plist",     "NPC.plist",           "NPCitemdropBase.plist",
                                          "dropBase.plist",     "levelCap.plist",      "sound.plist",
                                          "Gold.plist",         "Cash.plist",          "Trainning.plist",
                                          "submenu_cap.plist",  "popBase.plist",       "levelup_ment.plist",
                                          "notice.plist",       "collect.plist",       "BoxItems.plist",
                                          "BoxList.plist",      "levelEXP.plist",      "JoblevelCap.plist",
                                          "exquest1.plist",     "evequest.plist",      "newservice.plist",
                                          "allcleanItem.plist", "daysale.plist",       "monthsale.plist",
                                          "alba_expand.plist"};

/// Reads `tableFiles` after the resources were updated. The classes in src/data/tables turn the tables into records.
class cZupPlistManager {
 public:
  static cZupPlistManager* GetInstance();

  /// Starts to read these files in the background.
  void loadAllPlistFiles();
  /// Forgets the files that takeTable() hasn't returned yet.
  void ClearData();
  /// Whether loadAllPlistFiles() was called. Background threads may still be reading some of the files.
  bool hasBegunLoading() const { return hasBegunLoading_; }

  /// Returns the content of a file and then forgets it, because only one class needs each table. If the file is
  /// missing or damaged, the result has no rows.
  PlistTable takeTable(const std::string& file);

 private:
  bool hasBegunLoading_ = false;
};
