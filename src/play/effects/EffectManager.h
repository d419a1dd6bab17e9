#pragma once

#include "engine/Geometry.h"
#include "src/app/NotBuilt.h"

/// Rewards that drop into the shop until the player picks them up.
class EffectManager {
 public:
  static void addEffectActionGold(int /*amount*/, Point /*at*/) { notBuilt("EffectManager::addEffectActionGold"); }
  static void addEffectActionCash(int /*amount*/, Point /*at*/) { notBuilt("EffectManager::addEffectActionCash"); }
  static void addEffectActionExp(int /*amount*/, Point /*at*/) { notBuilt("EffectManager::addEffectActionExp"); }
  static void addEffectActionMaterial(int /*amount*/, Point /*at*/) {
    notBuilt("EffectManager::addEffectActionMaterial");
  }
  static void addEffectActionSocialGold(int /*amount*/, Point /*at*/) {
    notBuilt("EffectManager::addEffectActionSocialGold");
  }
  static void addEffectActionStyleGold(int /*amount*/, Point /*at*/) {
    notBuilt("EffectManager::addEffectActionStyleGold");
  }
  /// Numbers that rise over a clerk; what they show counts already.
  static void addEffectTip(int /*gold*/, int /*experience*/, Point /*at*/) { notBuilt("EffectManager::addEffectTip"); }
  static void addEffectActionMtrl(int /*material*/, Point /*at*/) { notBuilt("EffectManager::addEffectActionMtrl"); }
};
