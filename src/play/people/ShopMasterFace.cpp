#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/ui/ClippedNode.h"
#include "src/ui/faces/PlayerFace.h"
#include "src/world/people/GCharacterManager.h"

namespace {

/// What the shop master looked like when the player was last in his own shop.
struct MasterLook {
  int sex = people::woman;
  CzupCharacter::Items worn{};
  bool isKnown = false;
};

MasterLook& lastSeenMaster() {
  static MasterLook master;
  return master;
}
const ClearAtSignOut atSignOut([] { lastSeenMaster() = {}; });

class ShopMasterFace final : public PlayerFace {
  void storeAppearance() override {
    if (PlayState::current().isVisitingFriend) return;
    for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
      if (person->isShopMaster()) lastSeenMaster() = {person->m_sex, person->m_zupCharacter->getClothesInfo(), true};
  }
  Node* createFace(float width) override {
    constexpr int animationFacingPlayer = 640;
    constexpr float widthOfHead = 31;
    constexpr Point middleOfHead{25.5f, 43};
    storeAppearance();
    const MasterLook& master = lastSeenMaster();
    if (!master.isKnown) return nullptr;
    auto* doll = new CzupCharacter;
    doll->prepareForRendering(master.sex);
    doll->dressLike(master.worn);
    doll->readyToRender(master.sex, animationFacingPlayer);
    const float scale = width / widthOfHead;
    doll->setScale(scale);
    doll->setPosition(Point{width / 2, width / 2} - middleOfHead * scale);
    auto* square = new ClippedNode({width, width});
    square->addChild(doll);
    return square;
  }
} shopMasterFace;  // other files use it through PlayerFace::current()

}  // namespace
