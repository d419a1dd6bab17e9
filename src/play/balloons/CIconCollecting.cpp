#include "src/play/balloons/CIconCollecting.h"

#include <utility>

#include "engine/CircularGauge.h"
#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Staff.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/uiutil.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/GCharacterManager.h"

namespace {

/// Where the bubble hangs, relative to the piece. Tanning beds are higher than chairs.
Point bubbleOffset(const FurnitureFunc& piece) {
  return piece.getKind() == furniture::tanning ? Point{-21.5f, 105} : Point{-20, 70};
}

/// Special clerks earn more than others, and their experience has another picture.
Reward experienceKindOf(int npc) {
  const NpcData* row = NpcManager::getInstance()->getItemByNpcID(npc);
  return row && row->kind ? Reward::specialExperience : Reward::experience;
}

}  // namespace

CIconCollecting::CIconCollecting(int kind, int workId, int expectedAmount, int targetId, int characterOrFurnitureKind,
                                 Point offset)
    : kind_(kind),
      workId_(workId),
      expectedAmount_(expectedAmount),
      targetId_(targetId),
      characterOrFurnitureKind_(characterOrFurnitureKind),
      offset_(offset) {
  load(kind == WorkData::experienceAtClerk ? "UI_Resources/collecting_xp.xml" : "UI_Resources/collecting_money.xml");
}

CIconCollecting::CIconCollecting(const GCharacter& clerk, int experience)
    : CIconCollecting(WorkData::experienceAtClerk, clerk.Get_Live_Clerk_WorkID(), experience, clerk.m_clerkId,
                      clerk.m_npcId, {5, 98}) {}

CIconCollecting::CIconCollecting(const FurnitureFunc& piece, int gold)
    : CIconCollecting(WorkData::goldAtFurniture, piece.finishedWorkId, gold, piece.getM_objectID(), piece.getKind(),
                      bubbleOffset(piece)) {}

void CIconCollecting::createControl(const SpriteResource& element) {
  if (element.id == "img_back") {
    button_ = createSpriteButton(element.id);
    button_->setOpacity(0);  // its picture is the background of the ring, which appears after a tap
    button_->setCallback({this, &CIconCollecting::onTapped});
  } else if (element.id == "img_progress") {
    ring_ = uiutil::progressTimerWithResource(&element);
    if (ring_) addChild(ring_);
  } else if (element.id == "img_ani") {
    constexpr int frameCount = 12;
    constexpr float secondsPerFrame = 0.1f;
    Sprite* film =
        createAnimatedSprite(frames::split(ZupUtility::initTexture(element.image), frameCount), secondsPerFrame);
    film->setAnchor({0, 0});
    film->setPosition(element.position);
    addChild(film);
  }
}

bool CIconCollecting::isOverClerk(int clerkId) const {
  return kind_ == WorkData::experienceAtClerk && targetId_ == clerkId;
}

std::optional<Point> CIconCollecting::targetPosition() const {
  if (kind_ == WorkData::experienceAtClerk) {
    const GCharacter* clerk = GCharacterManager::sharedManager()->clerkWithId(targetId_);
    return clerk ? std::optional(clerk->m_zupCharacter->position()) : std::nullopt;
  }
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(targetId_);
  return piece ? std::optional(piece->picturePosition()) : std::nullopt;
}

void CIconCollecting::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &CIconCollecting::followTarget});
  followTarget();
}

void CIconCollecting::followTarget() {
  // The layout script places the bubble at the upper edge of the window, so the window's height is subtracted.
  if (const auto feet = targetPosition()) setPosition(*feet + offset_ - Point{0, director::windowSize().height});
  else removeFromParent();
}

bool CIconCollecting::onTouchBackground() {
  if (isRequested_ || ZupUtility::getGamePopupState() == inFront::monthSale) return false;
  isRequested_ = true;
  player().setTouchTheLastTime();
  if (kind_ == WorkData::experienceAtClerk)
    WorkInven::getInstance()->work_ClerkCollectRun(targetId_, expectedAmount_);
  else WorkInven::getInstance()->work_FurnitureCollectRun(workId_);
  if (!button_ || !ring_) {  // the device's files are damaged
    onRingFull();
    return true;
  }
  button_->setOpacity(255);
  constexpr float seconds = 2;
  ring_->run(actions::sequence(
      {actions::changePercentageTo(seconds, 100), actions::call({this, &CIconCollecting::onRingFull})}));
  return true;
}

void CIconCollecting::onRingFull() {
  isRingFull_ = true;
  if (confirmedAmount_) dropReward();
}

void CIconCollecting::confirmReward(int amount) {
  confirmedAmount_ = amount > 0 ? amount : expectedAmount_;
  if (!isOnStage()) onExit();  // the bubble was removed, so the reward counts without dropping
  else if (isRingFull_) dropReward();
}

/// If the bubble is removed before its reward has dropped, the reward counts at once.
void CIconCollecting::onExit() {
  const int amount = completeWork();
  if (kind_ == WorkData::experienceAtClerk) player().addEXP(amount);
  else player().addGold(amount);
}

void CIconCollecting::dropReward() {
  const Point feet = targetPosition().value_or(position());
  const int amount = completeWork();
  if (amount > 0 && kind_ == WorkData::experienceAtClerk)
    EffectManager::dropReward(experienceKindOf(characterOrFurnitureKind_), amount, feet + Point{10, 0});
  else if (amount > 0) EffectManager::dropReward(Reward::gold, amount, feet - Point{10, 0});
  removeFromParent();
}

int CIconCollecting::completeWork() {
  if (!confirmedAmount_) return 0;
  isRequested_ = false;
  // In spite of its name, this ends the work of a clerk, too.
  WorkInven::getInstance()->work_FunitureCollectCheck(workId_, kind_);
  QuestBook::getInstance()->Change_Quest_Value(kind_ == WorkData::experienceAtClerk
                                                   ? QuestKind::clerkEarningsCollected
                                                   : QuestKind::furnitureEarningsCollected,
                                               characterOrFurnitureKind_, 1);
  return *std::exchange(confirmedAmount_, std::nullopt);
}
