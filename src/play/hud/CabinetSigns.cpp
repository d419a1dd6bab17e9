#include "src/play/hud/CabinetSigns.h"

#include <algorithm>
#include <iterator>

#include "engine/Actions.h"
#include "engine/Sprite.h"
#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/app/deliveryTimeout.h"
#include "src/data/PlayState.h"
#include "src/data/tables/Materials.h"
#include "src/play/GameScene.h"
#include "src/play/objectsOnMap.h"
#include "src/play/touch/isUnderFinger.h"
#include "src/ui/mayTouch.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

/// Updates the cabinet's state if its delivery has arrived, or was sent back because the player didn't take it in
/// time.
void updateDelivery(CFurnitureMtrl& cabinet) {
  // Each kind of beauty products has its own amount, so the amount tells which kind was ordered.
  const BeautyMtrlData* orderedKind = BeautyMtrlManager::getInstance()->getItemByBpMtrl(cabinet.orderedAmount());
  // An amount of 0 or less means that nothing is ordered, even if the table has a row with this amount.
  if (!orderedKind || cabinet.orderedAmount() <= 0) return;
  // getTimeForDB() returns when the delivery arrives.
  const int64_t secondsWaited = ZupUtility::getCurrentTimeSecond() - cabinet.getTimeForDB();
  if (secondsWaited > deliveryTimeout(orderedKind->Time)) cabinet.state = Furniture::returned;
  else if (secondsWaited >= 0) cabinet.state = Furniture::deliveryArrived;
}

/// The film strip of the sign for one state of a cabinet.
struct SignDesign {
  int state;  // the cabinet's state; with `idle`, the cabinet is empty
  const char* picture;
  const char* folder;
  int frameCount;
  float secondsPerFrame;
};
constexpr SignDesign signDesigns[] = {
    {Furniture::idle, "material_none-hd", "UI_Resources/Image_UI_popup/", 4, 0.8f},
    {Furniture::deliveryArrived, "box_hd", "UI_Resources/Image_UI_popup/", 6, 0.12f},
    {Furniture::returned, "material_fail", "UI_Resources/", 1, 0},
};

/// A sign over a cabinet. It follows the cabinet, and disappears when the cabinet's state changes.
class Sign : public Sprite {
 public:
  Sign(const Furniture& cabinet, const SignDesign& design) : cabinetId_(cabinet.getM_objectID()), design_(design) {
    const std::vector<Frame> frames =
        frames::split(ZupUtility::initTexture(design.picture, design.folder), design.frameCount);
    setFrame(frames.front());
    if (design.frameCount > 1) run(actions::repeatForever(actions::animate(frames, design.secondsPerFrame)));
    timers::callEvery(timers::eachFrame, {this, &Sign::followCabinet});
    followCabinet();
  }
  bool belongsTo(const Furniture& cabinet) const { return cabinet.getM_objectID() == cabinetId_; }

  /// A sign for a delivery accepts touches itself. Otherwise they would reach a balloon behind the sign.
  void onEnter() override {
    constexpr int priorityBeforeBalloons = 0;
    if (design_.state != Furniture::idle) touches::addHandler(this, priorityBeforeBalloons, /*swallows=*/true);
  }
  void onExit() override { touches::removeHandler(this); }
  bool touchBegan(const Touch& touch) override {
    const PlayState& playState = PlayState::current();
    return playState.isShopInFront() && !playState.isFriendListOpen && isUnderFinger(*this, touch.point) &&
           mayTouch(*this, touch.point);
  }
  void touchEnded(const Touch& touch) override {
    if (isUnderFinger(*this, touch.point)) ZupUtility::getGameScene()->handleTap(touch.point);
  }

 private:
  void followCabinet() {
    const Furniture* cabinet = isVisitingFriend() ? nullptr : CFurnitureMng::sharedMng()->getFurniture(cabinetId_);
    if (!cabinet || !cabinet->getIso_Sprite() || cabinet->state != design_.state) return removeFromParent();
    constexpr Point signOffset{19, 83};  // low enough to stay below the HUD's top bar
    setPosition(cabinet->picturePosition() + signOffset - Point{cabinet->getIso_Sprite()->size().width / 2, 0});
    setVisible(!PlayState::current().isFurnishingShop);
  }

  const int cabinetId_;
  const SignDesign& design_;
};

void showSign(const Furniture& cabinet) {
  const SignDesign* design = std::ranges::find(signDesigns, static_cast<int>(cabinet.state), &SignDesign::state);
  Node* map = PlayStage::mapLayer();
  if (design == std::end(signDesigns) || !map || !cabinet.getIso_Sprite() || findCabinetSign(cabinet)) return;
  map->addChild(new Sign(cabinet, *design), hasDeliveryNews(cabinet) ? mapOrder::deliveries : mapOrder::cabinetSigns);
}

}  // namespace

void showCabinetSigns() {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    auto* cabinet = piece->getKind() == furniture::cabinet ? dynamic_cast<CFurnitureMtrl*>(piece.get()) : nullptr;
    if (!cabinet || !cabinet->isMainFurniture()) continue;
    const bool hasOrder = cabinet->state != Furniture::idle && cabinet->state != Furniture::returned;
    if (hasOrder) updateDelivery(*cabinet);
    showSign(*cabinet);
  }
}

const Node* findCabinetSign(const Furniture& cabinet) {
  const auto signs = objectsOnMap<Sign>();
  const auto sign = std::ranges::find_if(signs, [&](const auto& candidate) { return candidate->belongsTo(cabinet); });
  return sign == signs.end() ? nullptr : sign->get();
}

bool hasDeliveryNews(const Furniture& cabinet) {
  return cabinet.state == Furniture::deliveryArrived || cabinet.state == Furniture::returned;
}
