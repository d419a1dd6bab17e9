#include "src/ui/faces/OwnFace.h"
#include "src/app/PerPlayer.h"
#include "src/data/PlayState.h"
#include "src/ui/Clipped.h"
#include "src/world/people/GCharacterManager.h"

namespace {

/// What the shop master, who is the player's character, looked like when he was last seen in his own shop.
struct Master {
  int sex = people::woman;
  CzupCharacter::Items worn{};
  bool isKnown = false;
};

Master& lastSeen() {
  static Master master;
  return master;
}
const PerPlayer forgotten([] { lastSeen() = {}; });

class MastersFace final : public OwnFace {
  void remember() override {
    if (PlayState::current().isVisitingFriend) return;
    for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
      if (person->isShopClerk()) lastSeen() = {person->m_sex, person->m_zupCharacter->getClothesInfo(), true};
  }
  Node* createFace(float width) override {
    constexpr int looksAtYou = 640;
    constexpr float widthOfHead = 31;
    constexpr Point middleOfHead{25.5f, 43};
    remember();
    const Master& master = lastSeen();
    if (!master.isKnown) return nullptr;
    auto* doll = new CzupCharacter;
    doll->prepareForRendering(master.sex);
    doll->dressLike(master.worn);
    doll->readyToRender(master.sex, looksAtYou);
    const float scale = width / widthOfHead;
    doll->setScale(scale);
    doll->setPosition(Point{width / 2, width / 2} - middleOfHead * scale);
    auto* square = new Clipped({width, width});
    square->addChild(doll);
    return square;
  }
} mastersFace;

}  // namespace
