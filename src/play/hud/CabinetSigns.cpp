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

/// Updates the cabinet's state when its delivery has arrived, or was sent back because nobody took it in time.
void updateDelivery(CFurnitureMtrl& cabinet) {
  // Each kind of beauty products is delivered in another amount, so the amount identifies the kind.
  const BeautyMtrlData* material = BeautyMtrlManager::getInstance()->getItemByBpMtrl(cabinet.orderedAmount());
  if (!material || cabinet.orderedAmount() <= 0) return;
  // getTimeForDB() returns when the delivery arrives.
  const int64_t secondsWaited = ZupUtility::getCurrentTimeSecond() - cabinet.getTimeForDB();
  if (secondsWaited > deliveryTimeout(material->Time)) cabinet.state = Furniture::returned;
  else if (secondsWaited >= 0) cabinet.state = Furniture::deliveryArrived;
}

struct SignLook {
  int state;
  const char* picture;
  const char* folder;
  int frameCount;
  float secondsPerFrame;
};
constexpr SignLook signLooks[] = {
    {Furniture::idle, "material_none-hd", "UI_Resources/Image_UI_popup/", 4, 0.8f},
    {Furniture::deliveryArrived, "box_hd", "UI_Resources/Image_UI_popup/", 6, 0.12f},
    {Furniture::returned, "material_fail", "UI_Resources/", 1, 0},
};

/// A sign over a cabinet. It follows the cabinet, and disappears when the cabinet's state changes.
class Sign : public Sprite {
 public:
  Sign(const Furniture& cabinet, const SignLook& look) : cabinetId_(cabinet.getM_objectID()), look_(look) {
    const std::vector<Frame> frames =
        frames::split(ZupUtility::initTexture(look.picture, look.folder), look.frameCount);
    setFrame(frames.front());
    if (look.frameCount > 1) run(actions::repeatForever(actions::animate(frames, look.secondsPerFrame)));
    timers::callEvery(timers::eachFrame, {this, &Sign::followCabinet});
    followCabinet();
  }
  bool belongsTo(const Furniture& cabinet) const { return cabinet.getM_objectID() == cabinetId_; }

  /// A delivery's sign claims touches. Otherwise bubbles of finished work behind it would get them.
  void onEnter() override {
    constexpr int beforeBalloons = 0;
    if (look_.state != Furniture::idle) touches::addHandler(this, beforeBalloons, /*swallows=*/true);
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
    if (!cabinet || !cabinet->getIso_Sprite() || cabinet->state != look_.state) return removeFromParent();
    constexpr Point signOffset{19, 83};  // low enough to stay below the HUD's top bar
    setPosition(cabinet->picturePosition() + signOffset - Point{cabinet->getIso_Sprite()->size().width / 2, 0});
    setVisible(!PlayState::current().isFurnishingShop);
  }

  const int cabinetId_;
  const SignLook& look_;
};

void showSign(const Furniture& cabinet) {
  const SignLook* look = std::ranges::find(signLooks, static_cast<int>(cabinet.state), &SignLook::state);
  Node* map = PlayStage::mapLayer();
  if (look == std::end(signLooks) || !map || !cabinet.getIso_Sprite() || cabinetSign(cabinet)) return;
  map->addChild(new Sign(cabinet, *look), isDeliveryWaiting(cabinet) ? mapOrder::deliveries : mapOrder::cabinetSigns);
}

}  // namespace

void showCabinetSigns() {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    auto* cabinet = piece->getKind() == furniture::cabinet ? dynamic_cast<CFurnitureMtrl*>(piece.get()) : nullptr;
    if (!cabinet || !cabinet->isMainFurniture()) continue;
    const bool isOrdered = cabinet->state != Furniture::idle && cabinet->state != Furniture::returned;
    if (isOrdered) updateDelivery(*cabinet);
    showSign(*cabinet);
  }
}

const Node* cabinetSign(const Furniture& cabinet) {
  const auto signs = objectsOnMap<Sign>();
  const auto sign = std::ranges::find_if(signs, [&](const auto& candidate) { return candidate->belongsTo(cabinet); });
  return sign == signs.end() ? nullptr : sign->get();
}

bool isDeliveryWaiting(const Furniture& cabinet) {
  return cabinet.state == Furniture::deliveryArrived || cabinet.state == Furniture::returned;
}
