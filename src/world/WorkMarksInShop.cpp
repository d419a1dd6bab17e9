#include "src/data/inventories/WorkMarks.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/ShopRewards.h"

namespace {

/// A clerk's finished work pays gold and experience. The player collects both by tapping marks in the shop. This
/// class shows the gold's mark at a piece of furniture, and the experience's mark at the clerk. Other files get its
/// only object from WorkMarks::current().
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
    // A clerk with this mark doesn't help with shampoos, perms and drying. So no new mark appears while a customer
    // waits for one of them.
    return !people().Is_Guest_Doing_Service() &&
           people().Set_Clerk_Collect(clerkId, GCharacterManager::showExperience, experience);
  }
  void collectAtClerk(int clerkId, int experience) override {
    people().Set_Clerk_Collect(clerkId, GCharacterManager::collectExperience, experience);
  }
  void hideAtClerk(int clerkId) override { people().Set_Clerk_Collect_Clear(clerkId); }

  static GCharacterManager& people() { return *GCharacterManager::sharedManager(); }
} marks;

}  // namespace
