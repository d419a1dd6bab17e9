#include "src/data/inventories/WorkMarks.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/ShopRewards.h"

namespace {

/// Shows finished work in the shop: the gold at a piece of furniture, and the experience at the clerk.
class ShopMarks : public WorkMarks {
  bool showAtFurniture(int kind, int workId, int gold) override {
    const FurnitureFunc* piece = CFurnitureMng::sharedMng()->setCollectForFurniture(kind, workId);
    if (piece) ShopRewards::current().showCollecting(*piece, gold);
    return piece;
  }
  void hideAtFurniture(int kind, int workId) override {
    CFurnitureMng::sharedMng()->clearCollectForFurniture(kind, workId);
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
