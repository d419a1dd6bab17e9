#pragma once

#include "src/app/NotBuilt.h"

/// The bubbles over finished work.
class CIconCollectingMng {
 public:
  static CIconCollectingMng* sharedMng() {
    static CIconCollectingMng manager;
    return &manager;
  }

  void DeleteIconAll() { notBuilt("CIconCollectingMng::DeleteIconAll"); }
};
