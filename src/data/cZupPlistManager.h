#pragma once

#include <array>
#include <map>
#include <string>

#include "src/app/PlistTable.h"

/// The tables that are read at once, below tableFolder.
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

/// The table files, read all at once after the resources were patched. Their table classes turn them into records
/// (src/data/tables).
class cZupPlistManager {
 public:
  static cZupPlistManager* GetInstance();

  void loadAllPlistFiles();
  void ClearData();
  bool isLoaded() const { return isLoaded_; }

  /// The file for its table class, which is forgotten here; no rows when it is missing or broken.
  PlistTable take(const std::string& file);

 private:
  bool isLoaded_ = false;
};
