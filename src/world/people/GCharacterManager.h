#pragma once

#include "src/app/IntPoint.h"
#include "src/app/NotBuilt.h"

/// The people in the shop.
class GCharacterManager {
 public:
  static GCharacterManager* sharedManager() {
    static GCharacterManager manager;
    return &manager;
  }

  IntPoint GetPosClerk(int /*clerk*/) const {
    notBuilt("GCharacterManager::GetPosClerk");
    return {};
  }
  bool Is_Guest_Doing_Service() const {
    notBuilt("GCharacterManager::Is_Guest_Doing_Service");
    return false;
  }
  /// Mode 1 waits to be collected, 2 collects; false when the clerk isn't there.
  bool Set_Clerk_Collect(int /*clerk*/, int /*mode*/, int /*amount*/) {
    notBuilt("GCharacterManager::Set_Clerk_Collect");
    return false;
  }
  void Set_Clerk_Collect_Clear(int /*clerk*/) { notBuilt("GCharacterManager::Set_Clerk_Collect_Clear"); }
  /// The clerk for whom the style book was opened can't be tapped while he is busy.
  void setStyleBookClerkBusy(bool /*busy*/) { notBuilt("GCharacterManager::setStyleBookClerkBusy"); }
  void giveWork(int /*clerk*/, int /*license*/, int /*customers*/) { notBuilt("GCharacterManager::giveWork"); }
  /// Everybody moves on, and thinks of what to do next.
  void updateAniFrame(float /*seconds*/) { notBuilt("GCharacterManager::updateAniFrame"); }
  void CreateClerkName() { notBuilt("GCharacterManager::CreateClerkName"); }
};
