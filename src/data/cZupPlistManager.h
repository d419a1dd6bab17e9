#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>

#include "src/app/PlistTable.h"
#include "src/app/Row.h"

/// Every file with a table, below tableFolder.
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

/// The table files, read all at once after the resources were patched. Most of them have a table class that turns
/// them into records (src/data/tables): use that one. The others are read here, row by row.
class cZupPlistManager {
 public:
  static cZupPlistManager* GetInstance();

  void loadAllPlistFiles();
  void ClearData();
  bool isLoaded() const { return isLoaded_; }

  /// Never null; no rows when the file is missing or broken. Whoever keeps the handle keeps the rows.
  std::shared_ptr<const Rows> rows(const std::string& file);
  /// The file for its table class. It is forgotten here, unless others read it by the row.
  PlistTable take(const std::string& file);

 private:
  bool isLoaded_ = false;
  std::map<std::string, PlistTable> files_;
  std::map<std::string, std::shared_ptr<const Rows>> rows_;  // of those that were asked for
};
