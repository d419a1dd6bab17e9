#include "src/world/people/GCharacter.h"

#include "engine/Utf8.h"
#include "src/app/Text.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/NpcAI.h"
#include "src/world/people/mindTools.h"
#include "src/world/people/shopClock.h"

using namespace mind;

GCharacter::GCharacter(int slot, int sex, int peopleType, int job)
    : m_chaIndex(slot),
      m_sex(sex),
      m_peopleType(peopleType),
      m_workType(job),
      m_zupCharacter(new CzupCharacter(this)),
      m_ai(LoadNpcAI(peopleType, job)) {
  m_zupCharacter->prepareForRendering(sex);
}

GCharacter::~GCharacter() = default;

void GCharacter::leaveMap() {
  removeBalloon();
  if (m_nameBalloon) PersonBalloons::current().DeleteNameBalloonDirect(m_nameBalloon.get());
  m_zupCharacter->removeFromParent();
}

/// Ends the current step. `movement` says what the person does until the next step.
void GCharacter::setNextStep(Movement movement, int next, std::optional<Work> work) {
  m_AIState = 0;
  m_nextAIState = next;
  m_state = movement;
  endsOnSeat_ = false;
  if (work) m_curAIWork = *work;
}

void GCharacter::continueWith(int next, std::optional<Work> work) { setNextStep(readyForNextStep, next, work); }

/// Here, `standing` also means sitting or lying.
void GCharacter::wait(int64_t milliseconds, int next, std::optional<Work> work) {
  setNextStep(standing, next, work);
  m_delayTime = shopClock::now() + std::max<int64_t>(milliseconds, 1);
}

void GCharacter::waitIndefinitely(int next, std::optional<Work> work) {
  setNextStep(standing, next, work);
  m_delayTime = 0;
}

void GCharacter::walkTo(IntPoint tile, int next, std::optional<Work> work) {
  if (tile == m_currTile) return continueWith(next, work);
  setNextStep(walkRequested, next, work);
  m_target = tile;
  m_pathRetry = 0;
}

void GCharacter::walkToSeat(IntPoint tile, int next, std::optional<Work> work) {
  walkTo(tile, next, work);
  endsOnSeat_ = true;
}

void GCharacter::teleportTo(IntPoint tile) {
  m_currTile = m_nextTile = tile;
  m_mapPos = dollPosition(tile);
  ChangeAniPos();
}

void GCharacter::updateAniFrame(float seconds) {
  if (!m_zupCharacter->isStepDue(seconds)) return;  // true about fifteen times a second
  const Point positionBefore = m_zupCharacter->position();
  const bool wasSitting = !m_zupCharacter->feetPosition();  // a sitting person's feet aren't known
  m_ai->ProcessAI(*this);
  m_ai->movePlayer(*this);  // moves this person along the path
  // A person who begins to walk from a seat hops down first. sitDown() has set `isSeated_` if the person has hopped
  // onto the seat. Otherwise the change from a sitting pose to walking shows that there was a seat.
  const bool getsUp = m_state == walking && (isSeated_ || (wasSitting && m_zupCharacter->feetPosition()));
  if (getsUp) {
    isSeated_ = false;
    landingPose_.reset();
    m_mapPos = dollPosition(m_nextTile);
    startHop(positionBefore);
  }
  updateHop();
  if (m_state == readyForNextStep) {
    m_state = standing;
    m_delayTime = 0;
    m_AIState = m_nextAIState;
  }
  m_zupCharacter->setVisible(map().isSpriteInVisibleAreaCharac(m_zupCharacter));
  m_zupCharacter->goOneFrame();
}

void GCharacter::showPose(const Pose& pose, bool isMirrored, int variant) {
  if (pose.animation == 0) return;
  landingPose_.reset();
  const int chosenVariant =
      variant == anyVariant ? random(pose.variantCount) : std::min(variant, pose.variantCount - 1);
  const int animation = pose.animation + pose.variantDistance * chosenVariant;
  m_zupCharacter->setAnimation(animation, isMirrored ? CzupCharacter::left : CzupCharacter::right,
                               pose.isOnce ? CzupCharacter::once : CzupCharacter::forever);
  ChangeAniPos();
}

void GCharacter::showRandomlyMirrored(const Pose& pose) { showPose(pose, random(2) == 0); }

bool GCharacter::isMirroredOnSeat(const Pose& pose) const {
  const FurnitureFunc* piece = furnitureManager().reservedPiece(m_chaIndex, m_curTargetKind);
  // The pose is mirrored if the seat has another direction than the one for which the pose is drawn. If
  // `customerPoseDirection` is 1, the pose is drawn for a turned seat.
  const bool isMirrored =
      piece && piece->isTurned() != (services::seatOf(m_curTargetKind).customerPoseDirection == 1);
  return isMirrored != pose.facesOtherWay;
}

