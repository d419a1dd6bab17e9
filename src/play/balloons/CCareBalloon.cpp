#include "src/play/balloons/CCareBalloon.h"

#include <algorithm>
#include <utility>

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/PaintedPicture.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Care/";

constexpr CareKind careKinds[] = {
    {furniture::cut, "care_icon_cut-hd", 63, "의자 높이 조정 중"},
    {furniture::perm, "care_icon_perm-hd", 63, "온도 조정 중"},
    {furniture::cabinet, "care_icon_material-hd", 80, "진열장 정리 중"},
    {furniture::makeup, "care_icon_makeup-hd", 50, "화장수 보충 중"},
    {furniture::nail, "care_icon_nail-hd", 50, "매니큐어 세팅 중"},
    {furniture::shampoo, "care_icon_shampoo-hd", 40, "얼룩 제거 중"},
    {furniture::massage, "care_icon_massage-hd", 40, "마사지팩 닦는 중"},
    {furniture::tanning, "care_icon_tanning-hd", 80, "전구 교체 중"},
    {furniture::footcare, "care_icon_foot-hd", 40, "부유물 청소 중"},
    {furniture::spa, "care_icon_aroma-hd", 80, "깨끗한 물 교체 중"},
    {furniture::henna, "care_icon_henna-hd", 40, "잉크 닦아내는 중"},
};

Sprite* addPicture(Node& parent, const char* picture, Point position, Point anchor) {
  Sprite* sprite = ZupUtility::makeZupSprite(picture, folder, position, anchor);
  if (!sprite) sprite = new Sprite;
  parent.addChild(sprite);
  return sprite;
}

Point middleOf(const Node& node) { return {node.size().width / 2, node.size().height / 2}; }

}  // namespace

FurnitureBalloon::FurnitureBalloon(const Furniture& piece)
    : pieceId_(piece.getM_objectID()), careKind_(*careKindOf(piece)) {
  timers::callEvery(timers::eachFrame, {this, &FurnitureBalloon::followPiece});
  followPiece();
}

const CareKind* FurnitureBalloon::careKindOf(const Furniture& piece) {
  // Furniture on two tiles consists of two halves. The balloon hangs over the second one, so the first has none.
  if (piece.getSize() == 2 && piece.isMainFurniture()) return nullptr;
  const CareKind* row = std::ranges::find(careKinds, piece.getKind(), &CareKind::furnitureKind);
  return row == std::end(careKinds) ? nullptr : row;
}

bool FurnitureBalloon::belongsTo(const Furniture& piece) const { return piece.getM_objectID() == pieceId_; }

bool FurnitureBalloon::earnsBeautyProducts() const { return careKind_.furnitureKind == furniture::cabinet; }

void FurnitureBalloon::followPiece() {
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(pieceId_);
  if (!piece) return removeFromParent();
  setPosition(piece->picturePosition());
  setVisible(shouldShow_ && !PlayState::current().isFurnishingShop);  // while furnishing it would be in the way
}

void FurnitureBalloon::setShouldShow(bool shouldShow) {
  shouldShow_ = shouldShow;
  followPiece();
}

void FurnitureBalloon::showPhoto(int64_t memberNo) {
  hasPhoto_ = true;
  if (picture_) picture_->removeFromParent();
  picture_ = addPicture(*this, "care_profile_icon-hd", {0, careKind_.balloonHeight - 12}, {0.5f, 0});
  picture_->setScale(0.8f);  // small, so that the chair behind it stays visible
  addMemberPhoto(*picture_, {4.625f, 11.75f}, memberNo, UserPhotoSprite::width35);
}

CCareBalloon::CCareBalloon(const Furniture& piece, const Callback<>& onCareGiven)
    : FurnitureBalloon(piece), onCareGiven_(onCareGiven) {
  showRequest();
}

void CCareBalloon::showRequest() {
  timers::stop({this, &CCareBalloon::advanceGauge});
  removeAllChildren();
  gauge_ = nullptr;
  picture_ = addPicture(*this, "care_bubble_icon-hd", {0, careKind().balloonHeight}, {0.5f, 0});
  addPicture(*picture_, careKind().icon, middleOf(*picture_) + Point{0, 2}, {0.5f, 0.5f});
}

