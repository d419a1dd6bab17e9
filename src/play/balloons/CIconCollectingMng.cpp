#include "src/play/balloons/CIconCollectingMng.h"

#include <algorithm>
#include <utility>

#include "engine/NodeLoading.h"
#include "src/data/applyTotals.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/PlayStage.h"

namespace {

class UncountedRewards final : public FlyingRewards {
  void addAllToTotals() override {
    CIconCollectingMng::sharedMng()->dropConfirmed();
    EffectManager::addAllToTotals();
  }
} uncountedRewards;

}  // namespace

void CIconCollectingMng::add(CIconCollecting* bubble) {
  std::erase_if(bubbles_, [](const Ptr<CIconCollecting>& old) { return !old->parent() && !old->isAwaitingReply(); });
  Node* map = PlayStage::mapLayer();
  if (!map) return;
  bubbles_.push_back(bubble);
  map->addChild(bubble, mapOrder::overPeople);
  nodeLoading::delayUntilReady(*bubble);
}

bool CIconCollectingMng::ActiveIconCollecting(int clerkId) {
  const auto bubbles = bubbles_;  // a copy, because bubbles_ may change meanwhile
  return std::ranges::any_of(bubbles, [=](const Ptr<CIconCollecting>& bubble) {
    return bubble->parent() && bubble->isOverClerk(clerkId) && bubble->onTouchBackground();
  });
}

void CIconCollectingMng::handleReply(int workId, int kind, std::optional<int> amount) {
  const auto found = std::ranges::find_if(bubbles_, [=](const Ptr<CIconCollecting>& bubble) {
    return bubble->isAwaitingReply() && bubble->belongsTo(workId, kind);
  });
  if (found == bubbles_.end()) return;
  const Ptr<CIconCollecting> bubble = *found;
  if (amount) return bubble->confirmReward(*amount);
  bubbles_.erase(found);
  bubble->removeFromParent();
}

void CIconCollectingMng::dropConfirmed() {
  const auto bubbles = bubbles_;  // a copy, because bubbles_ may change meanwhile
  for (const auto& bubble : bubbles)
    if (bubble->isConfirmed()) bubble->dropReward();
}

void CIconCollectingMng::DeleteIconAll() {
  const auto bubbles = bubbles_;  // a copy, because bubbles_ may change meanwhile
  for (const auto& bubble : bubbles) bubble->removeFromParent();
}

void CIconCollectingMng::clearPlayerData() {
  constexpr int asExpected = 0;  // confirmReward() then uses the expected amount
  for (const auto& bubble : std::exchange(bubbles_, {}))
    // The reply would come too late.
    if (bubble->isAwaitingReply()) bubble->confirmReward(asExpected);
}
