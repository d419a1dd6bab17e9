#include "src/data/inventories/WorkMarks.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/ShopRewards.h"

namespace {

class WorkMarksInShop : public WorkMarks {
  bool showAtFurniture(int kind, int workId, int gold) override {
    // Chooses a piece where no other gold is shown.
    const FurnitureFunc* piece = CFurnitureMng::sharedMng()->setCollectForFurniture(kind, workId);
    if (piece) ShopRewards::current().showCollectable(*piece, gold);
    return piece;
  }
  void hideAtFurniture(int kind, int workId) override {
    CFurnitureMng::sharedMng()->clearCollectForFurniture(kind, workId);
  }

  bool showAtClerk(int clerkId, int experience) override {
    // No new mark appears while a customer waits for a shampoo, a perm or for drying.
    return !people().Is_Guest_Doing_Service() &&
           people().Set_Clerk_Collect(clerkId, GCharacterManager::showExperience, experience);
  }
  void collectAtClerk(int clerkId, int experience) override {
    people().Set_Clerk_Collect(clerkId, GCharacterManager::collectExperience, experience);
  }
  void hideAtClerk(int clerkId) override { people().Set_Clerk_Collect_Clear(clerkId); }

  static GCharacterManager& people() { return *GCharacterManager::sharedManager(); }
} marks;  // other files use it through WorkMarks::current()

}  // namespace
