#include "src/features/licence/work/WorkPicture.h"

#include "engine/Sprite.h"
#include "src/app/ZupMath.h"
#include "src/data/tables/Licences.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/customerAndClerkTiles.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/Services.h"

namespace {

GCharacterManager& characters() { return *GCharacterManager::sharedManager(); }

/// Creates a doll that looks like the clerk's current customer, or like a new customer if the clerk has none. The
/// doll is dressed for the service. `step` is the people::Step that is shown, such as perm or shampoo.
CzupCharacter* createCustomerFor(const GCharacter& clerk, const LicenseData& licence, int step) {
  constexpr int firstWomensOutfit = 100, firstMensOutfit = 130, outfitCount = 15;
  const GCharacter* currentCustomer = characters().getM_character(clerk.m_occupied_char_id);
  const int sex = currentCustomer                         ? currentCustomer->m_sex
                  : licence.customerGender == people::man ? people::man
                                                          : people::woman;
  const Ptr<GCharacter> customer = new GCharacter(GCharacter::nobody, sex, people::customer, people::noJob);
  if (currentCustomer) customer->m_zupCharacter->dressLike(currentCustomer->m_zupCharacter->getClothesInfo());
  else
    // randomWithMinMax() never returns the maximum.
    customer->setCharClothType((sex == people::man ? firstMensOutfit : firstWomensOutfit) +
                               ZupMath::sharedMath()->randomWithMinMax(0, outfitCount));
  customer->m_license = &licence;
  customer->m_waitService = step;
  customer->dressForService();
  customer->m_zupCharacter->readyToRender(sex, services::of(step)->pose.animation);
  return customer->m_zupCharacter;
}

}  // namespace

WorkPicture::WorkPicture(const GCharacter& clerk, const LicenseData& licence) {
  const auto steps = services::stepsFor(licence.Kind);
  const ServiceStep* firstStep = steps.empty() ? nullptr : services::of(steps.front());
  const FurnitureFunc* piece = firstStep ? CFurnitureMng::sharedMng()->firstPieceOf(firstStep->furniture) : nullptr;
  Ptr<CzupCharacter> clerkDoll = characters().copyCharacterWithIndex(clerk.m_chaIndex);
  const auto customerTile = piece ? customersTile(*piece) : std::nullopt,
             clerkTile = piece ? clerksTile(*piece) : std::nullopt;
  if (!customerTile || !clerkTile) {
    // Without furniture, the clerk just stands there. This position puts the doll's feet at the origin of the
    // picture.
    clerkDoll->setPosition(GCharacter::dollPosition({}) - grid::positionOnMap({}));
    addChild(clerkDoll);
    return;
  }
  const Furniture* otherHalf = piece->getLinkedFurniture();
  furnitureMiddle_ =
      otherHalf ? (piece->picturePosition() + otherHalf->picturePosition()) * 0.5f : piece->picturePosition();
  addFurniture(*piece);
  if (otherHalf) addFurniture(*otherHalf);
  constexpr int turned = 1;
  const Seat& seat = services::seatOf(firstStep->furniture);
  // The poses are drawn for furniture that faces one way. If the furniture faces the other way, they are mirrored.
  addPerson(createCustomerFor(clerk, licence, firstStep->step), *customerTile, firstStep->pose,
            piece->isTurned() != (seat.customerPoseDirection == turned));
  addPerson(clerkDoll, *clerkTile, firstStep->clerkPose, piece->isTurned() != (seat.clerkPoseDirection == turned));
}

void WorkPicture::addFurniture(const Furniture& piece) {
  const Sprite* original = piece.getIso_Sprite();
  if (!original) return;
  auto* copy = new Sprite(original->frame());
  copy->setAnchor(original->anchor());
  copy->setPosition(piece.picturePosition() - furnitureMiddle_);
  copy->setFlipX(piece.isTurned());
  addChild(copy, 2 * piece.tile().y);  // people are in front of the furniture in the same row
}

void WorkPicture::addPerson(CzupCharacter* doll, IntPoint tile, const Pose& pose, bool isFacingLeft) {
  doll->setAnimation(pose.animation, isFacingLeft ? CzupCharacter::left : CzupCharacter::right);
  // currentShift() is how far the pose is drawn away from the tile, for example on a chair.
  doll->setPosition(GCharacter::dollPosition(tile) + doll->currentShift() - furnitureMiddle_);
  addChild(doll, 2 * tile.y + 1);
}
