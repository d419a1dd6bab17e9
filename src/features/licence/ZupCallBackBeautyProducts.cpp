#include "src/features/licence/ZupCallBackBeautyProducts.h"

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/world/furniture/Furniture.h"

namespace {

/// Null when no piece is selected.
GameSceneTouch* selection() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? play->touch() : nullptr;
}

const Replies replies({{"bmorder", ZupCallBackBeautyProducts::callBackBeautyProductsOrder},
                       {"bmgather", ZupCallBackBeautyProducts::callBackBeautyProductsgather}});

}  // namespace

void ZupCallBackBeautyProducts::callBackBeautyProductsOrder(const Reply& reply) {
  // Refused or not, other shelves can be ordered for again.
  player().isBeautyOrderInFlight = false;
  if (!reply.ok()) return;
  player().reduceGold(reply["data"].at(2).asAmount());
}

void ZupCallBackBeautyProducts::callBackBeautyProductsgather(const Reply& reply) {
  GameSceneTouch* selected = selection();
  if (!reply.ok() || !selected) return;
  enum Kind { finished = 1, boughtBack = 3 };
  const Reply data = reply["data"];
  const int kind = data.at(1).asInt();
  const int materials = data.at(2).asAmount();
  const int spent = data.at(3).asAmount();
  const int asked = reply.echo().at(0).asAmount();
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  player().reduceCash(spent);
  selected->setOrder(now, Furniture::idle, 0);
  if (materials == 0 && spent == 0) return;
  if (kind == finished)
    EffectManager::addEffectAction(Reward::beautyProducts, materials ? materials : asked, selected->selectedPlace() + Point{-5, 22});
  if (kind == boughtBack) selected->setOrder(now, Furniture::orderFinished, asked);
}
