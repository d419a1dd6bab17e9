#include "src/data/inventories/WorkMarks.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/ShopRewards.h"

namespace {

class ShopMarks : public WorkMarks {
  bool showAtFurniture(int kind, int work, int gold) override {
    const FurnitureFunc* piece = CFurnitureMng::sharedMng()->setCollectForFurniture(kind, work);
    if (piece) ShopRewards::current().showCollecting(*piece, gold);
    return piece;
  }
  void hideAtFurniture(int kind, int work) override {
    CFurnitureMng::sharedMng()->clearCollectForFurniture(kind, work);
  }

  bool showAtClerk(int clerk, int experience) override {
    return !people().Is_Guest_Doing_Service() &&
           people().Set_Clerk_Collect(clerk, GCharacterManager::showExperience, experience);
  }
  void collectAtClerk(int clerk, int experience) override {
    people().Set_Clerk_Collect(clerk, GCharacterManager::collectExperience, experience);
  }
  void hideAtClerk(int clerk) override { people().Set_Clerk_Collect_Clear(clerk); }

  static GCharacterManager& people() { return *GCharacterManager::sharedManager(); }
} marks;

}  // namespace
