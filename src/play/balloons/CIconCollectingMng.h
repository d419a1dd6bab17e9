#pragma once

#include "src/app/NotBuilt.h"

class FurnitureFunc;
class GCharacter;

/// The bubbles over finished work: gold at a piece of furniture, experience over a clerk.
class CIconCollectingMng {
 public:
  static CIconCollectingMng* sharedMng() {
    static CIconCollectingMng manager;
    return &manager;
  }

  void createIconCollecting(const GCharacter& /*clerk*/, int /*experience*/) {
    notBuilt("CIconCollectingMng::createIconCollecting");
  }
  void createIconCollecting(const FurnitureFunc& /*piece*/, int /*gold*/) {
    notBuilt("CIconCollectingMng::createIconCollecting");
  }
  /// The clerk himself was tapped. False when nothing waits over him.
  bool ActiveIconCollecting(int /*clerkId*/) {
    notBuilt("CIconCollectingMng::ActiveIconCollecting");
    return false;
  }
  void DeleteIconAll() { notBuilt("CIconCollectingMng::DeleteIconAll"); }
};
