#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/app/Row.h"

/// The best shops.
class cUIFriendRanking : public Layer {
 public:
  static void open(const Rows& /*ranking*/) { notBuilt("cUIFriendRanking::open"); }
};