void GCharacter::showSeatedPose(const Pose& pose, int variant) { showPose(pose, isMirroredOnSeat(pose), variant); }

void GCharacter::sitDown(const Pose& pose) {
  startHop(m_zupCharacter->position());
  landingPose_ = pose;
  isSeated_ = true;
}

void GCharacter::showWorkPose(const Pose& pose, int furniture, int variant) {
  // If `clerkPoseDirection` is 1, the clerk's poses are drawn for a turned piece.
  const FurnitureFunc* piece = furnitureManager().reservedPiece(m_occupied_char_id, furniture);
  showPose(pose, piece && piece->isTurned() != (services::seatOf(furniture).clerkPoseDirection == 1), variant);
}

void GCharacter::startHop(Point start) {
  hopStart_ = start;
  hopStepsLeft_ = hopSteps;
}

/// Continues a hop onto a seat or down from it. In the middle of a hop onto a seat, the person changes to the sitting
/// pose. After landing there, the doll is a little shorter for a moment, as if the seat were soft.
void GCharacter::updateHop() {
  constexpr float heightsAfterLanding[] = {1, 0.98f, 0.95f, 0.92f};  // used from the last to the first
  if (hopStepsLeft_ > 0) {
    --hopStepsLeft_;
    // The pose is copied, because showSeatedPose() clears `landingPose_`.
    if (landingPose_ && hopStepsLeft_ <= hopSteps / 2) showSeatedPose(Pose(*landingPose_));
    if (hopStepsLeft_ == 0 && !m_zupCharacter->feetPosition()) landingStepsLeft_ = std::ssize(heightsAfterLanding);
    ChangeAniPos();
  }
  if (landingStepsLeft_ > 0) m_zupCharacter->setScale(1, heightsAfterLanding[--landingStepsLeft_]);
}

/// During a hop, the doll is on a parabola from the start to the goal.
void GCharacter::ChangeAniPos() {
  const Point goal = m_mapPos + (landingPose_ ? CzupCharacter::shiftOfAnimation(landingPose_->animation,
                                                                                isMirroredOnSeat(*landingPose_))
                                              : m_zupCharacter->currentShift());
  constexpr float hopHeight = 7;
  const float remainingPart = static_cast<float>(hopStepsLeft_) / hopSteps;
  m_zupCharacter->setPosition(goal + (hopStart_ - goal) * remainingPart +
                              Point{0, 4 * hopHeight * remainingPart * (1 - remainingPart)});
}

void GCharacter::showBalloon(const PersonBalloons::Balloon& balloon) {
  removeBalloon();
  m_stateBalloon = PersonBalloons::current().AddStateBalloonWithKind(*this, balloon);
}

void GCharacter::showBalloonInsteadOfReply(const PersonBalloons::Balloon& balloon) {
  speech.ClearReplyMent();
  showBalloon(balloon);
}

void GCharacter::removeBalloon() {
  if (m_stateBalloon) PersonBalloons::current().DeleteStateBalloonDirect(m_stateBalloon.get());
  m_stateBalloon = nullptr;
}

void GCharacter::setM_AIStartTime() {
  m_state = standing;
  m_delayTime = shopClock::now() + 1 + random(std::max(rules().wait_wait, 1));
}

void GCharacter::setM_NickName(const std::string& name) {
  constexpr int maxLetters = 10;
  size_t end = 0;
  m_NickName = name;
  m_displayWidth = 0;
  for (int i = 0; i < maxLetters && end < name.size(); ++i) {
    const size_t bytes = utf8::characterLength(name, end);
    m_displayWidth += bytes > 2 ? 2 : 1;  // Korean letters have three bytes, and are wide
    end += bytes;
  }
  m_displayName = name.substr(0, end);
}

void GCharacter::MakeNameWithAIstate() {
  constexpr size_t maxBytes = 49;
  const std::string name = isClerk() ? MakeEngineString("%s: AI:[%d:%d] 점유:%d", m_NickName.c_str(), m_AIState,
                                                        m_nextAIState, m_occupied_char_id)
                                     : MakeEngineString(m_license ? "손님 %d:%d-%s" : "손님 %d:%d%s", m_chaIndex,
                                                        m_waitService, m_license ? m_license->Name.c_str() : "");
  m_displayName = utf8::truncated(name, maxBytes);
}