void CCareBalloon::disappearAfter(float seconds) {
  using namespace actions;
  isDisappearing_ = true;
  run(sequence({delay(seconds), scaleTo(0.1f, 1.15f), scaleTo(0.2f, 0), removeNode()}));
}

bool CCareBalloon::isHit(Point windowPoint) const {
  // Only the visible part of the picture counts, because a tap beside it may be meant for rubbish on the floor.
  constexpr Rect visibleArea{3, -1, 32, 33};
  return !gauge_ && !isDisappearing_ && isVisibleWithParents() &&
         visibleArea.contains(picture_->fromWindow(windowPoint));
}

void CCareBalloon::onTouchBalloon() {
  constexpr int careSound = 195;
  playEffect(careSound);
  const Point middle = picture_->position() + Point{0, middleOf(*picture_).y};
  removeAllChildren();
  picture_ = addPicture(*this, "care_gauge_bg-hd", middle, {0.5f, 0.5f});
  gauge_ = addPicture(*picture_, "care_gauge-hd", {1.6f, 1.6f}, {0, 0});
  auto* task = new Label(careKind().taskText, fontFile, 8);
  task->setPosition(middleOf(*picture_));
  picture_->addChild(ZupUtility::createStroke(task, 1, {134, 63, 81}, 255));
  picture_->addChild(task);
  gaugePercent_ = 0;
  rewardAmount_ = 0;
  constexpr float secondsPerStep = 0.05f;
  timers::callEvery(secondsPerStep, {this, &CCareBalloon::advanceGauge});
  advanceGauge();
}

void CCareBalloon::setReward(Reward kind, int amount) {
  reward_ = kind;
  rewardAmount_ = amount;
}

void CCareBalloon::advanceGauge() {
  const Size fullSize = gauge_->texture() ? gauge_->texture()->size() : Size{};
  gauge_->setTextureRect({0, 0, fullSize.width * static_cast<float>(gaugePercent_) / fullPercent, fullSize.height});
  constexpr int percentPerStep = 5;
  // The server's reply says what the care earns. Before the reply, the amount is 0, and the full gauge waits.
  if (gaugePercent_ < fullPercent) gaugePercent_ += percentPerStep;
  else if (rewardAmount_ > 0) EndProgress();
}

void CCareBalloon::EndProgress() {
  timers::stop({this, &CCareBalloon::advanceGauge});
  dropReward(reward_, std::exchange(rewardAmount_, 0), position());
  showPhoto(platform().getMemberNo());
  onCareGiven_();
}

/// If the balloon is removed before its reward has dropped, the reward drops now.
void CCareBalloon::onExit() {
  if (rewardAmount_ > 0) dropReward(reward_, std::exchange(rewardAmount_, 0), position());
}

void CCareBalloon::dropReward(Reward kind, int amount, Point mapPosition) {
  EffectManager::dropReward(kind, amount, mapPosition);
  EffectManager::dropAndSave({{Reward::hearts, ZupRuleData::sharedData()->care_heart}}, mapPosition);
}

CCareProfile::CCareProfile(const Furniture& piece, int64_t memberNo, int careId)
    : FurnitureBalloon(piece), memberNo_(memberNo), careId_(careId) {
  showPhoto(memberNo);
  if (isVisitingFriend()) return;
  constexpr float heightBeneathSign = 10;  // the sign over a cabinet shows the state of its order
  if (earnsBeautyProducts()) picture_->setPosition({0, heightBeneathSign});
  picture_->run(createHopping());  // invites the player to tap the photo, which thanks the friend
}

bool CCareProfile::isHit(Point windowPoint) const {
  return isVisibleWithParents() && ZupUtility::PtInRectToSpace(picture_, windowPoint);
}

void CCareProfile::onTouchProfile() {
  if (earnsBeautyProducts()) EffectManager::dropReward(Reward::bonusProducts, productReward, position());
  else EffectManager::dropReward(Reward::gold, goldReward, position());
}
