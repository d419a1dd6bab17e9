#include "src/play/hud/CabinetSigns.h"

#include <optional>

#include "src/app/ZupUtility.h"
#include "src/app/deliveryPatience.h"
#include "src/data/tables/Materials.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

void receive(CFurnitureMtrl& cabinet) {
  const BeautyMtrlData* material = BeautyMtrlManager::getInstance()->getItemByBpMtrl(cabinet.ordered());
  if (!material || cabinet.ordered() <= 0) return;
  const int64_t waited = ZupUtility::getCurrentTimeSecond() - cabinet.getTimeForDB();
  if (waited > deliveryPatience(material->Time)) cabinet.state = Furniture::returned;
  else if (waited >= 0) cabinet.state = Furniture::orderFinished;
}

std::optional<Furniture::Bubble> signFor(int state) {
  switch (state) {
    case Furniture::idle: return Furniture::Bubble::needsMaterial;
    case Furniture::orderFinished: return Furniture::Bubble::parcel;
    case Furniture::returned: return Furniture::Bubble::failed;
    default: return {};
  }
}

void showSign(Furniture& cabinet) {
  using enum Furniture::Bubble;
  const auto sign = signFor(cabinet.state);
  for (const auto other : {needsMaterial, parcel, failed})
    if (other != sign) cabinet.removeBubble(other);
  if (sign && !cabinet.hasBubble(*sign)) cabinet.showBubble(*sign);
}

}  // namespace

void showCabinetSigns() {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    auto* cabinet = piece->getKind() == furniture::cabinet ? dynamic_cast<CFurnitureMtrl*>(piece.get()) : nullptr;
    if (!cabinet || !cabinet->isMainFurniture()) continue;
    const bool isOrdered = cabinet->state != Furniture::idle && cabinet->state != Furniture::returned;
    if (isOrdered) receive(*cabinet);
    showSign(*cabinet);
  }
}
